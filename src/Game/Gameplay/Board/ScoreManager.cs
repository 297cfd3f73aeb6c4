namespace Lumo.Game.Gameplay;

/// <summary>The points of the level being played, for those who don't know the level.</summary>
public static class ScoreManager
{
    /// <summary>-1 when no level is being played.</summary>
    public static int Score => LevelBuilder.ActiveLevel?.Score ?? -1;
}
