using Lumo.Game.Data;
using Lumo.Game.Gameplay;

namespace Lumo.Game.Tries;

/// <summary>
/// Counts the tries at a level. Some players, chosen to see how it works out, get more moves after a number of tries, and
/// again after each further interval.
/// </summary>
public static class TryCount
{
    private const int MovesForTries = 5;

    private static string Key => UserIdHelper.Instance.KeyOf("LevelTryCount");

    public static bool IsInLevelMoveAB() => AbDataHelper.Instance.ReadValue(AbDataHelper.KeyLevelMove) != null;

    /// <summary>One more try at the current level; another level begins anew.</summary>
    public static void Increase()
    {
        if (!IsInLevelMoveAB()) return;
        SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey(
            Key, $"{LevelBuilder.CurrentLevelNo},{TriesOfCurrentLevel() + 1}");
    }

    public static void Reset() => SimpleDbPropertyDao.Instance.RemoveKey(Key);

    /// <summary>The moves that the current level gets on top.</summary>
    public static int ExtraMoves()
    {
        var (start, interval) = ReadPair(AbDataHelper.Instance.ReadValue(AbDataHelper.KeyLevelMove));
        var tries = TriesOfCurrentLevel();
        return interval < 1 || tries < start ? 0 : (tries - start) / interval * MovesForTries + MovesForTries;
    }

    private static int TriesOfCurrentLevel() =>
        ReadPair(SimpleDbPropertyDao.Instance.FindValueByKey(Key)) is var (level, tries) && level == LevelBuilder.CurrentLevelNo ? tries : 0;

    private static (int, int) ReadPair(string? text) =>
        text?.Split(',') is [var first, var second] ? (first.ToNumber<int>(), second.ToNumber<int>()) : (0, 0);
}
