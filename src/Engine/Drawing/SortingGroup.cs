namespace Lumo.Engine;

/// <summary>Draws all that is on its object and below it as one thing, at one place among the others.</summary>
public sealed class SortingGroup : Component
{
    private Layer _layer;
    private int _order;

    public Layer Layer
    {
        get => _layer;
        set
        {
            _layer = value;
            Resort();
        }
    }

    public int Order
    {
        get => _order;
        set
        {
            _order = value;
            Resort();
        }
    }

    /// <summary>What sorts inside it, filled anew whenever the order of drawing changes.</summary>
    internal List<DrawingOrder.Entry> Members { get; } = [];

    private protected override void Joined(World world)
    {
        Object.Group = this;
        world.Drawing.Join(this);
    }

    private protected override void Left(World world)
    {
        Object.Group = null;
        world.Drawing.Leave(this);
    }

    private void Resort()
    {
        if (Working) World.Current.Drawing.Resort();
    }
}
