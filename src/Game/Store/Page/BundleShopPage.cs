using Lumo.Game.Data;
using Lumo.Game.Rewards;

namespace Lumo.Game.Store;

/// <summary>The shop's page. With nothing on its shelves the shop is closed.</summary>
public static class BundleShopPage
{
    private const float AbovePanel = 1.55f;

    public static SceneObject Build() => TallPage.Build(Term.TabShop, AbovePanel,
        static () => Neighbours.Payment.Exists || BundleContent.HasVideo,
        static (isOpen, height) => isOpen ? BuildOpen(height) : ClosedShop.Build());

    private static SceneObject BuildOpen(float height)
    {
        const float head = 0.72f, foot = 0.36f;
        return PageLook.Panel(Term.TabShop, height, new SceneObject("Nobody"),
            BundleContent.Build(new(0, (foot - head) / 2), new(Kit.PanelWidth - 0.72f, height - head - foot), Buy, isOnMap: true),
            Kit.Stretched(Art.Ui.Awning, new(0, height / 2 - 1.25f), new(Kit.PanelWidth - 0.4f, 1.1f)));
    }

    private static void Buy(StorePack pack) => StorePurchase.Begin(pack, () => ItemGetDialog.Show(pack.Cards));
}
