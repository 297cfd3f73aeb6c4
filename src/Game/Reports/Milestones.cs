using Lumo.Game.Data;

namespace Lumo.Game.Reports;

/// <summary>Points on a player's way that tell whether the game is liked.</summary>
public static class Milestones
{
    /// <summary>Tells of the first win of some levels, once for each player.</summary>
    public static void LevelWon(int levelNo)
    {
        if (levelNo is not (1 or 5 or 15 or 30 or 45) || EventSender.Listener is not { } listener) return;
        var key = "LevelCompleted_" + Report.Text(levelNo);
        if (OnceDataHelper.Instance.IsCompleted(key)) return;
        listener.Hear(Reached($"LEVEL_{Report.Text(levelNo)}_END"));
        OnceDataHelper.Instance.CompleteKey(key);
    }

    private static Report Reached(string name) => new("Milestone", null, null, Report.Player, name, null, null);
}
