namespace Lumo.Engine;

/// <summary>An upright rectangle in the <see cref="DarkSheet"/> that lies on the same object or above it in the tree.</summary>
public sealed class Hole(float width = 1, float height = 1) : Component
{
    /// <summary>In local units, around the object.</summary>
    public Vector2 Size { get; } = new(width, height);

    internal Area Opening => Object.BoundsOf(new Area(-Size.X / 2, -Size.Y / 2, Size.X, Size.Y));
}
