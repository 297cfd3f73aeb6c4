namespace Lumo.Engine;

/// <summary>The working colliders of a world.</summary>
internal sealed class ColliderWorld
{
    private readonly List<Collider> _colliders = [];

    public void Join(Collider collider) => _colliders.Add(collider);

    public void Leave(Collider collider) => _colliders.Remove(collider);

    public Collider? At(Vector2 world)
    {
        Collider? top = null;
        foreach (var collider in _colliders)
            if (collider.Contains(world) && IsSeen(collider, world) && (top is null || Covers(collider, top)))
                top = collider;
        return top;
    }

    /// <summary>What a mask cuts away can't be touched either, such as the rows of a list beyond its ends.</summary>
    private static bool IsSeen(Collider collider, Vector2 world) => Mask.Above(collider.Object) is not { } mask || mask.Opening.Contains(world);

    private static bool Covers(Collider a, Collider b)
    {
        var (zA, zB) = (a.Object.Position.Z, b.Object.Position.Z);
        if (zA != zB) return zA < zB;
        var (drawnA, drawnB) = (DrawnAt(a.Object), DrawnAt(b.Object));
        return drawnA != drawnB ? drawnA > drawnB : a.Age > b.Age;
    }

    /// <summary>Where its looks stand in the order of drawing: its own, else the topmost below it, else those above it.</summary>
    private static long DrawnAt(SceneObject thing)
    {
        var top = Highest(thing);
        for (var above = thing.Parent; top == long.MinValue && above is not null; above = above.Parent)
            if (above.Get<Visual>() is { } visual)
                top = Place(visual);
        return top;

        static long Highest(SceneObject thing)
        {
            var top = long.MinValue;
            foreach (var component in thing.Components)
                if (component is Visual visual)
                    top = Math.Max(top, Place(visual));
            foreach (var child in thing.Children) top = Math.Max(top, Highest(child));
            return top;
        }

        static long Place(Visual visual) => ((long)visual.Layer.Number << 32) + visual.Order;
    }
}
