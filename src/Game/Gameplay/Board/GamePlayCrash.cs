using Lumo.Game.Data;

namespace Lumo.Game.Gameplay;

/// <summary>
/// Remembers that a level is being played. A try that the player could not end, because the program broke off or the
/// level could not be built, gives back what it has cost.
/// </summary>
public static class GamePlayCrash
{
    private const string Key = "GamePlayCrash";

    /// <summary>A level is being played, or was when the program broke off.</summary>
    public static bool IsSet => World.Current.Preferences.GetInt(Key) == 1;

    public static void SetGamePlayCrash()
    {
        World.Current.Preferences.Set(Key, 1);
        World.Current.Preferences.Save();
    }

    public static void ResetGamePlayCrash()
    {
        World.Current.Preferences.Delete(Key);
        World.Current.Preferences.Save();
    }

    /// <summary>Gives the life and the crowns back if a level was left like that.</summary>
    public static void RestoreGamePlayCrash()
    {
        if (!IsSet) return;
        LifeStatusHelper.Instance.IncreaseLife(syncNow: true);
        Neighbours.Events.RestoreCrownStage();
        ResetGamePlayCrash();
    }
}
