namespace Lumo.Game.Core;

/// <summary>What the game asks of the device, beyond what the engine offers.</summary>
public interface IHalyardNativeTools
{
    /// <summary>True while the player has to update before the game goes on.</summary>
    bool ForceUpdateMessageWasDisplayingBefore { get; }

    void CreateLocalNotification(int id, int delay, string message, string title, bool useSound, bool useVibration);
    void CancelNotifications();

    /// <summary>Locks the game behind a notice that a newer version is needed.</summary>
    void ShowForceUpdateMessage();

    void CancelForceUpdateMessage();

    /// <summary>Whether the shop's own question for a rating can take the place of the game's.</summary>
    bool CanShowNativeReviewPopup();

    /// <summary>True when it was shown.</summary>
    bool ShowNativeReviewPopup();

    void StartTraceroute(string hostname);

    /// <summary>Tells the value that was stored in the cloud, or an empty one.</summary>
    void ReadDataFromCloud(string key, Answer<string> onRead);

    void WriteDataToCloud(string key, string value);
    void HideNativePopup();

    /// <summary>Pixels of a screen that the game can set; null where it has a window.</summary>
    (int Width, int Height)? ScreenSize => null;

    void SetScreenSize(int width, int height) { }

    /// <summary>Opens a page in the player's browser.</summary>
    void OpenAddress(string address);
}

/// <summary>The tools of the device that the game runs on.</summary>
public static class HalyardNativeTools
{
    private static readonly WorldValue<IHalyardNativeTools> _instance = new(static () => new DesktopNativeTools());

    public static ref IHalyardNativeTools Instance => ref _instance.Value;
}
