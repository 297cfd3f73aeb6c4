namespace Lumo.Game.Data;

/// <summary>The player's level results, above all the highest level won.</summary>
public sealed class LevelHelper : IReset
{
    private static readonly WorldValue<LevelHelper> _instance = new(() => new LevelHelper());

    private readonly LevelDao _dao = new();
    private int? _highestLevelUserWon;

    public static LevelHelper Instance => _instance.Value;

    /// <summary>0 before the first win.</summary>
    public int GetHighestLevelUserWon() => _highestLevelUserWon ??= _dao.GetHighestLevel()?.LevelNo ?? 0;

    /// <summary>The level that the player has come to.</summary>
    public int NextLevel => GetHighestLevelUserWon() + 1;

    public LevelEntity GetLevelEntity(int levelNo) => _dao.GetLevelEntity(levelNo);

    /// <summary>Keeps the best score and the most stars that the level has seen.</summary>
    public void SaveOrUpdateLevel(int levelNo, int score, int stars)
    {
        var known = _dao.GetLevelEntity(levelNo);
        if (score <= known.Score && stars <= known.Stars) return;
        _highestLevelUserWon = null;
        _dao.CreateOrUpdate(known with { Score = Math.Max(score, known.Score), Stars = Math.Max(stars, known.Stars), Synced = false });
    }

    public List<LevelEntity>? GetUnSyncedLevels() => _dao.GetUnSyncedLevels();

    public bool AreThereUnSyncedLevelsCount() => _dao.AreThereUnSyncedLevelsCount();

    /// <summary>
    /// The backend has taken these results. What was won or improved since they were sent stays unsynced, and the
    /// highest level stays whatever happens.
    /// </summary>
    public void MarkLevelsSynced(IReadOnlyList<LevelEntity>? syncLevels)
    {
        if (syncLevels == null) return;
        foreach (var sent in syncLevels)
            if (_dao.FindByPrimaryKey(sent.Id) == sent)
                _dao.UpdateEntity(sent with { Synced = true });
        var highest = _dao.GetHighestLevel();
        _dao.RemoveSynced();
        if (highest != null) _dao.CreateOrUpdate(highest);
    }

    /// <summary>Nobody else knows of these results any more.</summary>
    public void MarkUnsynced() => _dao.MarkUnsynced();

    public void Reset()
    {
        _highestLevelUserWon = null;
        _dao.RemoveAll();
    }
}
