namespace Lumo.Levels;

/// <summary>The kinds of things that a level holds.</summary>
public static class LevelKinds
{
    /// <summary>All of them, also those that fall in later, and walls and cages rather than what they hide. Some come more than once.</summary>
    public static IEnumerable<ItemType> Of(LevelMetaData level) => level.CellList.Select(static cell => cell.TiledObject!)
        .Concat(level.GroupList.SelectMany(static group => group.Items))
        .Select(KindOf)
        .Concat(level.CellList.Select(static cell => ((TiledEditorId)cell.CellItemId).AsItemType()))
        .Concat(level.CellList.Where(static cell => cell.BubbleCount > 0).Select(static _ => ItemType.Bubble));

    public static ItemType KindOf(TiledObjectMetaData tile) => new ItemProperties(tile.Properties) switch
    {
        { WallGroup: not null } => ItemType.Wall,
        { HasFrame: true } => ItemType.Cage,
        _ => ((TiledEditorId)tile.Id).AsItemType(),
    };
}
