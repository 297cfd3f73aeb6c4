namespace Lumo.Game.Data;

/// <summary>What the backend has switched on or off for this player. Each answer to a ping says it anew.</summary>
public static class ServerSwitches
{
    private const string KeyReminders = "NotificationsFlag";

    private static readonly WorldValue<bool> _singleConnectionEndpoint = new();

    /// <summary>The device may remind the player of the game.</summary>
    public static bool HasReminders
    {
        get => World.Current.Preferences.GetInt(KeyReminders, 1) != 0;
        set => World.Current.Preferences.Set(KeyReminders, value ? 1 : 0);
    }

    /// <summary>All players of teams come through one door.</summary>
    public static ref bool SingleConnectionEndpoint => ref _singleConnectionEndpoint.Value;
}
