namespace Lumo.Game.Gameplay;

/// <summary>
/// What a level asks of the game around it: the player, who pays for it and owns the special items, and the dialogs.
/// So a level can also be played without a player, by tools and tests: what they don't answer is answered here.
/// </summary>
public interface ILevelHost
{
    // ---- the player

    /// <summary>The scene of the levels has come up.</summary>
    void SceneOpens() { }

    /// <summary>A level is about to be built: the try costs a life.</summary>
    void LevelStarts(int levelNo) { }

    /// <summary>It could not be built. All that the try has cost comes back, and the player leaves the scene.</summary>
    void LevelFailed(int levelNo, Exception why) => World.Current.Report(why);

    /// <summary>All goals are met; the presentation of the win is still to come.</summary>
    void LevelWon(Level level) { }

    /// <summary>Moves on top of those in the level's file.</summary>
    int ExtraMoves(LevelRequest request) => 0;

    bool HasWonBefore(int levelNo) => false;

    /// <summary>Whether the level may begin with its tutorial. Champions and those who have won it before never see one.</summary>
    bool ShowsTutorials => false;

    /// <summary>Special items that come with each try for free.</summary>
    IReadOnlyList<ItemType> FreeItems => [];

    /// <summary>A chosen item has found its place on the board and is to be paid for.</summary>
    void PayForItem(ItemType type) { }

    /// <summary>The player has made five moves: the try counts.</summary>
    void LevelIsPlayed(Level level) { }

    /// <summary>Whether to tell the player that a tap skips what follows a win. Said often enough, it is known.</summary>
    bool TellsAboutSkipping() => false;

    // ---- boosters

    /// <summary>The level that the player has come to, for what opens on the way; the one being played unless the host knows better.</summary>
    int ReachedLevel(int levelNo) => levelNo;

    /// <summary>How many of a booster there are to use.</summary>
    int BoosterAmount(InventoryItemType booster) => 0;

    /// <summary>Takes one away. False when there is none.</summary>
    bool SpendBooster(InventoryItemType booster) => false;

    /// <summary>Offers a booster that has run out. The answer has to come when the offer is closed: whether there are new ones.</summary>
    void OfferBooster(InventoryItemType booster, Action<bool> closed) => closed(false);

    /// <summary>A target has been chosen for a booster.</summary>
    void BoosterUsed(InventoryItemType booster) { }

    /// <summary>Lets the player pick the colour that a cube is to have; None for a change of mind.</summary>
    void PickColor(Action<MatchType> picked) => picked(MatchType.None);

    // ---- the screen

    /// <summary>The player has closed the settings with the music on that was off, or the other way round.</summary>
    void MusicSwitched(bool isOn) { }

    void SoundSwitched(bool isOn) { }

    /// <summary>The player wants to leave the level.</summary>
    void AskToQuit(Level level) { }

    /// <summary>Shows what is to be collected. The level begins when that has closed.</summary>
    void ShowGoals(Level level, Action closed) => closed();

    /// <summary>
    /// Offers more moves. Then either <see cref="Level.ContinueLevelAfterDelay"/> or a dialog for the lost level has to follow.
    /// </summary>
    void OfferMoves(Level level) { }

    /// <summary>The level is lost, and more moves would not help.</summary>
    void ShowLoss(Level level) { }

    void ShowWin(Level level) { }
}
