namespace Lumo.Game.Data;

/// <summary>The timed events that the game knows of.</summary>
public sealed class EventDAO() : GenericDao<EventEntity>(
    "Events",
    GivenKey,
    "type INTEGER",
    "endTime INTEGER",
    "minLevel INTEGER",
    "maxLevel INTEGER",
    "filter INTEGER",
    "version INTEGER",
    "eligible INTEGER",
    "data TEXT")
{
    /// <summary>By id; null when there is none.</summary>
    public List<EventEntity>? FindAllEligibles() => Find("SELECT * FROM Events WHERE eligible=1 ORDER BY id");

    public void UpdateEventEligibleStatus(int id, bool eligible) => ExecuteUpdate("UPDATE Events SET eligible=?2 WHERE id=?1", id, eligible);
}
