namespace Lumo.Levels;

/// <summary>What the tiles of a level file stand for.</summary>
public static class TiledToItemType
{
    /// <summary>The kind of item that a tile gives; None for an empty cell and for tiles that are no items.</summary>
    public static ItemType AsItemType(this TiledEditorId tile) => ItemKinds.Of(tile).Type;

    /// <summary>The colour of a cube; None for everything else.</summary>
    public static MatchType AsMatchType(this ItemType type) =>
        type.IsCube() ? MatchType.Yellow + (type - ItemType.SolidColor1) : MatchType.None;

    public static bool IsCube(this ItemType type) => type is >= ItemType.SolidColor1 and <= ItemType.SolidColor6;

    /// <summary>The group that a tile draws its item from; None for all that are no group tiles.</summary>
    public static GroupId AsGroupId(this TiledEditorId tile) =>
        tile is >= TiledEditorId.Group1 and <= TiledEditorId.Group10 ? GroupId.Group1 + (tile - TiledEditorId.Group1) : GroupId.None;
}
