using Lumo.Game.Core;
using Lumo.Game.Core.Dialogs;
using Lumo.Game.Core.Texts;

namespace Lumo.Game.Dialogs;

/// <summary>Tells how many coins are missing for something. Where there is no shop for them, that is all it can do.</summary>
public sealed class NoMoneyDialog : SimpleDialog
{
    public static readonly Template Template = new("NoMoneyDialog", static () => new NoMoneyDialog().Build());

    private readonly Text _need = new() { Style = Inks.Dark, Size = 4, Box = new(5.6f, 1.2f), Wraps = true, Fits = true };
    private Action<bool>? _closed;

    /// <param name="need">Coins that are missing.</param>
    /// <param name="closed">Told whether the player has got them.</param>
    public static void Show(int need, Action<bool> closed)
    {
        var dialog = DialogManager.Instance.ShowDialog(Template).Get<NoMoneyDialog>()!;
        dialog._need.Words = Localization.Get(Term.CoinsMissing, need.FormatInt());
        dialog._closed = closed;
    }

    public override void OnDialogClosed()
    {
        base.OnDialogClosed();
        _closed?.Invoke(false);
    }

    private SceneObject Build() =>
        Kit.Dialog(this, Term.NotEnoughCoins, new(Kit.PanelWidth, 6.5f),
            ItemPictures.Draw(Art.Ui.Coins, new(0, 1.2f), 1.7f),
            new SceneObject("Need", at: new(0, -0.45f)) { _need },
            PushButton.Build(Term.OK, ButtonLook.Mint, new(0, -2), 3.2f, Close));
}
