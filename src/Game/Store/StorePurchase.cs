using Lumo.Game.Data;
using Lumo.Game.Loading;
using Lumo.Game.Reports;

namespace Lumo.Game.Store;

/// <summary>
/// Sells a pack for money, while the loading screen keeps the player from tapping on. What is paid for belongs to the player in
/// the same moment, even if the place where it was bought is gone by then.
/// </summary>
public static class StorePurchase
{
    private static readonly WorldValue<List<(InventoryItemType Item, int Amount)>> _late = new(static () => []);

    /// <summary>What the player has paid for before the program broke off, and has yet to be shown.</summary>
    public static List<(InventoryItemType Item, int Amount)> Late => _late.Value;

    /// <summary>It is the other player's by now.</summary>
    [ForgetsPlayer]
    private static void ForgetLate() => Late.Clear();

    /// <param name="bought">Called when the player has it and can be shown so. Of a failure the player hears here.</param>
    public static void Begin(StorePack pack, Action bought, LogPage page = LogPage.Shop)
    {
        if (!UPay.IsCanPay) return;
        if (!Neighbours.Payment.IsThereConnection)
        {
            NoConnectionDialog.Show();
            return;
        }
        HalyardSceneManager.ShowLoading(LoadingType.Loading);
        bool? paid = null;
        UPay.Buy(pack.Id, 1, result =>
        {
            if (result.IsPaid) StoreManager.CliamAllRewards(pack);
            paid = result.IsPaid;
        }, page);
        Routine.InScene(Finish());

        IEnumerator<Wait> Finish()
        {
            yield return Wait.While(() => paid == null);
            HalyardSceneManager.HideLoading();
            yield return Wait.While(static () => HalyardSceneManager.IsBusy);
            if (paid == true) bought();
            else NoticeDialog.Show(Term.BuyFailed, Localization.Get(Term.BuyFailedMessage));
        }
    }

    /// <summary>Gives the player what was paid for when the program broke off.</summary>
    public static void DeliverLate() => UPayment.RetryPurchases(static item =>
    {
        if (StoreManager.CoinPacks.Concat(StoreManager.Bundles).FirstOrDefault(pack => pack.Id == item) is { } pack)
        {
            // the player may play now, and sees the cards only on the map
            StoreManager.CliamAllRewards(pack, coinsFly: false);
            Late.AddRange(pack.Cards);
        }
    });
}
