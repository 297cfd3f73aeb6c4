namespace Lumo.Game.Gameplay;

/// <summary>How a level ends.</summary>
public sealed partial class Level
{
    public bool LevelWon { get; private set; }

    /// <summary>Out of moves or stuck, until the player goes on.</summary>
    public bool Lost { get; private set; }

    private void WinLevel()
    {
        LevelWon = true;
        JellyItemManager.Disable();
    }
}
