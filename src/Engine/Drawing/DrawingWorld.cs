namespace Lumo.Engine;

/// <summary>All that a world shows at the moment. Whoever has a window draws it; without one nobody asks.</summary>
public sealed class DrawingWorld
{
    private readonly List<Visual> _visuals = [];

    internal DrawingWorld() { }

    public List<Camera> Cameras { get; } = [];

    /// <summary>True where somebody looks: what is only there to be seen may rest otherwise.</summary>
    public bool IsWatched { get; set; }

    internal void Join(Visual visual) => _visuals.Add(visual);

    internal void Leave(Visual visual) => _visuals.Remove(visual);

    internal void Resort() { }
}
