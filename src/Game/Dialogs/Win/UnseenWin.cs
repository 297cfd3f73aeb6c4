using System.Globalization;
using Lumo.Game.Data;
using Lumo.Game.Gameplay;

namespace Lumo.Game.Dialogs;

/// <summary>
/// A win that is not booked yet, because the friends still cheer. It lies in the player's data, so that it counts however
/// the game ends meanwhile.
/// </summary>
internal sealed class UnseenWin(Level level) : Component, IQuitting
{
    private const string Key = "UnseenWin";

    private static SimpleDbPropertyDao Store => SimpleDbPropertyDao.Instance;

    /// <summary>Books the win of a game that has broken off.</summary>
    public static void BookLast()
    {
        if (Store.FindValueByKey(Key)?.Split(':').Select(static part => int.TryParse(part, CultureInfo.InvariantCulture, out var number) ? number : 0).ToArray()
            is not [> 0 and var levelNo, var score, var stars]) return;
        Forget();
        Neighbours.Events.RestoreCrownStage();
        LevelBuilder.LastLevel.IsClLevel = ChampionsLeagueHelper.Instance.IsInChampionsLeague;
        WonLevel.Book(levelNo, score, stars);
        // the map has nothing to celebrate so much later
        ChestHelper.Instance.StarCollectCount = 0;
        LevelBuilder.LastLevel.Reset();
    }

    public void Quitting()
    {
        if (!level.Cancelled) BookLast();
    }

    protected override void OnWake()
    {
        var score = ScoreManager.Score + level.MovesLeft * Level.SkipRocketScore;
        Store.UpdateOrCreateValueByKey(Key, string.Create(CultureInfo.InvariantCulture, $"{level.LevelNo}:{score}:{WonLevel.CountStars(level, score)}"));
    }

    /// <summary>The dialog books it now, or the player has left the level.</summary>
    protected override void OnDestroyed() => Forget();

    private static void Forget() => Store.RemoveKey(Key);
}
