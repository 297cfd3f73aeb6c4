namespace Lumo.Engine;

/// <summary>An upright rectangle outside of which nothing is seen of what is on its object and below it.</summary>
public sealed class Mask(float width = 1, float height = 1, Vector2? pivot = null) : Component
{
    /// <summary>In local units.</summary>
    public Vector2 Size { get; set; } = new(width, height);

    /// <summary>The point of the rectangle that lies on the object, in shares from its lower left corner.</summary>
    public Vector2 Pivot { get; set; } = pivot ?? new(0.5f);

    /// <summary>Lets a thing elsewhere be seen only through a mask, or through those above it again for null.</summary>
    public static void Cut(SceneObject thing, Mask? mask)
    {
        if (ReferenceEquals(thing.Mask, mask)) return;
        thing.Mask = mask;
        World.Current.Drawing.Order.Change();
    }

    /// <summary>What it leaves to see, in the world. Masks further up cut as well.</summary>
    internal Area Opening
    {
        get
        {
            var corner = -Size * Pivot;
            var own = Object.BoundsOf(new Area(corner.X, corner.Y, Size.X, Size.Y));
            return Above(Object.Parent) is { } above ? own.Common(above.Opening) : own;
        }
    }

    /// <summary>The one that cuts an object, or null.</summary>
    internal static Mask? Above(SceneObject? thing)
    {
        while (thing is { Mask: null }) thing = thing.Parent;
        return thing?.Mask;
    }

    private protected override void Joined(World world)
    {
        Object.Mask = this;
        world.Drawing.Order.Change();
    }

    private protected override void Left(World world)
    {
        Object.Mask = null;
        world.Drawing.Order.Change();
    }
}
