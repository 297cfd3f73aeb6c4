namespace Lumo.Game.Data;

/// <summary>Results of won levels: those that the backend doesn't know yet, and the highest one.</summary>
public sealed class LevelDao() : GenericDao<LevelEntity>(
    "Levels",
    CountedKey,
    "levelNo INTEGER NOT NULL",
    "score INTEGER NOT NULL DEFAULT 0",
    "stars INTEGER NOT NULL DEFAULT 0",
    "synced INTEGER NOT NULL DEFAULT 0")
{
    /// <summary>The level's row, or a new one without score and stars.</summary>
    public LevelEntity GetLevelEntity(int levelNo) =>
        FindFirst("SELECT * FROM Levels WHERE levelNo=?1", levelNo) ?? new LevelEntity(levelNo, 0, 0, false);

    /// <summary>One that the game doesn't have counts only when there is no other: after it nobody could go on.</summary>
    public LevelEntity? GetHighestLevel() =>
        FindFirst("SELECT * FROM Levels ORDER BY levelNo<=?1 DESC, levelNo DESC LIMIT 1", Episodes.LastLevel);

    public bool AreThereUnSyncedLevelsCount() => Query("SELECT 1 FROM Levels WHERE synced=0 LIMIT 1").Count > 0;

    public List<LevelEntity>? GetUnSyncedLevels() => Find("SELECT * FROM Levels WHERE synced=0");

    public void MarkUnsynced() => ExecuteUpdate("UPDATE Levels SET synced=0");

    /// <summary>Deletes at most 300 rows at a time.</summary>
    public void RemoveSynced() => ExecuteUpdate("DELETE FROM Levels WHERE id IN (SELECT id FROM Levels WHERE synced=1 LIMIT 300)");
}
