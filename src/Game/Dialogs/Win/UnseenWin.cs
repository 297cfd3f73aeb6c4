using Lumo.Game.Gameplay;

namespace Lumo.Game.Dialogs;

/// <summary>Books a win for a player who ends the game while the friends still cheer.</summary>
internal sealed class UnseenWin(Level level) : Component, IQuitting
{
    public void Quitting()
    {
        if (level.Cancelled) return;
        var score = ScoreManager.Score + level.MovesLeft * Level.SkipRocketScore;
        WonLevel.Book(level, score, WonLevel.CountStars(level, score));
    }
}
