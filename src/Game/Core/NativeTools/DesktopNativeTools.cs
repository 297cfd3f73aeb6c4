using System.ComponentModel;
using System.Diagnostics;
using Lumo.Game.Core.Net;

namespace Lumo.Game.Core;

/// <summary>A computer has no notifications that outlive the game, no shop and no cloud: requests for them are noted in the log, and answers say so.</summary>
public class DesktopNativeTools : IHalyardNativeTools
{
    private const float CloudSeconds = 0.5f;

    private Layer? _currentBackgroundLayer;
    private SceneObject? _updateNotice;

    public bool ForceUpdateMessageWasDisplayingBefore { get; private set; }

    public virtual void CreateLocalNotification(int id, int delay, string message, string title, bool useSound, bool useVibration) =>
        Note("Create local notification with title: {0} with delay of {1} secs.", title, delay);

    public void CancelNotifications() => Note("Cancel all notifications.");

    public void ShowForceUpdateMessage()
    {
        ForceUpdateMessageWasDisplayingBefore = true;
        DialogManager.Instance.WaitDialogLibraryAndTakeAction(() =>
        {
            // the server can have changed its mind before there was a scene to show it in
            if (!ForceUpdateMessageWasDisplayingBefore) return;
            var library = DialogLibrary.Instance!;
            _currentBackgroundLayer ??= library.DialogBackground.Layer;
            LockScreen(true);
            library.DialogBackground.Layer = Layers.LoadingScreen;
            library.ShowDialogBackgroundFast();
            HideNativePopup();
            _updateNotice = UpdateNotice.Build(ServiceAddresses.Current.Store, library.DialogBackground.Order + 1).Enter();
        });
    }

    public void CancelForceUpdateMessage()
    {
        if (!ForceUpdateMessageWasDisplayingBefore) return;
        ForceUpdateMessageWasDisplayingBefore = false;
        HideNativePopup();
        LockScreen(false);
        if (DialogLibrary.Instance is { } library)
        {
            library.HideDialogBackground();
            library.DialogBackground.Layer = _currentBackgroundLayer ?? Layers.UI;
        }
        _currentBackgroundLayer = null;
    }

    public bool CanShowNativeReviewPopup() => ShowNativeReviewPopup();

    public bool ShowNativeReviewPopup()
    {
        Note("Native request review popup is not supported.");
        return false;
    }

    public void StartTraceroute(string hostname) => Note("Traceroute is not supported.");

    public void WriteDataToCloud(string key, string value) => Note("Write to cloud.");

    public void ReadDataFromCloud(string key, Answer<string> onRead)
    {
        Note("Cloud read triggered.");
        Routine.InWorld(Say());

        IEnumerator<Wait> Say()
        {
            yield return Wait.Seconds(CloudSeconds);
            onRead.Give("");
        }
    }

    /// <summary>The notice comes back with the player, see <see cref="ForceUpdateMessageWasDisplayingBefore"/>.</summary>
    public void HideNativePopup()
    {
        if (_updateNotice != null) _updateNotice.Destroy();
        _updateNotice = null;
    }

    public void OpenAddress(string address)
    {
        // anything but a page could start a program
        if (!Uri.TryCreate(address, UriKind.Absolute, out var page) || page.Scheme is not ("https" or "http")) return;
        try
        {
            using var browser = Process.Start(new ProcessStartInfo(page.AbsoluteUri) { UseShellExecute = true });
        }
        catch (Exception e) when (e is Win32Exception or PlatformNotSupportedException)
        {
            World.Current.Report(e);
        }
    }

    private static void LockScreen(bool locked)
    {
        if (SpriteButtonListener.Instance is { } listener) listener.ScreenLockedByNative = locked;
    }

    private static void Note(string text, params ReadOnlySpan<object?> values) => LogManager.Debug(LogTags.NativeToolsSupport, "Editor: " + text, values);
}
