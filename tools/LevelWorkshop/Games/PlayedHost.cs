using Lumo.Game.Gameplay;

namespace Lumo.LevelWorkshop.Games;

/// <summary>Stands in for the player and the dialogs, and remembers what the level has asked last.</summary>
internal sealed class PlayedHost(ulong seed) : ILevelHost
{
    public GameState State { get; set; }

    /// <summary>The win sequence has run.</summary>
    public bool HasEnded { get; private set; }

    /// <summary>Why the level could not be built.</summary>
    public Exception? Failure { get; private set; }

    /// <summary>Every try at the level goes the same way.</summary>
    public void LevelStarts(int levelNo)
    {
        (State, HasEnded) = (GameState.Playing, false);
        Chance.Play.Begin(seed);
    }

    /// <summary>Boosters never run out, and all of them can be used.</summary>
    public int BoosterAmount(InventoryItemType booster) => 1;

    public bool SpendBooster(InventoryItemType booster) => true;

    public void LevelFailed(int levelNo, Exception why) => Failure = why;

    public void OfferMoves(Level level) => State = GameState.Offer;

    public void ShowLoss(Level level) => State = GameState.Lost;

    public void LevelWon(Level level) => State = GameState.Won;

    public void ShowWin(Level level) => HasEnded = true;
}
