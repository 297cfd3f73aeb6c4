namespace Lumo.Game.Data;

/// <summary>
/// Gives one life for each whole period since a stored date. A clock that runs backwards gives nothing; when it keeps
/// doing so, the date is set anew from what had passed when the player last left the game.
/// </summary>
internal sealed class LifeClock(int duration, string dateKey, string passedKey, Action<string?> recordTime)
{
    private const int PatientReadings = 3;

    private int _backwardReadings;

    /// <summary>Seconds for a life.</summary>
    public int Duration => duration;

    /// <summary>Begin of the running period.</summary>
    public DoubleDate Date { get; set; }

    /// <summary>False when the clock was never started; then it starts now.</summary>
    public bool IsRunning()
    {
        if (Date.IsNotSet) Date = DoubleDate.Parse(SimpleDbPropertyDao.Instance.FindValueByKey(dateKey));
        if (Date.IsOfflineDateSet) return true;
        Restart();
        return false;
    }

    public void Restart()
    {
        Date = HalyardDateTime.Now;
        Save();
        recordTime(null);
    }

    /// <summary>Takes the lives of all whole periods that have passed.</summary>
    /// <param name="timeLeft">Seconds until the next one.</param>
    public int TakeLives(out int timeLeft)
    {
        var now = HalyardDateTime.Now;
        var elapsed = (long)(now - Date).TotalSeconds;
        var begun = (int)(elapsed % duration);
        timeLeft = duration - begun;
        if (elapsed >= duration)
        {
            Date = now - TimeSpan.FromSeconds(begun);
            Save();
            recordTime(null);
            return (int)Math.Min(elapsed / duration, 1_000_000);
        }
        if (elapsed >= 0) _backwardReadings = 0;
        else
        {
            timeLeft = 0;
            WaitOut(now);
        }
        return 0;
    }

    public void Save() => SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey(dateKey, Date.AsString);

    private void WaitOut(DoubleDate now)
    {
        if (_backwardReadings++ < PatientReadings) return;
        _backwardReadings = 1;
        Date = now - TimeSpan.FromSeconds(OnceDataHelper.Instance.FindValue(passedKey));
        Save();
    }
}
