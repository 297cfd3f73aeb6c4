using Lumo.Game.Data;
using Lumo.Game.Publisher;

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
    internal static int CurChargeId => _running.Value?.Point.CId ?? -1;

    private static string KeyOfToday => string.Create(CultureInfo.InvariantCulture, $"{KeyToday}{Time.Now.Year}_{Time.Now.Month}_{Time.Now.Day}");

    public static int GetPaySuccessTimes(int chargeId) => UPlayerUtils.GetInt(KeyTimes + chargeId.ToString(CultureInfo.InvariantCulture), 0);

    /// <param name="offer">Names the charge point.</param>
    /// <param name="ended">Told once whether it is paid.</param>
    internal static void StartBuyCharge(UPayItem offer, Action<bool> ended)
    {
        if (UPaymentConfig.Current.GetCharge(offer.ChargeId) is not { } point || DravoPayConfig.Current.GetPayItem(offer.ChargeId) is not { } item)
        {
            ended(false);
            return;
        }
        var charge = _running.Value = new Charge(offer, point, PaidOrders.Begin(point.CId), ended);
        try
        {
            Neighbours.Payment.Charge(item, charge.Order, paid => End(charge, paid));
        }
        catch (Exception e)
        {
            World.Current.Report(e);
            End(charge, paid: false);
        }
    }

    /// <summary>Delivers what was paid when the program had broken off.</summary>
    /// <param name="deliver">Gives the player what is sold at a charge point.</param>
    public static void RetryPurchases(Action<int> deliver) => Neighbours.Payment.RetryPurchases(order =>
    {
        if (PaidOrders.End(order) is { } chargeId) deliver(chargeId);
        Neighbours.Payment.ConsumePurchase(order);
    });

    private static void End(Charge charge, bool paid)
    {
        // whoever answers twice is heard once
        if (_running.Value != charge) return;
        _running.Value = null;
        PaidOrders.End(charge.Order);
        if (paid) Deliver(charge);
        charge.Ended(paid);
        if (paid) Neighbours.Payment.ConsumePurchase(charge.Order);
    }

    private static void Deliver(Charge charge)
    {
        var (id, money) = (charge.Point.CId, charge.Point.Money);
        var today = TodayPay + money;
        UPlayerUtils.Save(KeyTotal, TotalPay + money);
        UPlayerUtils.Save(KeyOfToday, today);
        UPlayerUtils.Save(KeyTimes + id.ToString(CultureInfo.InvariantCulture), GetPaySuccessTimes(id) + 1);
        UPay.GiveReward(charge.Offer);
    }

    private sealed record Charge(UPayItem Offer, UChargeItem Point, string Order, Action<bool> Ended);
}
