using Lumo.Game.Core.Figures;
using Lumo.Game.Loading;

namespace Lumo.Game.Backend;

/// <summary>Takes the player's progress to another device: the old one shows a code, and the new one wants to know it.</summary>
public sealed class LinkDeviceDialog : DefaultDialog
{
    public static void Show() => DialogManager.Instance.ShowDialog(new Template("LinkDeviceDialog", Build));

    public void OldDevice()
    {
        HalyardSceneManager.ShowLoading(LoadingType.Default);
        BackendCaller.Instance.Send(new LinkDeviceGenerateTicketCommand(answer =>
        {
            HalyardSceneManager.HideLoading();
            if (answer?.LinkTicket is { Length: > 0 } code) CloseAndThen(() => LinkDeviceShowPinDialog.Show(code));
            else CloseAndThen(static () => LinkDeviceResultDialog.Show(linked: false));
        }));
    }

    public void NewDevice() => CloseAndThen(LinkDeviceEnterPinDialog.Show);

    private static SceneObject Build()
    {
        var dialog = new LinkDeviceDialog { OffsetY = -0.9f };
        return Kit.DialogWithFigure(dialog, Term.LinkDevice, new(Kit.PanelWidth, 7.3f), MirelleLook.BuildOnEdge(),
            Kit.Paragraph(Term.LinkDeviceMessage, new(0, 0.95f), Inks.Dark, 4, new(5.6f, 1.2f)),
            PushButton.Build(Term.LinkDeviceOld, ButtonLook.Mint, new(0, -0.75f), 5, dialog.OldDevice),
            PushButton.Build(Term.LinkDeviceNew, ButtonLook.Violet, new(0, -2.35f), 5, dialog.NewDevice));
    }
}
