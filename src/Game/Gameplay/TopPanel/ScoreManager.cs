namespace Lumo.Game.Gameplay;

/// <summary>The points of the level being played.</summary>
public sealed class ScoreManager : Component
{
    private static readonly WorldValue<ScoreManager?> _instance = new();

    private Level? _level;

    private static ScoreManager? Instance => _instance.Value.OrNull();

    /// <summary>-1 when no level is being played.</summary>
    public static int Score => Instance?.CurrentScore ?? -1;

    public int CurrentScore { get; private set; }

    protected override void OnWake() => _instance.Value = this;

    public void SceneReloadedSetups(Level level)
    {
        _level = level;
        CurrentScore = 0;
        level.CurrentTopPanel.UpdateScoreBar(0);
    }

    /// <summary>Adds points; none any more once the player has left the level.</summary>
    public static void RaiseScore(int score)
    {
        if (Instance?._level is { Cancelled: false }) RaiseSudden(score);
    }

    /// <summary>Adds points in any case.</summary>
    public static void RaiseSudden(int score)
    {
        if (score == 0 || Instance is not { } manager) return;
        manager.CurrentScore += score;
        manager._level?.CurrentTopPanel.UpdateScoreBar(manager.CurrentScore);
    }
}
