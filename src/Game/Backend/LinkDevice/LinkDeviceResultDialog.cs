using Lumo.Game.Loading;

namespace Lumo.Game.Backend;

/// <summary>Tells whether two devices belong to the same player now.</summary>
public static class LinkDeviceResultDialog
{
    /// <param name="linked">They do, and the map has to show that player's progress.</param>
    public static void Show(bool linked) => DialogManager.Instance.ShowDialog(new Template("LinkDeviceResultDialog", () =>
    {
        var dialog = new DefaultDialog();
        if (linked) dialog.OnDialogClosedAction = static () => HalyardSceneManager.Load(Scenes.Map);
        return Kit.Dialog(dialog, Term.LinkDevice, new(Kit.PanelWidth, 4.6f),
            Kit.Paragraph(linked ? Term.Linked : Term.LinkFailed, new(0, 0.5f), Inks.Dark, 4.4f, new(5.6f, 1.3f)),
            PushButton.Build(Term.OK, ButtonLook.Mint, new(0, -1.15f), 3.2f, dialog.Close));
    }));
}
