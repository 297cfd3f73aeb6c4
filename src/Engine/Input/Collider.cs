namespace Lumo.Engine;

/// <summary>A box that a touch can hit.</summary>
public sealed class Collider(float width = 1, float height = 1, Vector2 offset = default) : Component
{
    /// <summary>In local units.</summary>
    public Vector2 Size { get; set; } = new(width, height);

    /// <summary>Where its centre lies, seen from the object.</summary>
    public Vector2 Offset { get; } = offset;

    /// <summary>The smallest upright rectangle around it in the world.</summary>
    public Area Bounds => Object.BoundsOf(new Area(Offset.X - Size.X / 2, Offset.Y - Size.Y / 2, Size.X, Size.Y));

    public bool Contains(Vector2 world)
    {
        if (!Matrix3x2.Invert(Object.Matrix, out var back)) return false;
        var off = Vector2.Abs(Vector2.Transform(world, back) - Offset) * 2;
        return off.X <= MathF.Abs(Size.X) && off.Y <= MathF.Abs(Size.Y);
    }

    /// <summary>
    /// What a touch at a place hits: of all working colliders there the one nearest to the player (smallest z),
    /// then the one whose object is drawn on top, then the youngest.
    /// </summary>
    public static Collider? At(Vector2 world) => World.Current.Colliders.At(world);

    private protected override void Joined(World world) => world.Colliders.Join(this);

    private protected override void Left(World world) => world.Colliders.Leave(this);
}
