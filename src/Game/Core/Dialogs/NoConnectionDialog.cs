namespace Lumo.Game.Core.Dialogs;

/// <summary>Opens in place of whatever needs the internet while there is none.</summary>
public static class NoConnectionDialog
{
    public static void Show() => DialogManager.Instance.ShowDialog(new Template("NoConnectionDialog", Build));

    private static SceneObject Build()
    {
        var dialog = new GenericMessageDialog();
        return Kit.Dialog(dialog, Term.NoConnection, new(Kit.PanelWidth, 6),
            new SceneObject("Sign", at: new(0, 1.1f)) { new Sprite(Art.Ui.NoConnection) },
            Kit.Paragraph(Term.Error_Connection, new(0, -0.2f), Inks.Dark, 4, new(5.6f, 1.2f)),
            PushButton.Build(Term.OK, ButtonLook.Mint, new(0, -1.85f), 3.2f, dialog.Close));
    }
}
