using Lumo.Game.Data;

namespace Lumo.Game.Store;

/// <summary>
/// Purchases that were paid and are delivered. Whoever takes the money goes on telling of one until it may forget it, also when the
/// program has broken off or the player's data were lost: what is not here has yet to be delivered.
/// </summary>
internal static class PaidOrders
{
    private const string Key = "DeliveredOrders";

    /// <summary>Nobody tells of older ones any more.</summary>
    private const int Most = 100;

    private static IReadOnlyList<string> Delivered => (SimpleDbPropertyDao.Instance.FindValueByKey(Key) ?? "").Split(';', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>The game's name for a new order. Its charge point can be read from it.</summary>
    public static string Name(int chargeId) => $"{Guid.NewGuid():N}-{chargeId}";

    /// <summary>0 when the name is not the game's.</summary>
    public static int ChargeOf(string order) => order.Split('-')[^1].ToNumber<int>();

    public static bool IsDelivered(string order) => Delivered.Contains(order);

    public static void MarkDelivered(string order) =>
        SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey(Key, string.Join(';', Delivered.Append(order).TakeLast(Most)));
}
