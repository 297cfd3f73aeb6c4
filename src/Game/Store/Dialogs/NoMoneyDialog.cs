using Lumo.Game.Data;
using Lumo.Game.Reports;
using Lumo.Game.Rewards;

namespace Lumo.Game.Store;

/// <summary>Tells how many coins are missing for something, and offers the pack that brings them. Where nobody takes money, telling is all it can do.</summary>
public sealed class NoMoneyDialog : DefaultDialog
{
    /// <param name="need">Coins that are missing.</param>
    /// <param name="closed">Told whether the player has got them.</param>
    public static void Show(int need, Action<bool> closed) => DialogManager.Instance.ShowDialog(new Template("NoMoneyDialog", () =>
    {
        var dialog = new NoMoneyDialog { OnDialogClosedAction = () => closed(false) };
        return Neighbours.Payment.Exists
            ? dialog.BuildOffer(need, pack => StorePurchase.Begin(pack, () => dialog.CloseAndThen(() => ItemGetDialog.Show(pack.Cards, () => closed(true))), LogPage.NoMoney))
            : dialog.BuildNotice(need);
    }));

    private SceneObject BuildOffer(int need, Action<StorePack> buy)
    {
        var pack = StoreManager.GetCoinsPackage(need);
        return Kit.Dialog(this, Term.NotEnoughCoins, new(Kit.PanelWidth, 7.4f),
            ItemStage.Build(new(0, 1.2f), new(5.4f, 2.9f), new SceneObject("Coins") { PackLook.Heap(pack, new(0, -0.55f), 2) }),
            Words("+" + pack.Coins.FormatInt(), new(0, 0.18f), Inks.Title, 6.4f),
            Words(Localization.Get(Term.CoinsNeeded, need.FormatInt()), new(0, -0.95f), Inks.Dark, 4.2f),
            PackLook.Button(pack, new(0, -2.4f), 4.2f, buy));
    }

    private SceneObject BuildNotice(int need) => Kit.Dialog(this, Term.NotEnoughCoins, new(Kit.PanelWidth, 6.5f),
        ItemPictures.Draw(Art.Ui.Coins, new(0, 1.2f), 1.7f),
        Words(Localization.Get(Term.CoinsMissing, need.FormatInt()), new(0, -0.45f), Inks.Dark, 4),
        PushButton.Build(Term.OK, ButtonLook.Mint, new(0, -2), 3.2f, Close));

    private static SceneObject Words(string words, Vector2 at, TextStyle style, float size) =>
        Kit.Paragraph(new Text(words), at, style, size, new(5.6f, 1.2f));
}
