using Lumo.Game.Core.Figures;
using Lumo.Game.Data;

namespace Lumo.Game.Friends;

/// <summary>The login has not worked. The player may try again, or go back to what was there before.</summary>
public sealed class FacebookNotConnectedDialog : DefaultDialog
{
    /// <param name="afterLogin">What the map tells when it works this time.</param>
    /// <param name="resultFeedBack">Told once whether it has.</param>
    public static void Show(FacebookDialogRequest afterLogin, Action<bool>? resultFeedBack) =>
        DialogManager.Instance.ShowDialog(new Template("FacebookNotConnectedDialog", () =>
        {
            var dialog = new FacebookNotConnectedDialog { OffsetY = -0.8f };
            return Kit.Message(dialog, Term.OhNo, HodgeLook.BuildAwake(), Term.FriendsNotConnected,
                (Term.TryAgain, ButtonLook.Mint, () => dialog.CloseAndThen(() => LoginUtils.StartLogin("fail", afterLogin, resultFeedBack))));
        }));
}

/// <summary>Asks whether the player really wants to log out.</summary>
public sealed class FacebookLogoutConfirmation : DefaultDialog
{
    public static void Show() => DialogManager.Instance.ShowDialog(new Template("FacebookLogoutConfirmation", Build));

    private static SceneObject Build()
    {
        var dialog = new FacebookLogoutConfirmation { OffsetY = -0.8f };
        return Kit.Message(dialog, Term.FriendsLogoutTitle, HodgeLook.BuildAsleep(), Term.FriendsLogoutMessage,
            (Term.FriendsLogout, ButtonLook.Red, () => dialog.CloseAndThen(LoginUtils.StartLogout)), (Term.Cancel, ButtonLook.Mint, dialog.Close));
    }
}

/// <summary>Welcomes the player among the friends. An account that is new there has got coins for it, which fly to their counter.</summary>
public sealed class FacebookConnectedDialog : DefaultDialog
{
    public static void Show() => DialogManager.Instance.ShowDialog(new Template("FacebookConnectedDialog", Build));

    private static SceneObject Build()
    {
        const int coinsToSee = 10;
        var dialog = new FacebookConnectedDialog { OffsetY = -0.8f };
        if (ConnectToFacebookCommand.IsNewFBLogin)
            dialog.OnDialogClosedAction = static () => Neighbours.Map.FlyCoins(ConnectToFacebookCommand.FacebookConnectReward, coinsToSee);
        return Kit.Message(dialog, Term.FriendsConnectedTitle, MirelleLook.BuildOnEdge(),
            ConnectToFacebookCommand.IsNewFBLogin ? Term.FriendsConnectedGift : Term.FriendsConnected, (Term.OK, ButtonLook.Mint, dialog.Close));
    }
}
