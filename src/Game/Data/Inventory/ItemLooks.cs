namespace Lumo.Game.Data;

/// <summary>How dialogs show and name what the player can own.</summary>
public static class ItemLooks
{
    public static Picture Picture(this InventoryItemType item) => item.FindPicture() ?? throw new ArgumentOutOfRangeException(nameof(item), item, "It has no picture.");

    /// <summary>On a card of rewards, where coins are a pile.</summary>
    public static Picture RewardPicture(this InventoryItemType item) => item == InventoryItemType.Coins ? Art.Ui.Coins : item.Picture();

    /// <returns>Id of its name on such a card.</returns>
    public static string RewardName(this InventoryItemType item) => item switch
    {
        InventoryItemType.Coins => Term.Coins,
        InventoryItemType.Life or InventoryItemType.UnlimitedLife => Term.Life,
        _ => item.Words().Name,
    };

    /// <summary>For what the backend names; null when this game has no picture of it.</summary>
    public static Picture? FindPicture(this InventoryItemType item) => item switch
    {
        InventoryItemType.Coins => Art.Ui.Coin,
        InventoryItemType.Life or InventoryItemType.UnlimitedLife => Art.Ui.Heart,
        _ => BoosterKind.Find(item)?.Picture,
    };

    /// <returns>Ids of its name, and of what it is good for.</returns>
    public static (string Name, string Offer) Words(this InventoryItemType item) =>
        item == InventoryItemType.Life ? (Term.RefillLives, Term.RefillLivesBuy)
        : BoosterKind.Find(item) is { } booster ? (booster.Name, booster.Offer)
        : throw new ArgumentOutOfRangeException(nameof(item), item, "It is not for sale.");
}
