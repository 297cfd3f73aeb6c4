namespace Lumo.Game.Gameplay;

/// <summary>Lessons that a win makes due outside of the level. Whoever looks first uses them up.</summary>
public static class TutorialManager
{
    private static readonly WorldValue<bool> _booster = new(), _prelevel = new();

    /// <summary>The map has a new booster to show.</summary>
    public static bool ShouldDisplayBoosterTutorial
    {
        get => _booster.Value;
        set => _booster.Value = value;
    }

    /// <summary>The player can take boosters into levels from now on.</summary>
    public static bool ShouldDisplayPrelevelTutorial
    {
        get => _prelevel.Value;
        set => _prelevel.Value = value;
    }
}
