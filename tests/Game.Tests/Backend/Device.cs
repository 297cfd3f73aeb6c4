namespace Lumo.Game.Tests.Backend;

/// <summary>A device with a cloud, and with reminders that are only written down.</summary>
internal sealed class Device : IHalyardNativeTools
{
    /// <summary>What the cloud answers; null for a cloud that never does.</summary>
    public string? Cloud { get; set; } = "";

    /// <summary>Each with its id and the seconds until it is told.</summary>
    public List<(int Id, int Delay)> Reminders { get; } = [];

    public bool ForceUpdateMessageWasDisplayingBefore => false;
    public void CreateLocalNotification(int id, int delay, string message, string title, bool useSound, bool useVibration) => Reminders.Add((id, delay));
    public void CancelNotifications() => Reminders.Clear();
    public void ShowForceUpdateMessage() { }
    public void CancelForceUpdateMessage() { }
    public bool CanShowNativeReviewPopup() => false;
    public bool ShowNativeReviewPopup() => false;
    public void StartTraceroute(string hostname) { }

    public void ReadDataFromCloud(string key, Answer<string> onRead)
    {
        if (Cloud is { } known) onRead.Give(known);
    }

    public void WriteDataToCloud(string key, string value) => Cloud = value;
    public void HideNativePopup() { }
    public void OpenAddress(string address) { }
}
