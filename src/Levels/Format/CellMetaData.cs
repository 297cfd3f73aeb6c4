namespace Lumo.Levels;

/// <summary>One place of the board or of the rows above it.</summary>
public sealed class CellMetaData : Message
{
    [Field(1)] public TiledObjectMetaData? TiledObject { get; set; }

    /// <summary>Above 0: the cell starts under a bubble.</summary>
    [Field(2, Always = true)] public int BubbleCount { get; set; }

    /// <summary>Tile of something that covers the cell and whatever falls into it; 0 for none.</summary>
    [Field(3)] public int CellItemId { get; set; }
}
