namespace Lumo.Game.Store;

/// <summary>Something to buy with coins.</summary>
/// <param name="Count">How many come at once.</param>
/// <param name="Price">In coins, for all of them.</param>
public sealed record StoreData(InventoryItemType Item, int Count, int Price);
