using Lumo.Game.Reports;

namespace Lumo.Game.Store;

/// <summary>The shop over whatever the player was doing. It serves one purchase, and closes with it.</summary>
public sealed class BundleShopDialog : SimpleDialog
{
    private readonly Action<bool> _closed;
    private StorePack? _bought;

    private BundleShopDialog(Action<bool> closed) => _closed = closed;

    /// <param name="reason">What the player needs coins for, as reports call it.</param>
    /// <param name="needed">Coins that are missing. Packs with fewer aren't shown.</param>
    /// <param name="closed">Told whether the player has bought something.</param>
    public static void Show(string reason, int needed, Action<bool> closed)
    {
        EventSender.Listener?.Hear(PlayerReports.BuyCoinsPopupOpened(reason));
        DialogManager.Instance.ShowDialog(new Template("BundleShopDialog", () => new BundleShopDialog(closed).Build(needed)));
    }

    public override bool CanCloseOnBlackPanelTouch() => false;

    public override void OnDialogClosed()
    {
        base.OnDialogClosed();
        if (_bought is { } pack) PurchaseSuccessDialog.Show(pack, () => _closed(true));
        else _closed(false);
    }

    private void Buy(StorePack pack) => StorePurchase.Begin(pack, () =>
    {
        _bought = pack;
        Close();
    });

    private SceneObject Build(int needed)
    {
        var room = new TallDialog(this, head: 0);
        return room.Build(Term.TabShop,
            BundleContent.Build(room.List, room.ListSize, Buy, static () => CoinVideo.Show(WatchVideoType.ShopCoin, static () => { }), needed),
            Kit.Stretched(Art.Ui.Awning, room.List + new Vector2(0, room.ListSize.Y / 2 - 0.3f), new(room.ListSize.X + 0.3f, 1.1f)));
    }
}
