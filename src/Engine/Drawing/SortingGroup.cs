namespace Lumo.Engine;

/// <summary>Draws all that is on its object and below it as one thing, at one place among the others.</summary>
public sealed class SortingGroup : Sorted
{
    /// <summary>What sorts inside it, filled anew whenever the order of drawing changes.</summary>
    internal List<DrawingOrder.Entry> Members { get; } = [];

    private protected override void Joined(World world)
    {
        Object.Group = this;
        world.Drawing.Order.Join(this);
    }

    private protected override void Left(World world)
    {
        Object.Group = null;
        world.Drawing.Order.Leave(this);
    }
}
