using Lumo.Game.Data;
using Lumo.Game.Reports;

namespace Lumo.Game.Backend;

/// <summary>
/// Keeps the player's accounts in the cloud of the device, so that a new installation finds them again: the one that was made
/// here first, and the one that is linked to friends. A new player's first login waits for it, but never long.
/// </summary>
public sealed class CloudService
{
    private const string CloudUserKey = "CloudUser", Linked = "fb";
    private const float Patience = 5;

    private static readonly WorldValue<CloudService?> _instance = new();

    private CloudUser _guestUser = CloudUser.Nobody, _fbUser = CloudUser.Nobody;
    private bool _isFbActive;

    private CloudService() => IsCloudServiceReady = Player.UserId > 0;

    /// <summary>Null for a game that has never asked the cloud.</summary>
    public static CloudService? Instance => _instance.Value;

    /// <summary>False while a new player's account may still come from the cloud.</summary>
    public static bool IsReady => Instance is not { IsCloudServiceReady: false };

    public bool IsCloudServiceReady { get; private set; }

    /// <summary>Whom the player was last, here or elsewhere.</summary>
    public CloudUser ActiveCloudUser => _isFbActive ? _fbUser : _guestUser;

    private static UserIdHelper Player => UserIdHelper.Instance;

    private static IHalyardNativeTools Device => HalyardNativeTools.Instance;

    /// <summary>Begins to ask.</summary>
    public static void Start()
    {
        var service = _instance.Value = new CloudService();
        if (!service.IsCloudServiceReady)
            FirstAnswer.Of<string>(static answer => Device.ReadDataFromCloud(CloudUserKey, answer), silence: "", Patience, service.OnCloudDataReceived);
        else if (EventSender.Listener != null) Device.ReadDataFromCloud(CloudUserKey, new(SendCloudBackupEvent));
    }

    public static void ClearCloudData() => Device.WriteDataToCloud(CloudUserKey, "");

    /// <summary>The player has gone back to the other account.</summary>
    public void SwitchCloudUsers() => _isFbActive = !_isFbActive;

    /// <summary>The player has another account now.</summary>
    public void UpdateCloudData()
    {
        if (PrepareCloudData() is { } record) Device.WriteDataToCloud(CloudUserKey, record);
    }

    private static void SendCloudBackupEvent(string record)
    {
        if (record.Length > 0) EventSender.Listener?.Hear(PlayerReports.CloudBackup());
    }

    /// <summary>Who still has no account gets one now.</summary>
    private void OnCloudDataReceived(string record)
    {
        ParseCloudData(record);
        IsCloudServiceReady = true;
        if (Player.UserId <= 0) BackendCaller.Instance.Send(new PingCommand());
    }

    private void ParseCloudData(string record)
    {
        if (record.Length == 0) return;
        if (record.Split(':') is not [var mode, var guestId, var guestToken, var linkedId, var linkedToken, var facebookId, ..])
        {
            LogManager.Warning(LogTags.NativeToolsSupport, "What the cloud has kept can't be read.");
            return;
        }
        _isFbActive = mode == Linked;
        _guestUser = new CloudUser(guestId.ToNumber<long>(), guestToken, "");
        _fbUser = new CloudUser(linkedId.ToNumber<long>(), linkedToken, facebookId);
        // the way back, when the link ends
        if (_isFbActive && _guestUser.IsValid) (Player.OldUserId, Player.OldUserToken) = (_guestUser.UserId, _guestUser.UserToken);
    }

    /// <summary>Null when there is nothing to tell.</summary>
    private string? PrepareCloudData()
    {
        if (Player.UserId <= 0) return null;
        var current = new CloudUser(Player.UserId, Player.Token ?? "", Player.FacebookId ?? "");
        if (Player.OldUserId > 0 || current.IsFacebook)
        {
            var guest = Player.OldUserId > 0 ? new CloudUser(Player.OldUserId, Player.OldUserToken ?? _guestUser.UserToken, "") : _guestUser;
            return Write(Linked, guest, current);
        }
        return _fbUser.UserId == current.UserId ? null : Write("", current, _fbUser);
    }

    private static string Write(string mode, CloudUser guest, CloudUser linked) =>
        $"{mode}:{guest.UserId}:{guest.UserToken}:{linked.UserId}:{linked.UserToken}:{linked.FacebookId}";
}
