using Lumo.Game.Data;
using Lumo.Game.Rewards;

namespace Lumo.Game.Store;

/// <summary>Tells how many coins are missing for something, and offers the pack that brings them. Where nobody takes money, telling is all it can do.</summary>
public sealed class NoMoneyDialog : SimpleDialog
{
    private readonly int _need;
    private readonly Action<bool> _closed;
    private readonly StorePack _pack;
    private bool _bought;

    private NoMoneyDialog(int need, Action<bool> closed)
    {
        _need = need;
        _closed = closed;
        _pack = StoreManager.GetCoinsPackage(need);
    }

    /// <param name="need">Coins that are missing.</param>
    /// <param name="closed">Told whether the player has got them.</param>
    public static void Show(int need, Action<bool> closed) =>
        DialogManager.Instance.ShowDialog(new Template("NoMoneyDialog", () => new NoMoneyDialog(need, closed).Build()));

    public override void OnDialogClosed()
    {
        base.OnDialogClosed();
        if (_bought) ItemGetDialog.Show(_pack.Cards, () => _closed(true));
        else _closed(false);
    }

    private void OnClickBuy() => StorePurchase.Begin(_pack, () =>
    {
        _bought = true;
        Close();
    });

    private SceneObject Build() => Neighbours.Payment.Exists
        ? Kit.Dialog(this, Term.NotEnoughCoins, new(Kit.PanelWidth, 7.4f),
            ItemStage.Build(new(0, 1.2f), new(5.4f, 2.9f), new SceneObject("Coins") { CoinHeap.Build(_pack, new(0, -0.55f), 2) }),
            Words("+" + _pack.Coins.FormatInt(), new(0, 0.18f), Inks.Title, 6.4f),
            Words(Localization.Get(Term.CoinsNeeded, _need.FormatInt()), new(0, -0.95f), Inks.Dark, 4.2f),
            PackButton.Build(_pack, new(0, -2.4f), 4.2f, OnClickBuy))
        : Kit.Dialog(this, Term.NotEnoughCoins, new(Kit.PanelWidth, 6.5f),
            ItemPictures.Draw(Art.Ui.Coins, new(0, 1.2f), 1.7f),
            Words(Localization.Get(Term.CoinsMissing, _need.FormatInt()), new(0, -0.45f), Inks.Dark, 4),
            PushButton.Build(Term.OK, ButtonLook.Mint, new(0, -2), 3.2f, Close));

    private static SceneObject Words(string words, Vector2 at, TextStyle style, float size) =>
        new("Words", at: at) { new Text(words) { Style = style, Size = size, Box = new(5.6f, 1.2f), Wraps = true, Fits = true } };
}
