namespace Lumo.Game.Gameplay;

/// <summary>A place in the order of drawing.</summary>
public readonly record struct Sorting(Layer Layer, int Order)
{
    public static readonly Sorting Borders = new(Layers.Mechanics, 5);
    public static readonly Sorting Bubbles = new(Layers.Mechanics, 1500);

    /// <summary>Of what is thrown from one cell to another.</summary>
    public static readonly Sorting Thrown = new(Layers.Mechanics, 1900);

    public static readonly Sorting DiscoBallExplode = new(Layers.Mechanics, 1650);

    /// <summary>Of what flies to the top panel.</summary>
    public static readonly Sorting Collecting = new(Layers.UI, 40);

    /// <summary>Of all items in a row; higher rows stand in front of lower ones.</summary>
    public static Sorting OfRow(int y) => new(Layers.Mechanics, y * 100 + 300);

    /// <summary>Of an item that moves out of its row for a moment. Lower rows stand in front here, so that what opens upwards shows.</summary>
    public static Sorting AboveRows(int y) => new(Layers.Mechanics, 1310 - y * 10);
}

public static class SortingExtensions
{
    extension(Sorted it)
    {
        public Sorting Sorting { get => new(it.Layer, it.Order); set => (it.Layer, it.Order) = value; }
    }
}
