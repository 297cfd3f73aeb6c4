using Lumo.Game.Core.Net;
using Lumo.Game.Data;
using Lumo.Game.Loading;

namespace Lumo.Game.Backend;

/// <summary>Leads the player to those who can help: to a help desk where there is one, or else to a letter to them.</summary>
public static class SupportHelper
{
    private const string KeyLastLogFile = "LastLogFile", DefaultPlayerName = "Player";

    private static readonly WorldValue<ISupportSdk?> _supportSdk = new();
    private static readonly WorldValue<bool> _isEnabled = new(true);
    private static readonly WorldValue<int> _unread = new();
    private static readonly WorldValue<string> _pushToken = new("");

    /// <summary>The help desk that this device has. The backend can close it.</summary>
    public static ISupportSdk? SupportSdk
    {
        get => _isEnabled.Value ? _supportSdk.Value : null;
        set
        {
            _supportSdk.Value = value;
            Welcome();
        }
    }

    public static bool IsEnabledByBackend
    {
        set
        {
            if (_isEnabled.Value == value) return;
            if (!value) QuitSupportSdk();
            _isEnabled.Value = value;
            Welcome();
        }
    }

    /// <summary>Whether the player can ask for help at all.</summary>
    public static bool CanHelp => SupportSdk != null || BackendCaller.Exists;

    public static int SupportSdkUnreadMessageCount => _unread.Value;

    /// <summary>Opens what there is.</summary>
    public static void Show()
    {
        if (SupportSdk is not { } desk)
        {
            SupportDialog.Show();
            return;
        }
        if (UserIdHelper.Instance.UserId > 0 || !BackendCaller.IsThereConnection)
        {
            Open(desk);
            return;
        }
        // any question gives a new player the account that the help desk knows people by
        HalyardSceneManager.ShowLoading(LoadingType.Loading);
        BackendCaller.Instance.Send(new GetInfoCommand(() =>
        {
            HalyardSceneManager.HideLoading();
            Open(desk);
        }));
    }

    public static void RequestSupportSdkUnreadMessageCount() => SupportSdk?.RequestUnreadMessageCount(new(static count =>
        _unread.Value = count.ToNumber<int>()));

    /// <summary>The game ends, or the backend closes the help desk.</summary>
    public static void QuitSupportSdk()
    {
        _unread.Value = 0;
        SupportSdk?.Quit();
    }

    public static void RegisterPushTokenToSupportSdk(string token)
    {
        if (token.Length == 0) return;
        _pushToken.Value = token;
        SupportSdk?.RegisterPushToken(token);
    }

    /// <summary>Tells the packed log once; null when there is none, or it can't be read.</summary>
    public static void PackLog(Action<byte[]?> packed) =>
        LogManager.CompressAsync((success, path) => packed(success && path != null ? LogUploader.Read(path) : null));

    /// <summary>The help desk has the log. The next one gets another name.</summary>
    internal static void LogFileUploaded() => World.Current.Preferences.Delete(KeyLastLogFile);

    private static void Open(ISupportSdk desk)
    {
        Welcome();
        if (SupportSdkUnreadMessageCount < 1) desk.ShowFaqs(Facts());
        else desk.ShowConversation(Facts());
    }

    private static void Welcome()
    {
        if (SupportSdk is not { } desk) return;
        var user = UserIdHelper.Instance;
        World.Current.Guard(() =>
        {
            desk.Login(user.UserId.ToString(), user.NickName is { Length: > 0 } name ? name : DefaultPlayerName);
            if (_pushToken.Value.Length > 0) desk.RegisterPushToken(_pushToken.Value);
        }, desk);
    }

    private static Dictionary<string, object> Facts()
    {
        var (user, services, preferences) = (UserIdHelper.Instance, ServiceAddresses.Current, World.Current.Preferences);
        if (!preferences.Has(KeyLastLogFile)) preferences.Set(KeyLastLogFile, Guid.NewGuid().ToString());
        var id = user.UserId.ToString();
        var country = SimpleDbPropertyDao.Instance.FindValueByKey(GetAllLeaderboardsCommand.KeyCountry);
        return new()
        {
            ["User"] = $"{id} - {services.SupportConsole}/admin/users/{id}",
            ["Team"] = user.TeamId == 0 ? "N/A" : $"{user.TeamName} - {services.SupportConsole}/admin/teams/{user.TeamId}",
            ["Level"] = LevelHelper.Instance.NextLevel,
            ["Location"] = string.IsNullOrEmpty(country) ? "Local" : country,
            ["Coins"] = InventoryHelper.Instance.CachedCoin,
            ["Paying User"] = user.IsPaidUser,
            ["Log File"] = $"{services.SupportConsole}/logger/index.php?userId={id}&filename={preferences.GetText(KeyLastLogFile)}",
        };
    }
}
