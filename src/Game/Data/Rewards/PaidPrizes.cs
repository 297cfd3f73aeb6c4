namespace Lumo.Game.Data;

/// <summary>
/// The last prize of each event that the player has been given. An answer that got lost counts as a yes, also when the program
/// has ended before it. So the backend may offer the same prize again: then the claim is repeated, and nothing is paid.
/// </summary>
public static class PaidPrizes
{
    private const string Key = "PaidPrize", KeyAsked = "AskedPrize";

    /// <summary>The backend is being asked for a prize, until <see cref="Answered"/>.</summary>
    /// <param name="what">The kind of event.</param>
    /// <param name="id">By which the backend knows the prize.</param>
    public static void Ask(string what, long id, RankReward prize) =>
        SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey(KeyOf(KeyAsked), $"{what}:{id}:{prize.Rank}:{(int)prize.Id}:{prize.Amount}");

    public static void Answered() => SimpleDbPropertyDao.Instance.RemoveKey(KeyOf(KeyAsked));

    /// <summary>Pays the prize whose answer the last run of the program didn't live to see.</summary>
    public static void Recover()
    {
        if (SimpleDbPropertyDao.Instance.FindValueByKey(KeyOf(KeyAsked))?.Split(':') is not [var what, var id, var rank, var item, var amount]) return;
        Answered();
        Add(what, id.ToNumber<long>(), rank.ToNumber<int>());
        Reward.Give((InventoryItemType)item.ToNumber<int>(), amount.ToNumber<int>(), coinsFly: false);
    }

    /// <summary>To be called in the frame in which the player gets it.</summary>
    /// <param name="what">The kind of event.</param>
    /// <param name="id">By which the backend knows the prize.</param>
    public static void Add(string what, long id, int rank) =>
        SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey(KeyOf(Key + what), $"{id}:{rank}");

    /// <summary>The rank that was paid for, or null.</summary>
    public static int? Find(string what, long id) =>
        SimpleDbPropertyDao.Instance.FindValueByKey(KeyOf(Key + what))?.Split(':') is [var paid, var rank] && paid == id.ToString()
            ? int.Parse(rank) : null;

    private static string KeyOf(string key) => key + UserIdHelper.Instance.UserId.ToString();
}
