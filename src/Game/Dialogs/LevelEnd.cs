using Lumo.Game.Data;
using Lumo.Game.Gameplay;
using Lumo.Game.Reports;

namespace Lumo.Game.Dialogs;

/// <summary>What the dialogs after a level say about it.</summary>
internal static class LevelEnd
{
    /// <summary>Levels have numbers, and so have the stages of the league.</summary>
    public static string TitleOf(Level level) => level.Request is { IsStage: true, Stage: var stage }
        ? ChampionsLeagueHelper.GetStageStringWithLevel(stage)
        : Localization.Get(Term.Level, level.LevelNo);

    /// <summary>Notes how the level went. The answer tells of it, when the player leaves the level.</summary>
    /// <param name="level">The level.</param>
    /// <param name="result">The stars, 0 for a loss, -1 for a player who gave up.</param>
    /// <param name="levelMax">The level that the player has come to.</param>
    public static Action Report(Level level, int result, int levelMax)
    {
        if (EventSender.Listener is not { } listener) return static () => { };
        var report = LevelReports.End(level, result, levelMax);
        return () =>
        {
            listener.Hear(report);
            Milestones.LevelEnded(level.LevelNo);
        };
    }
}
