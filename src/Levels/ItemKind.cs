namespace Lumo.Levels;

/// <summary>What levels have to know of a kind of item, a row of <see cref="ItemKinds"/>. How it behaves and looks stands in its folder of the game.</summary>
/// <param name="Type">The kind.</param>
/// <param name="Tiles">The tiles that give it. Those of a kind that comes in colours stand in the order of the colours.</param>
public sealed record ItemKind(ItemType Type, params TiledEditorId[] Tiles)
{
    /// <summary>What level files call the goal, in small letters.</summary>
    public string[] Goals { get; init; } = [];

    /// <summary>Its place among the goals in the top panel, the lowest first.</summary>
    public int Order { get; init; } = 50;

    /// <summary>Cells that it stands on: two, or two by two with its tile in the lower left one.</summary>
    public int Size { get; init; } = 1;

    /// <summary>What is collected from it.</summary>
    public ItemType Gives { get; init; } = Type;

    /// <summary>How many it gives; 0 for as many as are asked for.</summary>
    public int Pieces { get; init; } = 1;

    /// <summary>Tiles for each colour; 0 for a kind without colours.</summary>
    public int TilesPerColor { get; init; }

    /// <summary>From beside it only cubes of its colour can hit it.</summary>
    public bool NeedsItsColor { get; init; }

    /// <summary>Which tile an item has that falls into the board.</summary>
    public FallingTile FallsAs { get; init; }

    /// <summary>It leaves the board at the bottom and nowhere else.</summary>
    public bool NeedsFloor { get; init; }

    /// <summary>It stays in its cell to the end of the level.</summary>
    public bool StaysForever { get; init; }

    public bool IsLarge => Size == 4;

    public MatchType ColorOf(TiledEditorId tile) =>
        TilesPerColor > 0 && Array.IndexOf(Tiles, tile) is >= 0 and var place ? (MatchType)(place / TilesPerColor) : MatchType.None;

    /// <summary>Which of its tiles it is, among those of its colour; 0 for the plain one.</summary>
    public int VariantOf(TiledEditorId tile)
    {
        var place = Math.Max(0, Array.IndexOf(Tiles, tile));
        return TilesPerColor > 0 ? place % TilesPerColor : place;
    }
}

/// <summary>Its own, any of its kind that its group holds, or none: then it is the plain one of its kind.</summary>
public enum FallingTile { Own, Any, None }
