namespace Lumo.Game.Backend;

/// <summary>The code that the player types on the other device, and how long it is good.</summary>
public sealed class LinkDeviceShowPinDialog : SimpleDialog
{
    private const int Seconds = 600;

    public static void Show(string ticket) => DialogManager.Instance.ShowDialog(new Template("LinkDeviceShowPinDialog", () => Build(ticket)));

    private static SceneObject Build(string ticket)
    {
        var end = DateTimeExtensions.NowInTotalSeconds() + Seconds;
        return Kit.Dialog(new LinkDeviceShowPinDialog(), Term.LinkDeviceCode, new(Kit.PanelWidth, 6.2f),
            Kit.Paragraph(Term.LinkDeviceCodeMessage, new(0, 1.35f), Inks.Dark, 4, new(5.6f, 1.2f)),
            Kit.Stretched(Art.Ui.TrayWarm, new(0, -0.2f), new(5.8f, 1.5f)),
            new SceneObject("Code", at: new(0, -0.2f)) { Kit.Words(Inks.Dark, 9, 5.4f, ticket) },
            Countdown.Build(new(0, -1.75f), () => Math.Max(0, end - DateTimeExtensions.NowInTotalSeconds())));
    }
}
