using Lumo.Game.Core.Dialogs;
using Lumo.Game.Core.Figures;

namespace Lumo.Game.Store;

/// <summary>Tells that a payment has come to nothing, or that the player has stopped it.</summary>
internal static class PurchaseFailedDialog
{
    public static readonly Template Template = new("PurchaseFailedDialog", Build);

    private static SceneObject Build()
    {
        var dialog = new GenericMessageDialog { OffsetY = -0.8f };
        return Kit.DialogWithFigure(dialog, Term.BuyFailed, new(Kit.PanelWidth, 5.6f), HodgeLook.BuildAwake(),
            Kit.Paragraph(Term.BuyFailedMessage, new(0, -0.02f), Inks.Dark, 4.2f, new(5.6f, 1.3f)),
            PushButton.Build(Term.OK, ButtonLook.Mint, new(0, -1.6f), 3.6f, dialog.Close));
    }
}
