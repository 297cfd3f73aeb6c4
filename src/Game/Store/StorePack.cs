namespace Lumo.Game.Store;

/// <summary>Something to buy for money: coins, or a bundle of coins and other things.</summary>
public sealed record StorePack(StoreEntry Entry, Picture Picture)
{
    /// <summary>The number that shops know it by.</summary>
    public int Id => Entry.Id;

    /// <summary>What is inside, coins first. Unlimited lives are counted in hours.</summary>
    public Goods Rewards { get; } = Entry.Contents;

    public bool IsBundle => Entry.Title.Length > 0;

    public int Coins => Rewards[0].Amount;

    /// <summary>What the player is shown after the purchase. The clock of unlimited lives tells of itself.</summary>
    public Goods Cards => [.. Rewards.Where(static reward => reward.Item != InventoryItemType.UnlimitedLife)];

    /// <summary>What it costs: in yuan for those who play in Chinese, and in dollars for all others.</summary>
    public float Price => UPay.GetPayConfigItem(Id, 1) is not { } offer ? 0
        : BelmoradLocalizationManager.SelectedLanguage == ELanguageID.ENGLISH ? DravoPayConfig.Current.GetGPChargePrice(offer.ChargeId)
        : offer.PriceInRMB;

    public string GetPrice() => Localization.Get(Term.PriceTitle, Price.ToString());
}
