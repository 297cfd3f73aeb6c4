namespace Lumo.Game.Data;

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
