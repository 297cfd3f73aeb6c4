using Lumo.Game.Data;
using Lumo.Game.Publisher;
using Lumo.Game.Reports;

namespace Lumo.Game.Store;

/// <summary>Takes real money at a charge point, one charge at a time, and delivers what its offer brings. Each charge is answered once.</summary>
public static class UPayment
{
    private const string KeyTotal = "L_Pay_TotalPay", KeyToday = "L_Pay_TodayPay_", KeyTimes = "pay_success_times_";

    private static readonly WorldValue<Charge?> _running = new();

    /// <summary>False while somebody pays.</summary>
    public static bool IsCanPay => _running.Value == null;

    /// <summary>Money that was ever paid here, in yuan.</summary>
    public static float TotalPay => UPlayerUtils.GetFloat(KeyTotal, 0);
    public static float TodayPay => UPlayerUtils.GetFloat(KeyOfToday, 0);

    /// <summary>The charge point of the charge that runs, or -1.</summary>
    internal static int CurChargeId => _running.Value?.Offer.ChargeId ?? -1;

    private static string KeyOfToday => $"{KeyToday}{Time.Now.Year}_{Time.Now.Month}_{Time.Now.Day}";

    public static int GetPaySuccessTimes(int chargeId) => UPlayerUtils.GetInt(KeyTimes + chargeId, 0);

    /// <param name="offer">Names the charge point.</param>
    /// <param name="itemId">What is bought there.</param>
    /// <param name="page">Where the player buys it.</param>
    /// <param name="ended">Told once whether it is paid.</param>
    internal static void StartBuyCharge(UPayItem offer, int itemId, LogPage page, Action<bool> ended)
    {
        if (UPaymentConfig.Current.GetCharge(offer.ChargeId) == null || DravoPayConfig.Current.GetPayItem(offer.ChargeId, Neighbours.Publisher.Country) is not { } item)
        {
            ended(false);
            return;
        }
        LogManager.Debug(LogTags.HalyardPurchases, "The player is asked to pay: {0}", item.GetPayData());
        var charge = _running.Value = new Charge(offer, itemId, page, PaidOrders.Name(offer.ChargeId), ended);
        try
        {
            // what can't be kept is not sold
            if (DatabaseManager.Instance.Save()) Neighbours.Payment.Charge(item, charge.Order, new(paid => End(charge, paid)));
            else End(charge, paid: false);
        }
        catch (Exception e)
        {
            World.Current.Report(e);
            End(charge, paid: false);
        }
    }

    /// <summary>Delivers what was paid when the program had broken off.</summary>
    /// <param name="deliver">Gives the player the item that was bought.</param>
    public static void RetryPurchases(Action<int> deliver) => Neighbours.Payment.RetryPurchases(new(order =>
    {
        if (_running.Value is { } charge && charge.Order == order)
        {
            End(charge, paid: true);
            return;
        }
        if (!PaidOrders.IsDelivered(order))
        {
            // prices that can't be read now, and data that can't be kept, may be mended by the next start
            if (FindSold(PaidOrders.ChargeOf(order)) is not var (item, offer) || !DatabaseManager.Instance.Save()) return;
            PaidOrders.MarkDelivered(order);
            Deliver(offer, item, LogPage.None);
            deliver(item);
        }
        Consume(order);
    }));

    private static (int Item, UPayItem Offer)? FindSold(int chargeId)
    {
        foreach (var (item, offers) in UPaymentConfig.Current.Offers)
            if (Array.Find(offers, offer => offer is { IsWhole: true, ChargeId: > 0 } && offer.ChargeId == chargeId) is { } offer)
                return (item, offer);
        return null;
    }

    private static void End(Charge charge, bool paid)
    {
        // whoever answers twice is heard once
        if (_running.Value != charge) return;
        _running.Value = null;
        // one that has failed may turn out to be paid after all, and is delivered then
        if (paid)
        {
            PaidOrders.MarkDelivered(charge.Order);
            Deliver(charge.Offer, charge.ItemId, charge.Page);
        }
        charge.Ended(paid);
        if (paid) Consume(charge.Order);
    }

    /// <summary>Lets the provider forget an order, but not before the goods are there to stay: until then it has to tell of it at each start.</summary>
    private static void Consume(string order)
    {
        if (DatabaseManager.Instance.Save()) Neighbours.Payment.ConsumePurchase(order);
    }

    private static void Deliver(UPayItem offer, int itemId, LogPage page)
    {
        var (id, money) = (offer.ChargeId, offer.PriceInRMB);
        UPlayerUtils.Save(KeyTotal, TotalPay + money);
        UPlayerUtils.Save(KeyOfToday, TodayPay + money);
        UPlayerUtils.Save(KeyTimes + id, GetPaySuccessTimes(id) + 1);
        UPay.GiveReward(offer);
        EventSender.Listener?.Hear(PublisherLogs.Charge(id, (SDKItemID)itemId, page));
    }

    private sealed record Charge(UPayItem Offer, int ItemId, LogPage Page, string Order, Action<bool> Ended);
}
