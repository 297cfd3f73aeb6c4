namespace Lumo.Game.Data;

/// <summary>A timed event. Its id is the key of the row.</summary>
/// <param name="Type">1 crown rush, 3 team chest, 4 star tournament, 6 team tournament.</param>
/// <param name="EndTime">Unix seconds by the device's clock.</param>
/// <param name="MinLevel">Lowest next level of those who take part.</param>
/// <param name="MaxLevel">Highest one, 0 for no end.</param>
/// <param name="Version">The backend's count of changes.</param>
/// <param name="Eligible">The player takes part.</param>
/// <param name="Data">What the kind of event needs, as JSON.</param>
/// <param name="Filter">The backend's own.</param>
public sealed record EventEntity(
    int Type, int EndTime, int MinLevel, int MaxLevel, int Version, bool Eligible, string Data, int Filter) : Entity;

/// <summary>The timed events that the game knows of.</summary>
public sealed class EventDAO() : GenericDao<EventEntity>(
    "Events",
    ("id", "INTEGER NOT NULL PRIMARY KEY"),
    ("type", "INTEGER"),
    ("endTime", "INTEGER"),
    ("minLevel", "INTEGER"),
    ("maxLevel", "INTEGER"),
    ("filter", "INTEGER"),
    ("version", "INTEGER"),
    ("eligible", "INTEGER"),
    ("data", "TEXT"))
{
    /// <summary>By id; null when there is none.</summary>
    public List<EventEntity>? FindAllEligibles() => Find("SELECT * FROM Events WHERE eligible=1 ORDER BY id");

    public void UpdateEventEligibleStatus(int id, bool eligible) => ExecuteUpdate("UPDATE Events SET eligible=?2 WHERE id=?1", id, eligible);

    protected override object?[] GetValues(EventEntity entity) =>
        [entity.Type, entity.EndTime, entity.MinLevel, entity.MaxLevel, entity.Filter, entity.Version, entity.Eligible, entity.Data];

    protected override EventEntity CreateEntityFromRow(DataRow row) => new(
        row.Int("type"), row.Int("endTime"), row.Int("minLevel"), row.Int("maxLevel"),
        row.Int("version"), row.Int("eligible") == 1, row.Text("data"), row.Int("filter"));
}
