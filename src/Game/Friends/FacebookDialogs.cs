using Lumo.Game.Backend.Client;
using Lumo.Game.Core.Figures;
using Lumo.Game.Scenes;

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
            return Kit.DialogWithFigure(dialog, Term.OhNo, new(Kit.PanelWidth, 5.6f), HodgeLook.BuildAwake(),
                Kit.Paragraph(Term.FriendsNotConnected, new(0, -0.02f), Inks.Dark, 4, new(5.6f, 1.2f)),
                PushButton.Build(Term.TryAgain, ButtonLook.Mint, new(0, -1.55f), 4, () =>
                {
                    dialog.OnDialogClosedAction = () => LoginUtils.StartLogin("fail", afterLogin, resultFeedBack);
                    dialog.Close();
                }));
        }));
}

/// <summary>Asks whether the player really wants to log out.</summary>
public sealed class FacebookLogoutConfirmation : DefaultDialog
{
    private static readonly Template Template = new("FacebookLogoutConfirmation", Build);

    public static void Show() => DialogManager.Instance.ShowDialog(Template);

    private static SceneObject Build()
    {
        var dialog = new FacebookLogoutConfirmation { OffsetY = -0.8f };
        return Kit.DialogWithFigure(dialog, Term.FriendsLogoutTitle, new(Kit.PanelWidth, 5.6f), HodgeLook.BuildAsleep(),
            Kit.Paragraph(Term.FriendsLogoutMessage, new(0, -0.02f), Inks.Dark, 4, new(5.6f, 1.2f)),
            PushButton.Build(Term.FriendsLogout, ButtonLook.Red, new(-1.44f, -1.52f), 2.6f, () =>
            {
                dialog.OnDialogClosedAction = LoginUtils.StartLogout;
                dialog.Close();
            }),
            PushButton.Build(Term.Cancel, ButtonLook.Mint, new(1.44f, -1.52f), 2.6f, dialog.Close));
    }
}

/// <summary>Welcomes the player among the friends. An account that is new there has got coins for it, which fly to their counter.</summary>
public sealed class FacebookConnectedDialog : DefaultDialog
{
    private static readonly Template Template = new("FacebookConnectedDialog", Build);

    public static void Show() => DialogManager.Instance.ShowDialog(Template);

    private static SceneObject Build()
    {
        const int coinsToSee = 10;
        var dialog = new FacebookConnectedDialog { OffsetY = -0.8f };
        if (ConnectToFacebookCommand.IsNewFBLogin)
            dialog.OnDialogClosedAction = static () => MapUIAnimationController.FlyFromDialog(ConnectToFacebookCommand.FacebookConnectReward, coinsToSee);
        var mirelle = new SceneObject("Mirelle", at: new(0, -0.35f), scale: 0.8f) { MirelleLook.BuildDancing() };
        return Kit.DialogWithFigure(dialog, Term.FriendsConnectedTitle, new(Kit.PanelWidth, 5.6f), mirelle,
            Kit.Paragraph(ConnectToFacebookCommand.IsNewFBLogin ? Term.FriendsConnectedGift : Term.FriendsConnected, new(0, -0.02f), Inks.Dark, 4, new(5.6f, 1.2f)),
            PushButton.Build(Term.OK, ButtonLook.Mint, new(0, -1.55f), 3.6f, dialog.Close));
    }
}
