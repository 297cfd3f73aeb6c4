namespace Lumo.Game.Data;

/// <summary>
/// The last prize of each event that the player has been given. An answer that got lost counts as a yes, also when the program
/// has ended before it. So the backend may offer the same prize again: then the claim is repeated, and nothing is paid.
/// </summary>
public static class PaidPrizes
{
    private static SimpleDbPropertyDao Store => SimpleDbPropertyDao.Instance;
    private static string KeyAsked => UserIdHelper.Instance.KeyOf("AskedPrize");

    /// <summary>The backend is about to be asked for a prize.</summary>
    /// <param name="what">The kind of event.</param>
    /// <param name="id">By which the backend knows the prize.</param>
    /// <param name="prize">Null for a rank that gets nothing.</param>
    /// <param name="answered">Gives the player the prize, if the backend agrees.</param>
    /// <returns>Takes the backend's answer.</returns>
    public static Action<bool> Ask(string what, long id, int rank, RankReward? prize, Action<bool> answered)
    {
        // the answer can cost the player the login, by which the key is named
        var asked = KeyAsked;
        if (prize != null) Store.UpdateOrCreateValueByKey(asked, $"{what}:{id}:{rank}:{(int)prize.Id}:{prize.Amount}");
        return success =>
        {
            Store.RemoveKey(asked);
            // the map can have been loaded anew meanwhile, and the player have claimed the same prize there
            success &= Find(what, id) == null;
            if (success) Add(what, id, rank);
            answered(success);
        };
    }

    /// <summary>Pays the prize whose answer the last run of the program didn't live to see.</summary>
    public static void Recover()
    {
        if (Store.FindValueByKey(KeyAsked)?.Split(':') is not [var what, var id, var rank, var item, var amount]) return;
        Store.RemoveKey(KeyAsked);
        Add(what, id.ToNumber<long>(), rank.ToNumber<int>());
        Reward.Give((InventoryItemType)item.ToNumber<int>(), amount.ToNumber<int>(), coinsFly: false);
    }

    /// <summary>The player has claimed the prize, and gets it when the backend answers, whatever has become of the dialog.</summary>
    public static bool IsAsked(string what, long id) => Store.FindValueByKey(KeyAsked)?.StartsWith($"{what}:{id}:", StringComparison.Ordinal) == true;

    /// <summary>The rank that was paid for, or null.</summary>
    public static int? Find(string what, long id) =>
        Store.FindValueByKey(KeyOf(what))?.Split(':') is [var paid, var rank] && paid == id.ToString()
            ? int.Parse(rank) : null;

    private static void Add(string what, long id, int rank) => Store.UpdateOrCreateValueByKey(KeyOf(what), $"{id}:{rank}");

    private static string KeyOf(string what) => UserIdHelper.Instance.KeyOf("PaidPrize" + what);
}
