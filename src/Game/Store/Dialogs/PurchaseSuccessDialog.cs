using Lumo.Game.Core.Figures;
using Lumo.Game.Rewards;

namespace Lumo.Game.Store;

/// <summary>Thanks the player for a purchase, and then shows what was in it.</summary>
public sealed class PurchaseSuccessDialog : DefaultDialog
{
    /// <param name="package">What is bought, and is the player's already.</param>
    /// <param name="onComplete">Called when all of it has been seen.</param>
    public static void Show(StorePack package, Action onComplete) => DialogManager.Instance.ShowDialog(new Template("PurchaseSuccessDialog", () =>
    {
        var dialog = new PurchaseSuccessDialog { OffsetY = -0.8f, OnDialogClosedAction = () => ItemGetDialog.Show(package.Cards, onComplete) };
        return Kit.Message(dialog, Term.ThankYou, MirelleLook.BuildOnEdge(), Term.ThankYouMessage, (Term.OK, ButtonLook.Mint, dialog.Close));
    }));
}
