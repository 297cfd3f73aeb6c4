namespace Lumo.Engine;

/// <summary>
/// Moves and stretches a thing on top of its place. Short motions that end where they began use it, such as a spring
/// under the finger: whoever reads or sets the place itself needn't know of them.
/// </summary>
/// <param name="Offset">In the units of its parent.</param>
/// <param name="Scale">About its own middle.</param>
public readonly record struct Pose(Vector2 Offset, Vector2 Scale)
{
    public static readonly Pose Rest = new(Vector2.Zero, Vector2.One);

    public static Pose Sized(float scale) => new(Vector2.Zero, new(scale));
}
