namespace Lumo.Game.Data;

/// <summary>
/// The clock that lives are counted by. Until the server has told its time it is the device's own; from then on the
/// server's time goes on beside it, and a device clock that was set shows.
/// </summary>
public static class HalyardDateTime
{
    private const string KeyServerPingTime = "ServerPingTime", KeyLastTime = "key_chc", KeyDonateLastTime = "key_lifedonate";

    private static readonly DateTime WeekStartDate = new(2016, 1, 4, 8, 0, 0);

    /// <summary>The server's time and the device's at that moment; null while the server's is not known.</summary>
    private static readonly WorldValue<DoubleDate?> _serverTime = new();

    private static SimpleDbPropertyDao Properties => SimpleDbPropertyDao.Instance;

    public static DoubleDate Now
    {
        get
        {
            var device = Time.UtcNow;
            if (_serverTime.Value is not { } server) return new DoubleDate(device);
            var elapsed = device - server.OfflineDate;
            return new DoubleDate(device, elapsed > TimeSpan.Zero ? server.OnlineDate + elapsed : server.OnlineDate);
        }
    }

    public static bool IsSet() => _serverTime.Value != null;

    public static void GoOffline() => _serverTime.Value = null;

    /// <summary>Unix seconds of the last server time in any run; 0 when there was none.</summary>
    public static long RecordedServerTime() => Properties.FindNumberByKey(KeyServerPingTime);

    /// <summary>Whole weeks since the first Monday on which weeks were counted.</summary>
    public static int GetServerWeek() => (int)((Now.EffectiveDate - WeekStartDate).TotalHours / 168);

    /// <summary>Takes the server's time from a reply.</summary>
    /// <param name="serverTimeMs">Unix milliseconds.</param>
    /// <param name="serverLifeTime">The lives' date as the backend has it, or null.</param>
    public static void UpdateServerTimeAndResetEarnedLifeCount(long serverTimeMs, string? serverLifeTime)
    {
        UpdateTime(DateTimeExtensions.FromUnixTimeMiliseconds(serverTimeMs));
        RecordTime(serverLifeTime);
        LifeStatusHelper.Instance.ResetEarnedLifeCount();
    }

    public static void UpdateTime(DateTime serverTime)
    {
        Properties.UpdateOrCreateValueByKey(KeyServerPingTime, serverTime.TotalSeconds());
        LogManager.Debug(LogTags.HalyardDateTime, "Time from server is updated as:{0}", serverTime);
        _serverTime.Value = new DoubleDate(Time.UtcNow, serverTime);
    }

    /// <summary>Compares the time with the one recorded last and records it. After a trick with the clock, unlimited lives are over.</summary>
    public static void RecordTime(string? serverLifeTime)
    {
        if (!Record(KeyLastTime, serverLifeTime)) LifeStatusHelper.Instance.ResetUnlimitedLife();
    }

    /// <summary>The same for the donated lives, which have nothing to lose.</summary>
    public static void RecordDonateTime(string? serverLifeTime) => Record(KeyDonateLastTime, serverLifeTime);

    /// <summary>Forgets the recorded time and begins with the present one, if the server's is known.</summary>
    public static void ResetTime()
    {
        if (SaveCurrentTime(KeyLastTime)) return;
        LogManager.Debug(LogTags.HalyardDateTime, "Resetting previous time since online date is not available.");
        Properties.RemoveKey(KeyLastTime);
    }

    private static bool SaveCurrentTime(string key)
    {
        var now = Now;
        if (!now.IsOnlineDateSet) return false;
        Properties.UpdateOrCreateValueByKey(key, now.AsString);
        LogManager.Debug(LogTags.HalyardDateTime, "Previous time is set:{0}", now);
        return true;
    }

    /// <returns>False when the clocks can't be trusted; then the recorded time stays.</returns>
    private static bool Record(string key, string? serverLifeTime)
    {
        var previous = Properties.FindValueByKey(key);
        if (previous == null && IsDate(serverLifeTime))
        {
            LogManager.Debug(LogTags.HalyardDateTime, "No previous time in client, use from server.");
            Properties.UpdateOrCreateValueByKey(key, previous = serverLifeTime);
        }
        if (previous != null && !DoubleDate.CompareWithDiff(DoubleDate.Parse(previous), Now)) return false;
        SaveCurrentTime(key);
        return true;
    }

    private static bool IsDate(string? text)
    {
        if (text == null) return false;
        if (DoubleDate.Parse(text).IsOfflineDateSet) return true;
        LogManager.Warning(LogTags.HalyardDateTime, "Invalid life time from server {0}: {1}.", text, "it is no date on two clocks");
        return false;
    }
}
