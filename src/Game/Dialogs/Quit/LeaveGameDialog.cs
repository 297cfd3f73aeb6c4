using Lumo.Game.Core.Figures;
using Lumo.Game.Tries;

namespace Lumo.Game.Dialogs;

/// <summary>
/// Asks whether the player really wants to go, when the window is to be closed or the back key leads out of the game. In a
/// level it says what that costs.
/// </summary>
public sealed class LeaveGameDialog : SimpleDialog
{
    public static void Show() => DialogManager.Instance.ShowDialog(new Template("LeaveGameDialog", Build));

    /// <summary>Lets the game ask from now on.</summary>
    public static void Install() => World.Current.Closing = MayClose;

    /// <summary>A player who insists may go at once. So may one whom nothing can ask at the moment, and a level that has begun costs nothing then.</summary>
    private static bool MayClose()
    {
        if (DialogLibrary.Instance == null || SpriteButtonListener.Instance is not { ScreenLockedByNative: false } || InputRules.All.Any(static rule => rule.BlocksAll))
        {
            LevelTry.Recover();
            return true;
        }
        if (DialogManager.Instance.GetActiveDialog() is LeaveGameDialog) return true;
        Show();
        return false;
    }

    private static SceneObject Build()
    {
        var dialog = new LeaveGameDialog();
        if (LevelTry.IsOpen) return QuitDialog.Build(dialog, Term.CloseGame, (Term.CloseGameYes, World.Current.RequestExit), (Term.LeaveGameNo, dialog.Close));
        dialog.OffsetY = -0.8f;
        return Kit.Message(dialog, Term.LeaveGame, HodgeLook.BuildAsleep(), Term.LeaveGameMessage,
            (Term.LeaveGameYes, ButtonLook.Red, World.Current.RequestExit), (Term.LeaveGameNo, ButtonLook.Mint, dialog.Close));
    }
}
