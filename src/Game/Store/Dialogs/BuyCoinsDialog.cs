using Lumo.Game.Data;
using Lumo.Game.Reports;
using Lumo.Game.Rewards;

namespace Lumo.Game.Store;

/// <summary>All packs of coins, one below the other. Who has bought before finds the largest on top.</summary>
public sealed class BuyCoinsDialog : DefaultDialog
{
    private const float Row = 1.3f, Width = 5.5f, Head = 1.15f, Foot = 0.45f;

    /// <param name="reason">What the player needs coins for, as reports call it.</param>
    /// <param name="needed">Coins that are missing. The two smallest packs are not shown when they wouldn't do.</param>
    /// <param name="onClosed">Told what the player has bought: coins or nothing.</param>
    public static void Show(string reason, int needed, Action<InventoryItemType> onClosed)
    {
        EventSender.Listener?.Hear(PlayerReports.BuyCoinsPopupOpened(reason));
        DialogManager.Instance.ShowDialog(new Template("BuyCoinsDialog", () =>
        {
            var dialog = new BuyCoinsDialog { OnDialogClosedAction = () => onClosed(InventoryItemType.None) };
            return dialog.Build(Choose(needed),
                pack => StorePurchase.Begin(pack, () => dialog.CloseAndThen(() => ItemGetDialog.Show(pack.Cards, () => onClosed(InventoryItemType.Coins))), LogPage.BuyCoins));
        }));
    }

    private static List<StorePack> Choose(int needed)
    {
        var packs = StoreManager.CoinPacks.ToList();
        packs.RemoveRange(0, packs[1].Coins < needed ? 2 : packs[0].Coins < needed ? 1 : 0);
        if (UserIdHelper.Instance.IsPaidUser) packs.Reverse();
        return packs;
    }

    private SceneObject Build(List<StorePack> packs, Action<StorePack> buy)
    {
        var height = Head + Foot + packs.Count * Row;
        var rows = packs.Select((pack, place) => BuildRow(pack, new(0, height / 2 - Head - (place + 0.5f) * Row), buy)).ToArray();
        return Kit.Dialog(this, Term.BuyCoins, new(Kit.PanelWidth, height), rows);
    }

    private static SceneObject BuildRow(StorePack pack, Vector2 at, Action<StorePack> buy)
    {
        var button = PackLook.Button(pack, new(1.6f, 0.02f), 2.6f, buy);
        button.LocalScale = new Vector3(0.72f);
        return new SceneObject("Coins", at: at)
        {
            new Arrival(Arrives.Springing),
            Kit.Stretched(Art.Ui.Row, default, new(Width, Row)),
            ItemPictures.Draw(pack.Picture, new(-1.95f, 0.14f), 0.95f),
            new SceneObject("Amount", at: new(-0.5f, 0.03f)) { Kit.Words(Inks.Dark, 5, 1.6f, pack.Coins.FormatInt()) },
            button,
        };
    }
}
