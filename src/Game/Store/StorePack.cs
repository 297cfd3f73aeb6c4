using System.Globalization;
using Lumo.Game.Core.Texts;
using Lumo.Game.Data;

namespace Lumo.Game.Store;

/// <summary>Something to buy for money: coins, or a bundle of coins and other things.</summary>
/// <param name="Id">The number that stores know it by.</param>
/// <param name="Picture">What it looks like.</param>
/// <param name="Yuan">What it costs those who play in Chinese.</param>
/// <param name="Dollars">What it costs all others.</param>
/// <param name="Rewards">What is inside, coins first. Unlimited lives are counted in hours.</param>
public sealed record StorePack(int Id, Picture Picture, decimal Yuan, decimal Dollars, params IReadOnlyList<(InventoryItemType Item, int Amount)> Rewards)
{
    /// <summary>Id of its name. Only bundles have one.</summary>
    public string? StoreName { get; init; }

    /// <summary>Place among the bundles, from 1 for the smallest; 0 for plain coins.</summary>
    public int Order { get; init; }

    public bool IsBestSale { get; init; }

    public int Coins => Rewards[0].Amount;

    /// <summary>What the player is shown after the purchase. The clock of unlimited lives tells of itself.</summary>
    public IReadOnlyList<(InventoryItemType Item, int Amount)> Cards => [.. Rewards.Where(static reward => reward.Item != InventoryItemType.UnlimitedLife)];

    /// <summary>In the player's language.</summary>
    public string GetPrice() => Localization.Get(Term.PriceTitle,
        (BelmoradLocalizationManager.SelectedLanguage == ELanguageID.ENGLISH ? Dollars : Yuan).ToString(CultureInfo.InvariantCulture));
}
