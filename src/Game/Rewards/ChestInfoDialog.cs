namespace Lumo.Game.Rewards;

/// <summary>Tells what a chest still waits for.</summary>
public sealed class ChestInfoDialog : SimpleDialog
{
    /// <param name="title">Name of the chest.</param>
    /// <param name="chest">Its picture.</param>
    /// <param name="message">What it waits for, with a place for a number.</param>
    /// <param name="count">The number.</param>
    public static void Show(string title, Picture chest, string message, int count) => DialogManager.Instance.ShowDialog(new Template("ChestInfoDialog", () =>
    {
        var dialog = new ChestInfoDialog();
        return Kit.Dialog(dialog, title, new(Kit.PanelWidth, 7.6f),
            ItemStage.Build(new(0, 1.15f), new(5.4f, 3.1f), ItemPictures.Draw(chest, default, 2.5f)),
            Kit.Paragraph(new Text(Localization.Get(message, count)), new(0, -1.35f), Inks.Dark, 4.4f, new(5.5f, 1.3f)),
            PushButton.Build(Term.OK, ButtonLook.Mint, new(0, -2.75f), 3.6f, dialog.Close));
    }));
}
