using Lumo.Game.Backend;
using Lumo.Game.Data;
using Lumo.Game.Loading;
using Lumo.Game.Reports;

namespace Lumo.Game.Friends;

/// <summary>What the map tells after the player has logged in or out.</summary>
public enum FacebookDialogRequest
{
    None,
    LoginInOk,
    LogOutOk,
    LogoutFailed,

    /// <summary>The same as after a login, at once and over whatever the player was doing.</summary>
    NoSceneLoad = 5,
}

/// <summary>The player's way into the network of friends and out of it. Both end, whatever the network does.</summary>
public static class LoginUtils
{
    /// <summary>Seconds for somebody who has to find a password.</summary>
    private const float LoginPatience = 180;

    private const float LogoutPatience = 20;
    private const string DefaultReferrer = "popup", AfterFailure = "fail";

    private static readonly WorldValue<FacebookDialogRequest> _latestEvent = new();
    private static readonly WorldValue<bool> _loginInprogress = new();
    private static readonly WorldValue<string> _fbConnectReferrer = new(DefaultReferrer);

    public static ref FacebookDialogRequest LatestEvent => ref _latestEvent.Value;

    /// <summary>The player is where the network asks who he is, and comes back from there.</summary>
    public static bool LoginInprogress => _loginInprogress.Value;

    /// <summary>The level that reports of a change of account compare with.</summary>
    private static int MaxLevelBefore => ChampionsLeagueHelper.Instance is { IsInChampionsLeague: true } league ? -league.Level : Report.NextLevel;

    /// <param name="referrer">Where the player has chosen to; "fail" for one who tries again.</param>
    /// <param name="afterLogin">What the map tells then.</param>
    /// <param name="resultFeedBack">Told once whether the player is logged in. A map that opens anew comes after that.</param>
    public static void StartLogin(string referrer, FacebookDialogRequest afterLogin, Action<bool>? resultFeedBack = null)
    {
        if (referrer != AfterFailure) _fbConnectReferrer.Value = referrer.Length > 0 ? referrer : DefaultReferrer;
        if (!CanReachBackend())
        {
            resultFeedBack?.Invoke(false);
            return;
        }
        var (user, level) = (Report.Player, MaxLevelBefore);
        _loginInprogress.Value = true;
        HalyardSceneManager.ShowLoading(LoadingType.FacebookLoading);
        FirstAnswer.Of<string?>(Neighbours.Friends.Login, silence: null, LoginPatience, token =>
        {
            if (token == null) End(success: false, replaced: false);
            // What was won without a network is told first: another account may take the place of this one. A backend that
            // refuses it, because another device has played on, would refuse the login in the same request.
            else BackendCaller.Instance.Send(new SyncLevelCommand(), new SyncInventoryCommand(() => Connect(token)));
        });

        void Connect(string token) => BackendCaller.Instance.Send(new ConnectToFacebookCommand(token, End));

        void End(bool success, bool replaced)
        {
            _loginInprogress.Value = false;
            // another account has no progress yet that the player could go on with
            if (!replaced) HalyardSceneManager.HideLoading();
            if (success) EventSender.Listener?.Hear(PlayerReports.FacebookConnect(level, user, _fbConnectReferrer.Value));
            resultFeedBack?.Invoke(success);
            if (!success) FacebookNotConnectedDialog.Show(afterLogin, resultFeedBack);
            else if (replaced) ShowWhenSynced(FacebookDialogRequest.LoginInOk);
            else if (afterLogin == FacebookDialogRequest.NoSceneLoad) FacebookConnectedDialog.Show();
            else ShowOnMap(afterLogin);
        }
    }

    /// <summary>First the backend hears of all that the player has won.</summary>
    public static void StartLogout()
    {
        if (!CanReachBackend()) return;
        HalyardSceneManager.ShowLoading(LoadingType.FacebookLoading);
        BackendCaller.Instance.Send(new SyncFullCommand(ContinueFacebookLogout) { RefreshesMap = false });
    }

    private static bool CanReachBackend()
    {
        if (Neighbours.Backend.IsThereConnection) return true;
        NoConnectionDialog.Show();
        return false;
    }

    /// <param name="isTold">The backend knows all that the player has won. Otherwise it would be lost with a change of account.</param>
    private static void ContinueFacebookLogout(bool isTold)
    {
        if (!isTold) FacebookLogoutEnded(false);
        else FirstAnswer.Of<bool>(Neighbours.Friends.Logout, silence: false, LogoutPatience, FacebookLogoutEnded);
    }

    private static void FacebookLogoutEnded(bool result)
    {
        if (!result)
        {
            ShowOnMap(FacebookDialogRequest.LogoutFailed);
            return;
        }
        FacebookImageCache.ClearCache();
        // a picture that another program holds open must not hold up the player
        World.Current.Guard(FacebookImageUtils.ClearFacebookImages);
        var (user, level, friend) = (Report.Player, MaxLevelBefore, UserIdHelper.Instance.FacebookId ?? "");
        var replaced = LeaveAccount();
        EventSender.Listener?.Hear(PlayerReports.FacebookDisconnect(level, friend, user));
        if (replaced) ShowWhenSynced(FacebookDialogRequest.LogOutOk);
        else ShowOnMap(FacebookDialogRequest.LogOutOk);
    }

    /// <summary>Goes back to the account that was there before the login; without one the player keeps this one, which nobody links to friends any more.</summary>
    private static bool LeaveAccount()
    {
        var player = UserIdHelper.Instance;
        var (userId, token) = player.OldUserId > 0 ? (player.OldUserId, player.OldUserToken) : (player.UserId, player.Token);
        if (player.OldUserId > 0) CloudService.Instance?.SwitchCloudUsers();
        (player.OldUserId, player.OldUserToken) = (0, null);
        return FbConnectAndLinkServices.SwitchUser(userId, token);
    }

    /// <summary>The map of another account needs all that belongs to that.</summary>
    private static void ShowWhenSynced(FacebookDialogRequest news) => BackendCaller.Instance.Send(new SyncFullCommand(_ => ShowOnMap(news)) { RefreshesMap = false });

    private static void ShowOnMap(FacebookDialogRequest news)
    {
        LatestEvent = news;
        HalyardSceneManager.Load(Scenes.Map);
    }
}
