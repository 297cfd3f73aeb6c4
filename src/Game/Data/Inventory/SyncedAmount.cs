using Lumo.Game.Protocol;

namespace Lumo.Game.Data;

/// <summary>A thing that the player owns, and its place in what the backend is told.</summary>
public sealed record SyncedAmount(InventoryItemType Item, Func<InventoryMetaData, int> Get, Action<InventoryMetaData, int> Set)
{
    /// <summary>All but unlimited lives, which are a matter of time.</summary>
    public static readonly IReadOnlyList<SyncedAmount> All =
    [
        new(InventoryItemType.Coins, static record => record.Coins, static (record, amount) => record.Coins = amount),
        new(InventoryItemType.Hammer, static record => record.Hammer, static (record, amount) => record.Hammer = amount),
        new(InventoryItemType.Anvil, static record => record.Anvil, static (record, amount) => record.Anvil = amount),
        new(InventoryItemType.BoxingGlove, static record => record.BoxingGlove, static (record, amount) => record.BoxingGlove = amount),
        new(InventoryItemType.Rocket, static record => record.Rocket, static (record, amount) => record.Rocket = amount),
        new(InventoryItemType.Bomb, static record => record.Bomb, static (record, amount) => record.Bomb = amount),
        new(InventoryItemType.DiscoBall, static record => record.DiscoBall, static (record, amount) => record.DiscoBall = amount),
        new(InventoryItemType.Extra5Moves, static record => record.Extra5Moves, static (record, amount) => record.Extra5Moves = amount),
        new(InventoryItemType.Dice, static record => record.Shuffle, static (record, amount) => record.Shuffle = amount),
        new(InventoryItemType.UserType, static record => record.UserType, static (record, amount) => record.UserType = amount),
        new(InventoryItemType.Stars, static record => record.Stars, static (record, amount) => record.Stars = amount),
        new(InventoryItemType.Life, static record => record.Life, static (record, amount) => record.Life = amount),
    ];
}
