using System.Globalization;

namespace Lumo.Game.Data;

/// <summary>
/// A present for every day on which the player comes to the map, better and better up to the seventh. Then they begin anew.
/// A day without a visit costs nothing.
/// </summary>
public static class SevenDaysBounts
{
    /// <summary>Highest level won from which on there are presents.</summary>
    private const int MinLevel = 7;

    private const string KeyNumber = "sevendaysbounts_number", KeyTakenOn = "sevendaysbounts_dt", DateFormat = "yyyy-MM-dd HH:mm:ss";

    private static readonly WorldValue<IReadOnlyList<Goods>> _days =
        new(static () => [.. UDataManager.All<DailyPresent>().Select(static day => day.Presents)]);

    public static IReadOnlyList<Goods> Days => _days.Value;

    /// <summary>Whether there is one to take today.</summary>
    public static bool IsAvailable => LevelHelper.Instance.GetHighestLevelUserWon() >= MinLevel && IsNewDay;

    /// <summary>The place in <see cref="Days"/> of the one that is next, whatever number is stored.</summary>
    public static int Today => (int)((ulong)(Store.FindNumberByKey(KeyNumber, -1) + 1) % (ulong)Days.Count);

    private static bool IsNewDay =>
        !DateTime.TryParseExact(Store.FindValueByKey(KeyTakenOn), DateFormat, null, DateTimeStyles.None, out var taken)
        || taken.Day != Time.Now.Day;

    private static SimpleDbPropertyDao Store => SimpleDbPropertyDao.Instance;

    /// <summary>Gives the player today's present.</summary>
    public static Goods Claim()
    {
        var present = Days[Today];
        Store.UpdateOrCreateValueByKey(KeyNumber, Today);
        Store.UpdateOrCreateValueByKey(KeyTakenOn, Time.Now.ToString(DateFormat));
        Reward.Give(present, LivesGo.ToInbox);
        return present;
    }
}
