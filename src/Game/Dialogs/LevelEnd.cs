using Lumo.Game.Core.Texts;
using Lumo.Game.Data;
using Lumo.Game.Gameplay;

namespace Lumo.Game.Dialogs;

/// <summary>What the dialogs after a level say about it.</summary>
internal static class LevelEnd
{
    /// <summary>Levels have numbers, and so have the stages of the league.</summary>
    public static string TitleOf(Level level) => LevelBuilder.LastLevel.IsClLevel
        ? ChampionsLeagueHelper.Instance.StageString
        : Localization.Get(Term.Level, level.LevelNo);

    public static int CountStars(Level level, int score) => Array.FindLastIndex(level.Stars, limit => score >= limit) + 1;

    /// <param name="level">The level.</param>
    /// <param name="result">The stars, 0 for a loss, -1 for a player who gave up.</param>
    /// <param name="levelMax">The level that the player has come to.</param>
    public static LevelEndData Report(Level level, int result, int levelMax)
    {
        var isClLevel = LevelBuilder.LastLevel.IsClLevel;
        return new LevelEndData(
            Level: isClLevel ? -level.LevelNo : level.LevelNo,
            Name: level.Name,
            LevelMax: levelMax,
            Offers: level.EgoDialogIndex,
            Result: result,
            Score: ScoreManager.Score,
            MovesGiven: level.LevelMoves + level.CurrentLevelBuilder.Host.ExtraMoves(level.LevelNo),
            // what is left after a win is played out by itself
            MovesMade: level.LevelWon ? level.MaximumMovesAllowed - level.MovesLeftBeforeWin : level.MovesUserPerformed,
            Seconds: level.StartTime == 0 ? 0 : (int)(Time.Running - level.StartTime));
    }
}
