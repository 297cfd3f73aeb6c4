namespace Lumo.Game.Core.Display;

/// <summary>Names of what there is to buy, and what it is good for.</summary>
public static class ItemWords
{
    /// <returns>The ids of the texts.</returns>
    public static (string Name, string Description) Of(InventoryItemType item) => item switch
    {
        InventoryItemType.Hammer => (Term.Hammer, Term.HammerBuy),
        InventoryItemType.Anvil => (Term.Anvil, Term.AnvilBuy),
        InventoryItemType.BoxingGlove => (Term.BoxingGlove, Term.BoxingGloveBuy),
        InventoryItemType.Rocket => (Term.Rocket, Term.RocketBuy),
        InventoryItemType.Bomb => (Term.Bomb, Term.BombBuy),
        InventoryItemType.DiscoBall => (Term.DiscoBall, Term.DiscoBallBuy),
        InventoryItemType.Dice => (Term.Shuffle, Term.ShuffleBuy),
        InventoryItemType.Life => (Term.RefillLives, Term.RefillLivesBuy),
        _ => throw new ArgumentOutOfRangeException(nameof(item), item, "It is not for sale."),
    };
}
