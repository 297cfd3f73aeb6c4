namespace Lumo.Game.Data;

/// <summary>
/// The player's lives. A level costs one; below five, one comes back every half hour. Beside them there may be a time
/// of unlimited lives, and every two minutes a life is donated to the inbox while there is room and something to watch.
/// </summary>
public sealed class LifeStatusHelper
{
    public const int MaximumLifes = 5;

    private const int SecondsForRefill = 1800, SecondsForDonation = 120;

    /// <summary>Lives and inbox entries together above which nothing is donated.</summary>
    private const int MaxAllLife = 10;

    /// <summary>Seconds by which the clocks may differ before lives count as won by a trick.</summary>
    private const int LifeHackCheckBufferTime = 300;

    private const string KeyBeforeFocus = "life_bf", KeyEarnedLife = "life_in", KeyPassedTime = "life_in_time";
    private const string KeyDonatedLife = "lifedonate_in";

    private static readonly WorldValue<LifeStatusHelper> _instance = new(() => new LifeStatusHelper());

    private readonly LifeClock _refill = new(SecondsForRefill, "life_dt", KeyBeforeFocus, HalyardDateTime.RecordTime);
    private readonly LifeClock _donation = new(SecondsForDonation, "lifedonate_dt", "lifedonate_bf", HalyardDateTime.RecordDonateTime);
    private UnlimitedLife _unlimited = new();
    private int? _lifeCount;

    public static LifeStatusHelper Instance => _instance.Value;

    /// <summary>Seconds in which a life comes back.</summary>
    public int CurrentFillDuration => _refill.Duration;

    private static InventoryHelper Inventory => InventoryHelper.Instance;
    private static OnceDataHelper Counters => OnceDataHelper.Instance;

    /// <summary>Reads everything again, after the backend has changed it.</summary>
    public void ReInit()
    {
        _lifeCount = null;
        _refill.Date = default;
        _unlimited = new UnlimitedLife();
    }

    /// <summary>The lives as they were at the last look; <see cref="CurrentLifeData"/> counts those that came back since.</summary>
    public int GetNumberOfLives() => _lifeCount ??= Inventory.GetItemAmount(InventoryItemType.Life);

    /// <summary>Brings the lives up to date.</summary>
    public LifeData CurrentLifeData()
    {
        var timeLeft = RefillLives();
        UpdateCurrentLiveDonateData();
        return new LifeData(timeLeft, GetNumberOfLives());
    }

    /// <summary>Takes a life for a level. False when there is none.</summary>
    public bool UseLife()
    {
        if (GetUnlimitedLifeTime() > 0) return true;
        var lives = CurrentLifeData().LivesCount;
        if (lives < 1) return false;
        if (lives == MaximumLifes) _refill.Restart();
        SetLives(lives - 1, syncNow: true);
        return true;
    }

    public void IncreaseLife(bool syncNow, int by = 1) => SetLives((int)Math.Min((long)GetNumberOfLives() + by, MaximumLifes), syncNow);

    public void Refill()
    {
        LogManager.Debug(LogTags.LifeStatusHelper, "Refilling life!");
        HalyardDateTime.ResetTime();
        SetLives(MaximumLifes, syncNow: true);
        _refill.Restart();
    }

    // ---- unlimited lives

    /// <summary>Seconds left; 0 when there are none.</summary>
    public int GetUnlimitedLifeTime() => _unlimited.SecondsLeft;

    public void AddUnlimitedLife(int hours)
    {
        if (hours < 1) return;
        Refill();
        _unlimited.Add(hours);
    }

    /// <summary>Opens a window of so many seconds, or closes it with 0.</summary>
    public void UpdateUnlimitedLifeFromBackend(int duration, bool nonSynced)
    {
        if (duration > 0)
        {
            Refill();
            _unlimited.Open(duration, nonSynced);
        }
        else _unlimited.Close(nonSynced);
    }

    [ForgetsPlayer]
    public void ResetUnlimitedLife()
    {
        LogManager.Debug(LogTags.LifeStatusHelper, "Resetting unlimited life.");
        _unlimited.End();
    }

    // ---- backend

    /// <summary>The date from which the next life is counted, as the backend keeps it.</summary>
    public string GetSyncTime()
    {
        CurrentLifeData();
        return _refill.Date.AsString;
    }

    public void UpdateLifeAndTimeFromBackend(int inventoryLife, string? inventoryLifeTime)
    {
        _lifeCount = inventoryLife;
        var date = DoubleDate.Parse(inventoryLifeTime);
        if (!date.IsNotSet) _refill.Date = date;
        else if (inventoryLifeTime != null)
        {
            _lifeCount = MaximumLifes;
            LogManager.Error(LogTags.LifeStatusHelper, "Can not parse time from server: {0}", inventoryLifeTime);
        }
        Inventory.SetItemAmount(InventoryItemType.Life, GetNumberOfLives(), notSynced: false, syncNow: true);
        CurrentLifeData();
        _refill.Save();
        HalyardDateTime.RecordTime(inventoryLifeTime);
    }

    /// <summary>Takes all lives after a trick with the clock.</summary>
    public void ResetLifeAfterHack()
    {
        SetLives(0, syncNow: true);
        _refill.Date = HalyardDateTime.Now;
        _refill.Save();
        ResetUnlimitedLife();
    }

    /// <summary>Remembers how much of the running half hour has passed, in case the clock is set back meanwhile.</summary>
    public void SaveBeforeFocus() => Counters.SetValue(KeyBeforeFocus, CurrentFillDuration - CurrentLifeData().TimeLeft);

    /// <summary>Begins to count anew how many lives come back before the server's next time.</summary>
    public void ResetEarnedLifeCount()
    {
        var passed = Math.Max(0, CurrentFillDuration - CurrentLifeData().TimeLeft);
        Counters.Remove(KeyEarnedLife);
        Counters.SetValue(KeyPassedTime, passed + LifeHackCheckBufferTime);
    }

    /// <summary>False when more lives came back than the server's clock allows.</summary>
    /// <param name="serverTime">Unix milliseconds of a new server time that is not recorded yet.</param>
    public bool CheckEarnedLifeCountIsValid(long serverTime)
    {
        var passed = Counters.FindValue(KeyPassedTime);
        if (passed <= 0) passed = SecondsForRefill + LifeHackCheckBufferTime;
        var begin = Math.Max(0, HalyardDateTime.RecordedServerTime() - passed);
        var end = serverTime / 1000;
        var earned = Counters.FindValue(KeyEarnedLife);
        LogManager.Debug(LogTags.LifeStatusHelper, "LifeHack control PassedTime:{0}, BeginTime:{1}, EndTime:{2}, EarnedLife:{3}", passed, begin, end, earned);
        return MaxLifeCountInTime(begin, end) >= earned;
    }

    /// <summary>Lives that can come back between two moments in unix seconds.</summary>
    public static long MaxLifeCountInTime(long beginTime, long endTime) => Math.Max(0, endTime - beginTime) / SecondsForRefill;

    // ---- the two clocks

    /// <returns>Seconds until the next life.</returns>
    private int RefillLives()
    {
        var lives = GetNumberOfLives();
        if (!_refill.IsRunning()) return 0;
        if (lives >= MaximumLifes) return CurrentFillDuration;
        var back = _refill.TakeLives(out var timeLeft);
        if (back == 0) return timeLeft;
        Counters.IncreaseKeyBy(KeyEarnedLife, back);
        SetLives(Math.Min(lives + back, MaximumLifes), syncNow: true);
        return timeLeft;
    }

    private void UpdateCurrentLiveDonateData()
    {
        if (!_donation.IsRunning()) return;
        var room = MaxAllLife - GetNumberOfLives() - InboxDAO.Instance.GetCount();
        if (room <= 0) return;
        var due = _donation.TakeLives(out _);
        if (due == 0) return;
        Counters.IncreaseKeyBy(KeyDonatedLife, due);
        var donated = Math.Min(Math.Min(due, room), Neighbours.Advertisements.GetWatchVideoRemanentTime(WatchVideoType.LifeDonate));
        // those of the last time can have taken the next seconds
        for (var id = DoubleDate.ToUnixTime(Time.UtcNow); donated > 0; id++)
            if (InboxDAO.Instance.AddEntry("Life Donate", id.ToString(), fromId: 7, InboxType.Gift))
                donated--;
    }

    private void SetLives(int lives, bool syncNow)
    {
        _lifeCount = Math.Max(0, lives);
        Inventory.SetItemAmount(InventoryItemType.Life, _lifeCount.Value, notSynced: true, syncNow);
        LogManager.Debug(LogTags.LifeStatusHelper, "Updating last count  as {0}", _lifeCount);
    }
}
