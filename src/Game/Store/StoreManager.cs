using Lumo.Game.Data;

namespace Lumo.Game.Store;

/// <summary>The prices. A level chest holds about 20 coins.</summary>
public static class StoreManager
{
    private static readonly IReadOnlyList<StoreData> Items =
    [
        new(InventoryItemType.Rocket, 3, 45),
        new(InventoryItemType.Bomb, 3, 60),
        new(InventoryItemType.DiscoBall, 3, 90),
        new(InventoryItemType.Hammer, 3, 60),
        new(InventoryItemType.BoxingGlove, 3, 75),
        new(InventoryItemType.Anvil, 3, 75),
        new(InventoryItemType.Dice, 3, 45),
        new(InventoryItemType.Life, LifeStatusHelper.MaximumLifes, 60),
    ];

    /// <summary>More moves for a level that has run out of them. Each offer in a level brings more special items along than the one before.</summary>
    private static readonly IReadOnlyList<StoreData> ExtraSteps =
    [
        new(InventoryItemType.Extra5Moves, 1, 50),
        new(InventoryItemType.Extra5Moves, 1, 60),
        new(InventoryItemType.Extra5Moves, 1, 75),
        new(InventoryItemType.Extra5Moves, 1, 95),
        new(InventoryItemType.Extra5Moves, 1, 120),
    ];

    public static StoreData GetStoreData(InventoryItemType item) => Items.First(data => data.Item == item);

    /// <param name="offer">Its number in the level, from 1. The last one holds for all that follow.</param>
    public static StoreData GetExtraSteps(int offer) => ExtraSteps[Math.Min(offer, ExtraSteps.Count) - 1];
}
