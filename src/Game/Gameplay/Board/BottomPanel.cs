namespace Lumo.Game.Gameplay;

/// <summary>
/// What lies below the board: the boosters and the settings. While one of them is in use the other rests, and both do when
/// the level is about to end. The level's back key comes here.
/// </summary>
public sealed class BottomPanel : Component, IInputRule
{
    private Level? _level;

    public required BoosterManager Boosters { get; init; }
    public required SettingsPanel Settings { get; init; }

    protected override void OnWake()
    {
        InputRules.Join(this);
        Settings.Toggled += isOpen =>
        {
            if (isOpen) Boosters.DisableButtons(useDisabledColorOfButton: false);
            else Boosters.EnableButtons();
        };
        Boosters.Toggled += isReady =>
        {
            if (isReady) Settings.DisableSettings();
            else Settings.EnableSettings();
        };
    }

    protected override void OnDestroyed() => InputRules.Leave(this);

    /// <summary>Takes over a level that begins.</summary>
    public void SceneReloadedSetups(Level level)
    {
        _level = level;
        Settings.SceneReloadedSetups(level);
        Enable();
        Boosters.SceneReloadedSetups(level);
    }

    /// <summary>The level is about to end.</summary>
    public void Disable()
    {
        Settings.DisableSettings();
        Boosters.DisableButtons(useDisabledColorOfButton: false);
    }

    public void Enable()
    {
        Settings.EnableSettings();
        Boosters.EnableButtons();
    }

    // ---- the back key

    /// <summary>What follows a win is not to be left by accident.</summary>
    public bool BlocksBackKey => _level?.IsGoalsCompleted() == true;

    /// <summary>It closes the settings, or else puts a booster away. A level that is about to end doesn't let it through.</summary>
    public bool TakesBackKey()
    {
        if (_level is not { MovesLeft: > 0, LevelWon: false }) return _level != null;
        if (!Settings.Showing) return Boosters.PutAway();
        Settings.SettingsClicked();
        return true;
    }
}
