using Lumo.Game.Core.Figures;
using Lumo.Game.Data;
using Lumo.Game.Reports;

namespace Lumo.Game.Dialogs;

/// <summary>Tells the player that the lives that a trick with the clock has brought are gone again. With that the matter is settled.</summary>
public sealed class LifeHackDialog : SimpleDialog
{
    public static void Show()
    {
        TakeLives();
        DialogManager.Instance.ShowDialog(new Template("LifeHackDialog", Build));
    }

    public override void OnDialogClosed()
    {
        base.OnDialogClosed();
        // some may have come back while the player was reading
        if (LifeStatusHelper.Instance.CurrentLifeData().LivesCount > 0) TakeLives();
        LifeHackHelper.SendEvent(static (hack, restored) => EventSender.Listener?.Hear(PlayerReports.LifeHackRestore(hack, restored)));
    }

    /// <summary>Only once the backend has put everything else right: without it nobody can be sure.</summary>
    private static void TakeLives()
    {
        if (LifeHackHelper.IsRestored) LifeStatusHelper.Instance.ResetLifeAfterHack();
    }

    private static SceneObject Build()
    {
        var dialog = new LifeHackDialog { OffsetY = -0.8f };
        return Kit.Message(dialog, Term.LifeHack, HodgeLook.BuildAsleep(), Term.LifeHackMessage, (Term.OK, ButtonLook.Mint, dialog.Close));
    }
}
