namespace Lumo.Game.Data;

/// <summary>The timed events that the game knows of.</summary>
public sealed class EventDAO() : GenericDao<EventEntity>(
    "Events",
    GivenKey,
    ("type", "INTEGER", static one => one.Type),
    ("endTime", "INTEGER", static one => one.EndTime),
    ("minLevel", "INTEGER", static one => one.MinLevel),
    ("maxLevel", "INTEGER", static one => one.MaxLevel),
    ("filter", "INTEGER", static one => one.Filter),
    ("version", "INTEGER", static one => one.Version),
    ("eligible", "INTEGER", static one => one.Eligible),
    ("data", "TEXT", static one => one.Data))
{
    /// <summary>By id; null when there is none.</summary>
    public List<EventEntity>? FindAllEligibles() => Find("SELECT * FROM Events WHERE eligible=1 ORDER BY id");

    public void UpdateEventEligibleStatus(int id, bool eligible) => ExecuteUpdate("UPDATE Events SET eligible=?2 WHERE id=?1", id, eligible);

    protected override EventEntity CreateEntityFromRow(DataRow row) => new(
        row.Int("type"), row.Int("endTime"), row.Int("minLevel"), row.Int("maxLevel"),
        row.Int("version"), row.Int("eligible") == 1, row.Text("data"), row.Int("filter"));
}
