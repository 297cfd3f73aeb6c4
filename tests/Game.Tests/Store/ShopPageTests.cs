using Lumo.Game.Data;
using Lumo.Game.Loading;
using Lumo.Game.Map;
using Lumo.Game.Rewards;
using Lumo.Game.Tests.Journey;

namespace Lumo.Game.Tests.Store;

/// <summary>The shop beside the map, as the player finds it.</summary>
public sealed class ShopPageTests : IDisposable
{
    private readonly Road _road = new(folder: null);

    public void Dispose() => _road.Dispose();

    [Fact]
    public void A_bundle_reaches_the_player_and_its_coins_the_counter()
    {
        var till = new Till();
        Neighbours.Payment = till;
        GoToShop();
        Assert.StartsWith("Welcome pack 200 1h x2 x1 $0.99 ", Read(), StringComparison.Ordinal);
        TapPrice();
        _road.Seconds(1);
        // nothing answers while the player pays
        TapPrice();
        _road.Seconds(100);
        Assert.Single(till.Charges).Ended(true);
        _road.Until(static () => DialogManager.Instance.GetActiveDialog() is ItemGetDialog, "the cards");
        Assert.Equal((400, 200), (InventoryHelper.Instance.CachedCoin, InventoryHelper.Instance.DelayedCoins));
        _road.Until(() =>
        {
            _road.PressOn();
            return !DialogManager.Instance.AreThereActiveDialogs;
        }, "the end of the cards");
        _road.Until(static () => InventoryHelper.Instance.DelayedCoins == 0, "coins that have landed");
        Assert.Equal((400, 2), (InventoryHelper.Instance.CachedCoin, InventoryHelper.Instance.GetItemAmount(InventoryItemType.Rocket)));
        // the newcomer's offer is gone, and the richest leads now
        Assert.StartsWith("Royal pack ", Read(), StringComparison.Ordinal);
        Assert.DoesNotContain("Welcome pack", Read(), StringComparison.Ordinal);
    }

    [Fact]
    public void What_turns_out_to_be_paid_is_shown_as_soon_as_nothing_is_in_its_way()
    {
        var till = new Till();
        Neighbours.Payment = till;
        GoToShop();
        TapPrice();
        till.Charges[0].Ended(false);
        _road.Until(static () => DialogManager.Instance.GetActiveDialog() is GenericMessageDialog, "the failure");
        till.TellPaid!(till.Orders[0]);
        _road.Seconds(2);
        Assert.Equal((400, true), (InventoryHelper.Instance.CachedCoin, DialogManager.Instance.GetActiveDialog() is GenericMessageDialog));
        _road.PressOn();
        _road.Until(static () => DialogManager.Instance.GetActiveDialog() is ItemGetDialog, "the cards");
    }

    [Fact]
    public void Who_takes_the_money_and_fails_keeps_nobody_out_of_the_game()
    {
        Neighbours.Payment = new Till { IsBroken = true };
        _road.UntilLevel(1);
        Assert.Single(_road.TakeFailures());
    }

    [Fact]
    public void Where_nobody_takes_money_nothing_has_a_price()
    {
        GoToShop();
        Assert.Contains("Nothing is for sale here.", Read(), StringComparison.Ordinal);
        Assert.DoesNotContain("$", Read(), StringComparison.Ordinal);
    }

    [Fact]
    public void A_video_brings_coins_until_there_is_none_left()
    {
        GoToShop(new Cinema(WatchVideoType.ShopCoin));
        Assert.StartsWith("Free coins 30 ", Read(), StringComparison.Ordinal);
        Assert.DoesNotContain("$", Read(), StringComparison.Ordinal);
        TapPrice();
        _road.Until(() =>
        {
            _road.PressOn();
            return !DialogManager.Instance.AreThereActiveDialogs;
        }, "the end of the cards");
        Assert.Equal(230, InventoryHelper.Instance.CachedCoin);
        Assert.Contains("Nothing is for sale here.", Read(), StringComparison.Ordinal);
    }

    [Fact]
    public void The_icon_of_a_video_goes_with_it_and_its_coins_land_once()
    {
        GoToMap(new Cinema(WatchVideoType.MainCoin));
        var icon = _road.World.Objects.Find<CoinVideoDisplay>()!.Object;
        _road.Tap(icon.Position);
        _road.Until(static () => DialogManager.Instance.GetActiveDialog() is ItemGetDialog, "the card");
        Assert.Equal((230, 30), (InventoryHelper.Instance.CachedCoin, InventoryHelper.Instance.DelayedCoins));
        _road.Until(() =>
        {
            _road.PressOn();
            return !DialogManager.Instance.AreThereActiveDialogs && InventoryHelper.Instance.DelayedCoins == 0;
        }, "coins that have landed");
        Assert.False(icon.Active);
    }

    private void GoToShop(IAdvertisements? videos = null)
    {
        GoToMap(videos);
        MapManager.Instance!.Container.SlideToPosition(ContainerManager.LastSlide);
        _road.Seconds(1);
    }

    private void GoToMap(IAdvertisements? videos)
    {
        _road.UntilLevel(1);
        LevelHelper.Instance.SaveOrUpdateLevel(1, 1000, 1);
        if (videos != null) Neighbours.Advertisements = videos;
        HalyardSceneManager.Load(Scenes.Map);
        _road.UntilMap();
    }

    private void TapPrice() => _road.Tap(Shop.CollectBelow<PushButton>()[0].Object.Position);

    private SceneObject Shop => _road.World.Objects.FindAll<TallPage>()[^1].Object;

    private string Read() => string.Join(' ', Shop.CollectBelow<Text>().Select(static text => text.Words));
}
