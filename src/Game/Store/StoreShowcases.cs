using Lumo.Game.Advertisements;
using Lumo.Game.Core;
using Lumo.Game.Core.Dialogs;
using Lumo.Game.Data;
using Lumo.Game.Dialogs;
using Lumo.Game.Scenes;

namespace Lumo.Game.Store;

/// <summary>The shop with somebody who takes money that nobody has to pay.</summary>
internal static class StoreShowcases
{
    [Showcase("ShopPage")]
    private static void Shop() => Open(new Till());

    /// <summary>Every payment fails.</summary>
    [Showcase("ShopPageWithoutLuck")]
    private static void ShopWithoutLuck() => Open(new Till { Pays = false });

    /// <summary>Coins for a video, and nothing else. After the last one of the day the shop closes.</summary>
    [Showcase("ShopPageWithVideo")]
    private static void Video()
    {
        Neighbours.Advertisements = new ADControl(new MadeUpCinema());
        Open(Neighbours.Payment);
    }

    [Showcase("ClosedShopPage")]
    private static void ClosedShop() => Open(Neighbours.Payment);

    [Showcase("NoMoneyDialogWithOffer")]
    private static void Offer()
    {
        Neighbours.Payment = new Till();
        DialogShowcases.BuildScene();
        HalyardSceneManager.Create(LoadingScreenDisplayer.Create());
        InventoryHelper.Instance.SetInitialValues();
        NoMoneyDialog.Show(35, static _ => { });
    }

    private static void Open(IPayment payment)
    {
        Neighbours.Payment = payment;
        HalyardSceneManager.Create(LoadingScreenDisplayer.Create());
        LevelHelper.Instance.SaveOrUpdateLevel(5, 1000, 3);
        InventoryHelper.Instance.SetInitialValues();
        MapScene.Build();
        new Sequence().CallAt(1.5f, static () => MapManager.Instance!.Container.SlideToPosition(ContainerManager.LastSlide));
    }

    private sealed class Till : IPayment
    {
        public bool Pays { get; init; } = true;
        public bool Exists => true;
        public void Charge(ZV_ChargeItem item, string order, Action<bool> ended) => new Sequence().Interval(1).Call(() => ended(Pays));
    }
}
