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

    /// <summary>The colour of the tile, or None.</summary>
    public MatchType Color { get; } = ItemKinds.Of(itemType).ColorOf(tiledEditorId);

    /// <summary>Place of the tile among those of its kind and colour; 0 for the plain one.</summary>
    public int Variant => ItemKinds.Of(ItemType).VariantOf(TiledEditorId);
}
