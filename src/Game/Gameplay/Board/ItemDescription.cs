namespace Lumo.Game.Gameplay;

/// <summary>All that the item factory needs to make one item. The default value stands for no item.</summary>
public readonly struct ItemDescription(
    ItemType itemType, TiledEditorId tiledEditorId = TiledEditorId.None, ItemProperties? properties = null, GroupId groupId = GroupId.None)
{
    public ItemType ItemType { get; } = itemType;

    /// <summary>The tile that tells the variant, or None.</summary>
    public TiledEditorId TiledEditorId { get; } = tiledEditorId;

    public ItemProperties? Properties { get; } = properties;

    /// <summary>The group that it was drawn from.</summary>
    public GroupId GroupId { get; } = groupId;

    public bool Ready { get; } = true;

    /// <summary>The colour of a tile that comes in all six, from the yellow one on; None for other tiles.</summary>
    public MatchType ColorFrom(TiledEditorId yellow) => TiledEditorId - yellow is >= 0 and <= 5 and var color ? (MatchType)color : MatchType.None;
}
