using Lumo.Game.Data;

namespace Lumo.Game.Events;

/// <summary>
/// Knows which timed events run. Each kind has a manager as long as there is an event for it. All times are the device's,
/// so events end when the player turns the clock back.
/// </summary>
public sealed class GeneralEventManager : IEventRegistry, IReset
{
    private const string KeyClock = "KeyEventDuration";

    /// <summary>Seconds by which a clock may go back without having been turned.</summary>
    private const int Tolerance = 120;

    private static readonly WorldValue<GeneralEventManager> _instance = new(static () => new GeneralEventManager());

    private readonly Dictionary<int, AbstractEventManager> _eventManagers = [];

    /// <summary>What <see cref="ReadClock"/> gave when the player was last seen; 0 while no event runs.</summary>
    private int _clock;

    private GeneralEventManager() { }

    public static GeneralEventManager Instance => _instance.Value;

    // ---- the running events, or null

    public CrownRushEventManager? CrownRush => Running<CrownRushEventManager>(EventTypes.CrownRush);

    public StarTournamentEventManager? StarTournament => Running<StarTournamentEventManager>(EventTypes.StarTournament);

    public TeamTournamentEventManager? TeamTournament => Running<TeamTournamentEventManager>(EventTypes.TeamTournament);

    /// <summary>Only for players who have come far enough for it.</summary>
    public TeamChestEventManager? TeamChest =>
        LevelHelper.Instance.GetHighestLevelUserWon() < TeamChestEventManager.MinLevel ? null
        : Running<TeamChestEventManager>(EventTypes.TeamChest);

    private static AbstractEventManager? CreateEventManager(int eventType) => eventType switch
    {
        EventTypes.CrownRush => new CrownRushEventManager(),
        EventTypes.TeamChest => new TeamChestEventManager(),
        EventTypes.StarTournament => new StarTournamentEventManager(),
        EventTypes.TeamTournament => new TeamTournamentEventManager(),
        _ => null,
    };

    // ---- their lives

    /// <summary>Goes on with the events of the last time.</summary>
    public void Init()
    {
        Neighbours.Events = this;
        _clock = OnceDataHelper.Instance.FindValue(KeyClock);
        CheckDuration();
        ProcessEligibleEvents();
        CrownRushEventManager.Announce();
    }

    /// <param name="eventType">Of one type; 0 for all.</param>
    public void ProcessEligibleEvents(int eventType = 0)
    {
        foreach (var row in EventDataHelper.Instance.GetAllEligibleEvents() ?? [])
            if (eventType == 0 || row.Type == eventType)
                ProcessData(row);
    }

    public void ProcessData(EventEntity data)
    {
        if (!_eventManagers.TryGetValue(data.Type, out var manager))
        {
            if (CreateEventManager(data.Type) is not { } made) return;
            _eventManagers[data.Type] = manager = made;
        }
        manager.ProcessData(data);
        if (_clock == 0) KeepClock();
    }

    /// <summary>Ends an event for good, whatever it still has for the player.</summary>
    public void ResetAndRemoveEvent(int eventType, int eventId)
    {
        if (_eventManagers.TryGetValue(eventType, out var manager) && manager.EventId == eventId)
        {
            manager.Reset();
            _eventManagers.Remove(eventType);
        }
        EventDataHelper.Instance.RemoveEvent(eventId);
    }

    /// <summary>The player leaves the game for a while.</summary>
    public void SaveDuration()
    {
        if (_clock != 0) KeepClock();
    }

    /// <summary>The player is back: events end if the clock has been turned back meanwhile.</summary>
    public void CheckDuration()
    {
        if (_clock == 0 || ReadClock() - _clock < Tolerance) return;
        LogManager.Warning(LogTags.Events, "The device's clock has gone back by {0} seconds, so events end.", ReadClock() - _clock);
        foreach (var (type, manager) in _eventManagers.ToArray())
        {
            if (!manager.TryReset()) continue;
            EventDataHelper.Instance.UpdateEventEligibleStatus(manager.EventId, false);
            _eventManagers.Remove(type);
        }
        ForgetClock();
    }

    public void Reset()
    {
        foreach (var manager in _eventManagers.Values) manager.ResetAfterLogout();
        _eventManagers.Clear();
        ForgetClock();
    }

    /// <summary>The manager of a type. One whose time is over goes when it is asked for, unless it still has something for the player.</summary>
    private T? Running<T>(int eventType) where T : AbstractEventManager
    {
        if (!_eventManagers.TryGetValue(eventType, out var manager)) return null;
        if (manager.Duration > 0 || !manager.TryEnd()) return (T)manager;
        _eventManagers.Remove(eventType);
        return null;
    }

    // ---- the clock

    /// <summary>Seconds to the end of the 32 bits that times of events have: it grows when the clock is turned back.</summary>
    private static int ReadClock() => (int)(int.MaxValue - DateTimeExtensions.NowInTotalSeconds());

    private void KeepClock()
    {
        _clock = ReadClock();
        OnceDataHelper.Instance.SetValue(KeyClock, _clock);
    }

    private void ForgetClock()
    {
        _clock = 0;
        OnceDataHelper.Instance.Remove(KeyClock);
    }

    // ---- what levels tell and ask

    int IEventRegistry.CrownStage => CrownRush?.CrownStage ?? 0;

    (int Now, int Before) IEventRegistry.ReportedCrowns => CrownRush is { } rush ? (rush.CrownStage, rush.PreviousCrownStage) : (-1, -1);

    IReadOnlyList<ItemType> IEventRegistry.CrownItems => CrownRush?.SpecialItems() ?? [];

    void IEventRegistry.LevelStarted()
    {
        CrownRushEventManager.Announce();
        CrownRush?.LevelStarted();
    }

    void IEventRegistry.LevelWon(int stars)
    {
        CrownRush?.LevelWin();
        TeamChest?.LevelWin(stars);
    }

    void IEventRegistry.LevelLost() => CrownRush?.LevelLost();

    void IEventRegistry.RestoreCrownStage() => CrownRushEventManager.RestoreCrownStage();
}
