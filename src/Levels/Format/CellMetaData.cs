namespace Lumo.Levels;

/// <summary>One place of the board or of the rows above it.</summary>
public sealed class CellMetaData
{
    public TiledObjectMetaData? TiledObject { get; set; }

    /// <summary>Above 0: the cell starts under a bubble.</summary>
    public int BubbleCount { get; set; }

    /// <summary>Tile of something that covers the cell and whatever falls into it; 0 for none.</summary>
    public int CellItemId { get; set; }
}
