using System.Numerics;
using Lumo.Game.Core.Dialogs;
using Lumo.Game.Core.Display;
using Lumo.Game.Core.Lists;
using Lumo.Game.Core.Texts;
using Lumo.Game.Data;
using Lumo.Game.Dialogs;
using Lumo.Game.Scenes;

namespace Lumo.Game.Store;

/// <summary>
/// The shop's page: bundles, and coins below them. Only what can be had here lies on its shelves: packs need somebody who
/// takes the money, and free coins somebody who shows a video. With nothing on them the shop is closed.
/// </summary>
public sealed class BundleShopPage : Component
{
    private const float AbovePanel = 1.55f, Frame = 0.14f, Gap = 0.12f;

    /// <summary>The list begins so far down that the first card hangs clear of the cloth.</summary>
    private const float UnderAwning = 0.85f;

    private const int Columns = 3;

    private readonly TallPage _page;
    private readonly VerticalScrollController _shelves;
    private readonly float _width;
    private float _length = UnderAwning;

    private BundleShopPage(TallPage page, Vector2 size)
    {
        _page = page;
        _shelves = new VerticalScrollController { ScrollArea = new Collider(size.X, size.Y) };
        _width = size.X - 0.1f;
    }

    private static bool HasVideo => Neighbours.Advertisements.GetWatchVideoRemanentTime(WatchVideoType.ShopCoin) > 0;

    public static SceneObject Build() => TallPage.Build(Term.TabShop, AbovePanel, static (page, height) =>
        Neighbours.Payment.Exists || HasVideo ? BuildOpen(page, height) : ClosedShop.Build());

    // the prices are in the money of the language
    protected override void OnWake() => Localization.Localized += _page.BuildAnew;

    protected override void OnDestroyed() => Localization.Localized -= _page.BuildAnew;

    protected override void OnStart() => _shelves.SetContentSize(_length, shouldUpdateScrollLock: false);

    private static SceneObject BuildOpen(TallPage tall, float height)
    {
        const float head = 0.72f, foot = 0.36f;
        var size = new Vector2(Kit.PanelWidth - 0.72f, height - head - foot);
        var opening = size - new Vector2(2 * Frame);
        var page = new BundleShopPage(tall, opening);
        if (HasVideo) page.AddVideo();
        if (Neighbours.Payment.Exists) page.AddPacks();
        return PageLook.Panel(Term.TabShop, height, new SceneObject("Nobody"),
            new SceneObject("Shelves", at: new(0, (foot - head) / 2))
            {
                page,
                Kit.Stretched(Art.Ui.TrayWarm, default, size + new Vector2(0.08f)),
                new SceneObject("Opening") { new Mask(opening.X, opening.Y), page._shelves.ScrollArea, page._shelves },
            },
            Kit.Stretched(Art.Ui.Awning, new(0, height / 2 - 1.25f), new(Kit.PanelWidth - 0.4f, 1.1f)));
    }

    private void AddVideo() =>
        Add(BundleEntry.Build(Term.PackVideo, Art.Bundles.BundleImage_07, [(InventoryItemType.Coins, CoinVideo.Coins)], _width, VideoButton()));

    private void AddPacks()
    {
        foreach (var bundle in StoreManager.GetOfferedBundles())
            Add(BundleEntry.Build(bundle.Entry.Title, bundle.Picture, bundle.Rewards, _width, PriceButton(bundle, 2.6f), bundle.Entry.IsBest));
        var column = _width / Columns;
        foreach (var row in StoreManager.CoinPacks.Chunk(Columns))
        {
            var shelf = new SceneObject("Coins");
            for (var i = 0; i < row.Length; i++)
                shelf.Add(CoinsEntry.Build(row[i], new(column * (i - (Columns - 1) / 2f), 0), column, PriceButton(row[i], 2.4f)));
            Add(shelf, CoinsEntry.Height);
        }
    }

    private void Add(SceneObject entry, float height = BundleEntry.Height)
    {
        entry.LocalPosition = new Vector3(_shelves.PlaceOf(_length + height / 2), 0);
        entry.AnswerOnMap();
        _shelves.Content.Add(entry);
        _length += height + Gap;
    }

    private SceneObject PriceButton(StorePack pack, float width) => PackButton.Build(pack, default, width, () => Buy(pack));

    private SceneObject VideoButton()
    {
        var button = PushButton.Build("", ButtonLook.Gold, default, 2.6f, WatchVideo);
        button.Add(ItemPictures.Draw(Art.Ui.ButtonPlay, new(0, 0.12f), 0.8f));
        return button;
    }

    private void Buy(StorePack pack)
    {
        StorePurchase.Begin(pack, () =>
        {
            ItemGetDialog.Show(pack.Cards);
            if (pack.IsBundle) _page.BuildAnew();
        });
    }

    private void WatchVideo()
    {
        CoinVideo.Show(WatchVideoType.ShopCoin, () =>
        {
            if (!HasVideo) _page.BuildAnew();
        });
    }
}
