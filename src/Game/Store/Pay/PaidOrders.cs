using Lumo.Game.Data;

namespace Lumo.Game.Store;

/// <summary>
/// Purchases for which the player has been asked to pay. One that was paid while the program broke off is still here at the next
/// start, and is delivered then; one that is not here any more has been delivered.
/// </summary>
internal static class PaidOrders
{
    private const string Key = "OpenOrders";

    /// <summary>Those that were never paid are forgotten some time.</summary>
    private const int Most = 20;

    private static IReadOnlyList<string> Open
    {
        get => [.. (SimpleDbPropertyDao.Instance.FindValueByKey(Key) ?? "").Split(';', StringSplitOptions.RemoveEmptyEntries)];
        set => SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey(Key, string.Join(';', value.TakeLast(Most)));
    }

    /// <summary>Notes an order, and names it.</summary>
    public static string Begin(int chargeId)
    {
        var order = $"{Guid.NewGuid():N}-{chargeId}";
        Open = [.. Open, order];
        return order;
    }

    /// <summary>Its charge point; null for one that is delivered already, or was never begun here.</summary>
    public static int? ChargeOf(string order) => Open.Contains(order) ? int.Parse(order.Split('-')[1]) : null;

    /// <summary>It is delivered.</summary>
    public static void End(string order) => Open = [.. Open.Except([order])];
}
