using Lumo.Game.Data;
using Lumo.Game.Reports;
using Lumo.Game.Store;

namespace Lumo.Game.Dialogs;

/// <summary>Offers what the player has run out of: a few of a booster, or all lives.</summary>
public sealed class BuyResourcesDialog : SimpleDialog
{
    private readonly StoreData _package;
    private readonly CoinPurchase _purchase;
    private readonly Action<bool> _onClosed;
    private bool _itemsAdded;

    private BuyResourcesDialog(StoreData package, Action<bool> onClosed)
    {
        _package = package;
        _purchase = new CoinPurchase(package, package.Item.ToString(), LogPage.BuyResources);
        _onClosed = onClosed;
    }

    /// <param name="package">What is offered.</param>
    /// <param name="onClosed">Told whether the player has bought it here and now.</param>
    public static void Show(StoreData package, Action<bool> onClosed) =>
        DialogManager.Instance.ShowDialog(new Template("BuyResourcesDialog", () => new BuyResourcesDialog(package, onClosed).Build()));

    public void AddResources()
    {
        _itemsAdded = _purchase.TryBuy();
        Close();
    }

    public override void OnDialogClosed()
    {
        base.OnDialogClosed();
        if (!_purchase.LacksCoins) _onClosed(_itemsAdded);
        else _purchase.FindCoins(bought =>
        {
            // after the way through the shop nobody expects the booster in the hand
            if (bought) _onClosed(false);
            else Show(_package, _onClosed);
        });
    }

    private SceneObject Build()
    {
        var (name, description) = _package.Item.Words();
        return Kit.Dialog(this, name, new(Kit.PanelWidth, 7.4f),
            ItemStage.Build(new(0, 1.2f), new(5.4f, 2.9f), ItemPictures.Draw(_package.Item.Picture(), default, 2.1f)),
            new SceneObject("Count", at: new(1.5f, 0.35f)) { Kit.Words(Inks.Title, 6, 1.6f, $"x{_package.Count}") },
            Kit.Paragraph(description, new(0, -1.1f), Inks.Dark, 4, new(4.6f, 1)),
            PriceButton.Build(Term.Buy, _package.Price, ButtonLook.Gold, new(0, -2.5f), 4.6f, AddResources));
    }
}
