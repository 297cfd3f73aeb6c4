using Lumo.Game.Protocol;

namespace Lumo.Game.Data;

/// <summary>Keeps the timed events and decides which of them the player takes part in.</summary>
public sealed class EventDataHelper : IReset
{
    private static readonly WorldValue<EventDataHelper> _instance = new(() => new EventDataHelper());

    private readonly EventDAO _dao = new();

    public static EventDataHelper Instance => _instance.Value;

    /// <summary>By id; null when there is none.</summary>
    public List<EventEntity>? GetAllEligibleEvents() => _dao.FindAllEligibles();

    /// <summary>Writes an event that the game brings with it, ending one duration from now, and starts it for those who take part.</summary>
    public void CreateDefaultEventEntity(EventData announced)
    {
        var endTime = (int)(announced.Duration + DateTimeExtensions.NowInTotalSeconds());
        var row = new EventEntity(announced.Type, endTime, announced.MinLevel, announced.MaxLevel,
            announced.Version, IsEligible(announced), announced.Data ?? "", announced.Filter);
        row.Id = (int)announced.Id;
        if (!_dao.UpdateEntity(row)) _dao.CreateEntity(row);
        if (!row.Eligible) return;
        LogManager.Debug(LogTags.Events, "Event ({0}) is eligible to be processed.", row.Id);
        Neighbours.Events.ProcessData(row);
    }

    public void CreateEventEntity(EventEntity ee) => _dao.CreateEntity(ee);

    public void UpdateEventEligibleStatus(int id, bool eligible) => _dao.UpdateEventEligibleStatus(id, eligible);

    public void RemoveEvent(int eventId) => _dao.DeleteEntity(eventId);

    public void Reset() => _dao.RemoveAll();

    private static bool IsEligible(EventData announced)
    {
        if (announced.Type == EventTypes.StarTournament) return true;
        var next = LevelHelper.Instance.NextLevel;
        return next >= announced.MinLevel && (announced.MaxLevel == 0 || next <= announced.MaxLevel);
    }
}
