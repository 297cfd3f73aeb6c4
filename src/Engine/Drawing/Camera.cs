namespace Lumo.Engine;

/// <summary>
/// Shows a part of the world on the whole screen. Where several cameras work, each draws over those of lower depth,
/// and only the layers that it is given.
/// </summary>
public sealed class Camera : Component
{
    /// <summary>Half of the height that it shows, in world units.</summary>
    public float HalfHeight { get; set; } = 5;

    public int Depth { get; set; }

    /// <summary>The layers that it shows; null for all that no other camera claims.</summary>
    public IReadOnlyList<Layer>? Layers { get; set; }

    public Color Background { get; set; } = Color.Black;

    /// <summary>The first working camera of the lowest depth.</summary>
    public static Camera? Main
    {
        get
        {
            Camera? main = null;
            foreach (var camera in World.Current.Drawing.Cameras)
                if (main is null || camera.Depth < main.Depth)
                    main = camera;
            return main;
        }
    }

    public float Aspect => World.Current.Screen.Aspect;
    public float Height => HalfHeight * 2;
    public float Width => Height * Aspect;

    /// <summary>From a place on the screen, in its pixels from the lower left corner, to the world.</summary>
    public Vector2 ToWorld(Vector2 screen) => FromView(screen / World.Current.Screen.Size);

    /// <summary>From shares of the view, 0 to 1 from the lower left corner, to the world.</summary>
    public Vector2 FromView(Vector2 view) => Centre + (view - new Vector2(0.5f)) * new Vector2(Width, Height);

    public Vector2 ToView(Vector2 world) => (world - Centre) / new Vector2(Width, Height) + new Vector2(0.5f);

    private Vector2 Centre => new(Object.Position.X, Object.Position.Y);

    private protected override void Joined(World world) => world.Drawing.Cameras.Add(this);

    private protected override void Left(World world) => world.Drawing.Cameras.Remove(this);
}
