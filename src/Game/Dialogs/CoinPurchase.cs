using Lumo.Game.Data;
using Lumo.Game.Reports;
using Lumo.Game.Store;
using Lumo.Game.Tries;

namespace Lumo.Game.Dialogs;

/// <summary>Buys something with coins, and looks for more of them when there are too few.</summary>
/// <param name="package">What is bought.</param>
/// <param name="name">What reports call it.</param>
/// <param name="page">Where that is.</param>
/// <param name="lifeRefillStatus">What the player was about to do without lives, or null.</param>
internal sealed class CoinPurchase(StoreData package, string name, LogPage page, string? lifeRefillStatus = null)
{
    public int Price => package.Price;

    /// <summary>The last attempt has failed for want of coins.</summary>
    public bool LacksCoins { get; private set; }

    /// <summary>False when there are too few coins; then nothing happens.</summary>
    public bool TryBuy()
    {
        var before = InventoryHelper.Instance.CachedCoin;
        var paid = InventoryHelper.Instance.SpendItemIfPossible(InventoryItemType.Coins, package.Price, syncNow: true);
        LacksCoins = !paid;
        if (paid) Deliver();
        EventSender.Listener?.Hear(PlayerReports.Spending(name, before, package.Price, paid, lifeRefillStatus));
        return paid;
    }

    /// <summary>Offers the coins that are missing, and buys with them.</summary>
    /// <param name="ended">Told whether it is bought now.</param>
    public void FindCoins(Action<bool> ended)
    {
        NoMoneyDialog.Show(package.Price - InventoryHelper.Instance.CachedCoin, hasCoins => ended(hasCoins && TryBuy()));
        EventSender.Listener?.Hear(PlayerReports.BuyCoinsPopupOpened(name, lifeRefillStatus));
    }

    private void Deliver()
    {
        EventSender.Listener?.Hear(PublisherLogs.Consume(package.Price, package.Item.GetSDKItemID(), page));
        if (package.Item == InventoryItemType.Extra5Moves)
        {
            LevelTry.Pay(InventoryItemType.Coins, package.Price);
            return;
        }
        AudioManager.Play(package.Item == InventoryItemType.Life ? AudioTag.UiLifeFill : AudioTag.UiBuyBooster);
        Reward.Give(package.Item, package.Count, LivesGo.UpToFull);
    }
}
