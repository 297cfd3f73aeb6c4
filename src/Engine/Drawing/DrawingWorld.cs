namespace Lumo.Engine;

/// <summary>All that a world shows at the moment. Whoever has a window draws it; without one nobody asks.</summary>
public sealed class DrawingWorld
{
    private readonly World _world;

    internal DrawingWorld(World world) => _world = world;

    public List<Camera> Cameras { get; } = [];

    internal DrawingOrder Order { get; } = new();

    /// <summary>True where somebody looks: what is only there to be seen may rest otherwise.</summary>
    public bool IsWatched { get; set; }

    /// <summary>How many pictures the player has seen; the window counts them.</summary>
    public int Pictures { get; set; }

    /// <summary>Told of textures that will soon be drawn.</summary>
    public event Action<Texture>? Expected;

    /// <summary>Says that a picture is about to come into view, so that a large one can be got ready without holding anything up.</summary>
    public void Expect(Picture picture) => Expected?.Invoke(picture.Texture);

    /// <summary>Puts all that the cameras see onto a canvas, which is emptied first.</summary>
    /// <param name="canvas">Where to paint.</param>
    /// <param name="only">The one thing to paint, with all below it; null for everything.</param>
    public void Paint(Canvas canvas, SceneObject? only = null)
    {
        using var _ = _world.Bind();
        canvas.Clear();
        Cameras.Sort(static (a, b) => a.Depth != b.Depth ? a.Depth.CompareTo(b.Depth) : a.Age.CompareTo(b.Age));
        if (Cameras.Count > 0) canvas.Background = Cameras[0].Background;
        foreach (var camera in Cameras) Paint(canvas, camera, only);
    }

    private void Paint(Canvas canvas, Camera camera, SceneObject? only)
    {
        canvas.Look(camera, _world.Screen);
        Layer? layer = null;
        Mask? mask = null;
        var seen = false;
        foreach (var (visual, itsLayer, itsMask) in Order.Turns)
        {
            if (itsLayer != layer) seen = Shows(camera, itsLayer);
            layer = itsLayer;
            if (!seen || only != null && !IsBelow(visual.Object, only)) continue;
            if (!ReferenceEquals(itsMask, mask)) canvas.Cut(itsMask?.Opening);
            mask = itsMask;
            try
            {
                canvas.Begin(visual, 0, ref visual.Piece);
                visual.Paint(canvas);
            }
            catch (Exception e)
            {
                // it would fail again in every picture
                visual.Enabled = false;
                _world.Report(e, visual);
            }
        }
    }

    private static bool IsBelow(SceneObject? thing, SceneObject other)
    {
        while (thing != null && !ReferenceEquals(thing, other)) thing = thing.Parent;
        return thing != null;
    }

    private bool Shows(Camera camera, Layer layer)
    {
        if (camera.Layers != null) return camera.Layers.Contains(layer);
        foreach (var other in Cameras)
            if (other.Layers?.Contains(layer) == true)
                return false;
        return true;
    }
}
