namespace Lumo.Game.Core.Display;

/// <summary>A fan of light rays all around its object. Turn the object to turn the fan.</summary>
public sealed class SunRays : Component
{
    public int Count { get; init; } = 5;

    /// <summary>How far from the middle each ray starts, on the side opposite to where it points.</summary>
    public float Radius { get; init; }

    /// <summary>Degrees by which the starts are turned, but not the rays.</summary>
    public int RotationOffset { get; init; }

    public Layer Layer { get; init; }
    public int Order { get; init; }

    /// <summary>Drawn for each ray in place of the wedge of light.</summary>
    public Picture? Sprite { get; init; }

    public Color TintColor { get; init; } = Color.White;

    /// <summary>Degrees that a ray opens by.</summary>
    public float RayAngle { get; init; }

    public float RayLength { get; init; }

    /// <summary>Where along the ray its middle colour lies.</summary>
    public float MidPos { get; init; } = 0.5f;

    public Color RayColorInner { get; init; } = Color.White;
    public Color RayColorMid { get; init; } = Color.White;
    public Color RayColorOuter { get; init; } = Color.White;

    protected override void OnWake()
    {
        var half = RayLength * MathF.Tan(RayAngle / 2 * (MathF.PI / 180));
        MeshCorner[] corners =
        [
            new(Vector2.Zero, RayColorInner),
            new(new Vector2(RayLength, half) * MidPos, RayColorMid),
            new(new Vector2(RayLength, -half) * MidPos, RayColorMid),
            new(new Vector2(RayLength, half), RayColorOuter),
            new(new Vector2(RayLength, -half), RayColorOuter),
        ];
        for (var i = 0; i < Count; i++)
        {
            var angle = 360f / Count * i;
            var (sin, cos) = MathF.SinCos((angle + RotationOffset) * (MathF.PI / 180));
            Object.Add(new SceneObject("Ray_" + i, at: new Vector2(cos, sin) * -Radius, angle: angle) { Ray(corners) });
        }
    }

    private Visual Ray(MeshCorner[] corners) => Sprite != null
        ? new Sprite(Sprite) { Color = TintColor, Layer = Layer, Order = Order }
        : new Mesh { Corners = corners, Triangles = [0, 1, 2, 1, 3, 2, 3, 4, 2], Layer = Layer, Order = Order };
}
