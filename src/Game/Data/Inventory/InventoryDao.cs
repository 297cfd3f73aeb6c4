namespace Lumo.Game.Data;

/// <summary>One row for each kind of thing that the player owns or has owned.</summary>
public sealed class InventoryDao() : CachedDao<InventoryItemType, InventoryItemEntity>(
    "Inventory",
    "itemId INTEGER NOT NULL",
    "amount INTEGER NOT NULL",
    "synced INTEGER NOT NULL")
{
    private static readonly WorldValue<InventoryDao> _instance = new(() => new InventoryDao());

    public static InventoryDao Instance => _instance.Value;

    public int GetInventoryItemCount(InventoryItemType type) => FindRecord(type)?.Amount ?? 0;

    /// <summary>The item's row, or a new one with nothing in it.</summary>
    public InventoryItemEntity GetInventoryItemEntity(InventoryItemType type) => FindRecord(type) ?? new InventoryItemEntity(type, 0, false);

    public bool HasInventoryItemCount(InventoryItemType type) => FindRecord(type) != null;

    public void Remove(InventoryItemType type)
    {
        if (FindRecord(type) is { } item) DeleteEntity(item);
    }

    public bool AreThereUnsyncedItems() => Records.Any(item => !item.Synced);

    public void MarkInventories(bool synced)
    {
        foreach (var item in Records.Where(item => item.Synced != synced).ToList()) CreateOrUpdate(item with { Synced = synced });
    }

    protected override InventoryItemType KeyOf(InventoryItemEntity entity) => entity.ItemId;
}
