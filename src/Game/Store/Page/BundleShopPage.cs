using Lumo.Game.Data;
using Lumo.Game.Rewards;

namespace Lumo.Game.Store;

/// <summary>The shop's page. With nothing on its shelves the shop is closed.</summary>
public sealed class BundleShopPage : Component
{
    private const float AbovePanel = 1.55f;

    private readonly TallPage _page;

    private BundleShopPage(TallPage page) => _page = page;

    public static SceneObject Build() => TallPage.Build(Term.TabShop, AbovePanel, static (page, height) =>
        Neighbours.Payment.Exists || BundleContent.HasVideo ? BuildOpen(page, height) : ClosedShop.Build());

    // the prices are in the money of the language
    protected override void OnWake() => Localization.Localized += _page.BuildAnew;

    protected override void OnDestroyed() => Localization.Localized -= _page.BuildAnew;

    private static SceneObject BuildOpen(TallPage tall, float height)
    {
        const float head = 0.72f, foot = 0.36f;
        var page = new BundleShopPage(tall);
        var shelves = BundleContent.Build(new(0, (foot - head) / 2), new(Kit.PanelWidth - 0.72f, height - head - foot), page.Buy, page.WatchVideo, isOnMap: true);
        shelves.Add(page);
        return PageLook.Panel(Term.TabShop, height, new SceneObject("Nobody"), shelves,
            Kit.Stretched(Art.Ui.Awning, new(0, height / 2 - 1.25f), new(Kit.PanelWidth - 0.4f, 1.1f)));
    }

    private void Buy(StorePack pack) => StorePurchase.Begin(pack, () =>
    {
        ItemGetDialog.Show(pack.Cards);
        if (pack.IsBundle) _page.BuildAnew();
    });

    private void WatchVideo() => CoinVideo.Show(WatchVideoType.ShopCoin, () =>
    {
        if (!BundleContent.HasVideo) _page.BuildAnew();
    });
}
