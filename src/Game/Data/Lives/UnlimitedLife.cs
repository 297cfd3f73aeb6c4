namespace Lumo.Game.Data;

/// <summary>
/// The time in which levels cost no life. It ends at its date, or when the game has run for the seconds that were
/// granted, whichever comes first: setting the clock back doesn't make it longer.
/// </summary>
internal sealed class UnlimitedLife
{
    private const string Key = "life_u";

    private DoubleDate _end = DoubleDate.Parse(SimpleDbPropertyDao.Instance.FindValueByKey(Key));
    private int _granted = InventoryHelper.Instance.GetItemAmount(InventoryItemType.UnlimitedLife);

    public int SecondsLeft =>
        (int)Math.Max(0, Math.Min((_end - HalyardDateTime.Now).TotalSeconds, _granted - RunningTime.SinceMark));

    /// <summary>Adds bought hours to a running window, or opens a new one.</summary>
    public void Add(int hours)
    {
        var now = HalyardDateTime.Now;
        var end = DoubleDate.Parse(SimpleDbPropertyDao.Instance.FindValueByKey(Key));
        // by its date alone it would go on when the clock has gone back
        var isOver = SecondsLeft == 0 || end.SmallerThan(now);
        // what is left in the inventory from an old window is used up
        var granted = isOver ? 0 : InventoryHelper.Instance.GetItemAmount(InventoryItemType.UnlimitedLife);
        if (granted == 0)
        {
            RunningTime.Mark();
            granted = 2;
        }
        SetEnd((isOver ? now : end) + TimeSpan.FromHours(hours));
        SetGranted(granted + hours * 3600, notSynced: true);
    }

    /// <summary>Opens a window of so many seconds.</summary>
    public void Open(int seconds, bool notSynced)
    {
        RunningTime.Mark();
        SetEnd(HalyardDateTime.Now + TimeSpan.FromSeconds(seconds));
        SetGranted(seconds, notSynced);
    }

    public void Close(bool notSynced)
    {
        _end = default;
        SetGranted(0, notSynced);
        SimpleDbPropertyDao.Instance.RemoveKey(Key);
    }

    /// <summary>Ends the window and leaves the granted seconds as they are.</summary>
    public void End() => SetEnd(default);

    private void SetEnd(DoubleDate end)
    {
        _end = end;
        SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey(Key, end.AsString);
    }

    private void SetGranted(int seconds, bool notSynced)
    {
        _granted = seconds;
        InventoryHelper.Instance.SetItemAmount(InventoryItemType.UnlimitedLife, seconds, notSynced, syncNow: true);
    }
}
