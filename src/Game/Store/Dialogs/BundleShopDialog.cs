using Lumo.Game.Reports;

namespace Lumo.Game.Store;

/// <summary>The shop over whatever the player was doing. It serves one purchase, and closes with it.</summary>
public sealed class BundleShopDialog : DefaultDialog
{
    /// <param name="reason">What the player needs coins for, as reports call it.</param>
    /// <param name="needed">Coins that are missing. Packs with fewer aren't shown.</param>
    /// <param name="closed">Told whether the player has bought something.</param>
    public static void Show(string reason, int needed, Action<bool> closed)
    {
        EventSender.Listener?.Hear(PlayerReports.BuyCoinsPopupOpened(reason));
        DialogManager.Instance.ShowDialog(new Template("BundleShopDialog", () =>
        {
            var dialog = new BundleShopDialog { OnDialogClosedAction = () => closed(false) };
            return dialog.Build(needed, pack => StorePurchase.Begin(pack, () => dialog.CloseAndThen(() => PurchaseSuccessDialog.Show(pack, () => closed(true))), LogPage.BundleShop));
        }));
    }

    public override bool CanCloseOnBlackPanelTouch() => false;

    private SceneObject Build(int needed, Action<StorePack> buy)
    {
        var room = new TallDialog(this, head: 0);
        return room.Build(Term.TabShop,
            list: [BundleContent.Build(room.List, room.ListSize, buy, needed)],
            head: [Kit.Stretched(Art.Ui.Awning, room.List + new Vector2(0, room.ListSize.Y / 2 - 0.3f), new(room.ListSize.X + 0.3f, 1.1f))]);
    }
}
