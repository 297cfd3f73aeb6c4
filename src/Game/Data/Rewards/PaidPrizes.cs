namespace Lumo.Game.Data;

/// <summary>
/// The last prize of each event that the player has been given. An answer that got lost counts as a yes, so the backend may
/// offer the same prize again: then the claim is repeated, and nothing is paid.
/// </summary>
public static class PaidPrizes
{
    private const string Key = "PaidPrize";

    /// <summary>To be called in the frame in which the player gets it.</summary>
    /// <param name="what">The kind of event.</param>
    /// <param name="id">By which the backend knows the prize.</param>
    public static void Add(string what, long id, int rank) =>
        SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey(KeyOf(what), $"{id}:{rank}");

    /// <summary>The rank that was paid for, or null.</summary>
    public static int? Find(string what, long id) =>
        SimpleDbPropertyDao.Instance.FindValueByKey(KeyOf(what))?.Split(':') is [var paid, var rank] && paid == id.ToString()
            ? int.Parse(rank) : null;

    private static string KeyOf(string what) => Key + what + UserIdHelper.Instance.UserId.ToString();
}
