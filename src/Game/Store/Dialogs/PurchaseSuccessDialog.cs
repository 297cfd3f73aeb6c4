using Lumo.Game.Core.Figures;
using Lumo.Game.Dialogs;

namespace Lumo.Game.Store;

/// <summary>Thanks the player for a purchase, and then shows what was in it.</summary>
public sealed class PurchaseSuccessDialog : DefaultDialog
{
    /// <param name="package">What is bought, and is the player's already.</param>
    /// <param name="onComplete">Called when all of it has been seen.</param>
    public static void Show(StorePack package, Action onComplete) => DialogManager.Instance.ShowDialog(new Template("PurchaseSuccessDialog", () =>
    {
        var dialog = new PurchaseSuccessDialog { OffsetY = -0.8f, OnDialogClosedAction = () => ItemGetDialog.Show(package.Cards, onComplete) };
        var mirelle = new SceneObject("Mirelle", at: new(0, -0.35f), scale: 0.8f) { MirelleLook.BuildDancing() };
        return Kit.DialogWithFigure(dialog, Term.ThankYou, new(Kit.PanelWidth, 5.6f), mirelle,
            Kit.Paragraph(Term.ThankYouMessage, new(0, -0.02f), Inks.Dark, 4, new(5.6f, 1.2f)),
            PushButton.Build(Term.OK, ButtonLook.Mint, new(0, -1.55f), 3.6f, dialog.Close));
    }));
}
