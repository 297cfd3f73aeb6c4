using Lumo.Game.Data;
using Lumo.Game.Dialogs;
using Lumo.Game.Rewards;
using Lumo.Game.Store;
using Lumo.Game.Tests.Dialogs;

namespace Lumo.Game.Tests.Store;

/// <summary>Packs that cost real money: paid once, delivered once, whatever the payment service does.</summary>
public sealed class StoreTests : LevelStage
{
    private readonly Till _till = new();
    private int _bought;

    public StoreTests()
    {
        Neighbours.Payment = _till;
        Reach(7);
        Map();
    }

    private static int Coins => Amount(InventoryItemType.Coins);

    [Fact]
    public void More_money_buys_more_for_it()
    {
        foreach (var shelf in new[] { StoreManager.CoinPacks, StoreManager.Bundles })
        {
            foreach (var (less, more) in shelf.Zip(shelf.Skip(1)))
            {
                var ((yuan, dollars), (moreYuan, moreDollars)) = (PricesOf(less), PricesOf(more));
                Assert.True(0 < yuan && yuan < moreYuan && 0 < dollars && dollars < moreDollars);
                Assert.True(more.Coins / moreYuan > less.Coins / yuan || more.Rewards.Sum(static reward => reward.Amount) > less.Rewards.Sum(static reward => reward.Amount));
            }
        }
    }

    [Theory]
    [InlineData(0, 150)]
    [InlineData(150, 150)]
    [InlineData(151, 600)]
    [InlineData(20000, 10000)]
    public void The_smallest_pack_that_is_enough_is_offered(int need, int coins) => Assert.Equal(coins, StoreManager.GetCoinsPackage(need).Coins);

    [Fact]
    public void A_pack_is_delivered_once_however_often_the_payment_is_confirmed()
    {
        Buy(StoreManager.CoinPacks[0]);
        Buy(StoreManager.CoinPacks[1]);
        var first = Assert.Single(_till.Charges).Ended;
        Assert.Equal((200, 0), (Coins, _bought));
        first(true);
        first(true);
        Seconds(1);
        Assert.Equal((350, 1), (Coins, _bought));
        // a late echo of it doesn't pay for the next one
        Buy(StoreManager.CoinPacks[1]);
        first(true);
        Seconds(1);
        Assert.Equal((350, 1), (Coins, _bought));
        _till.Charges[1].Ended(true);
        Seconds(1);
        Assert.Equal((950, 2), (Coins, _bought));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_payment_that_fails_is_told_once_and_leaves_the_shop_open(bool isBroken)
    {
        _till.IsBroken = isBroken;
        Buy(StoreManager.CoinPacks[0]);
        if (!isBroken) _till.Charges[0].Ended(false);
        Assert.Equal(isBroken ? 1 : 0, TakeFailures().Count);
        Seconds(1);
        Press("OK");
        Assert.Equal((200, 0, null), (Coins, _bought, Current));
        _till.IsBroken = false;
        Buy(StoreManager.CoinPacks[0]);
        _till.Charges[1].Ended(true);
        Seconds(1);
        Assert.Equal((350, 1), (Coins, _bought));
    }

    [Fact]
    public void Without_a_connection_no_payment_begins()
    {
        _till.IsThereConnection = false;
        Buy(StoreManager.CoinPacks[0]);
        Assert.IsType<GenericMessageDialog>(Current);
        Assert.Empty(_till.Charges);
    }

    [Fact]
    public void A_payment_counts_on_whichever_thread_it_is_confirmed()
    {
        Buy(StoreManager.CoinPacks[0]);
        Elsewhere(() => _till.Charges[0].Ended(true));
        Seconds(1);
        Assert.Equal((350, 1), (Coins, _bought));
    }

    [Fact]
    public void What_is_paid_for_arrives_also_when_the_player_has_moved_on()
    {
        var bundle = StoreManager.Bundles[1];
        Buy(bundle);
        Play(8);
        _till.Charges[0].Ended(true);
        Seconds(1);
        Assert.Equal((200 + bundle.Coins, 3, 3, 0), (Coins, Amount(InventoryItemType.Rocket), Amount(InventoryItemType.Bomb), _bought));
        Assert.InRange(LifeStatusHelper.Instance.GetUnlimitedLifeTime(), 3500, 3600);
        Assert.Null(Current);
    }

    /// <summary>A slow provider may list it among the earlier ones before it answers.</summary>
    [Fact]
    public void What_is_told_as_an_earlier_purchase_while_the_player_waits_for_it_is_delivered_once()
    {
        Buy(StoreManager.CoinPacks[1]);
        _till.Late = _till.Orders[0];
        for (var time = 0; time < 2; time++) StorePurchase.DeliverLate();
        _till.Charges[0].Ended(true);
        Seconds(1);
        Assert.Equal((800, 2, 1, 0), (Coins, _till.Consumed, _bought, StorePurchase.Late.Count));
    }

    [Fact]
    public void Coins_that_are_missing_can_be_bought_to_play_on()
    {
        Own(InventoryItemType.Coins, 10);
        Play(8);
        RunOutOfMoves();
        Press("Play on");
        WaitFor<NoMoneyDialog>();
        // a payment that fails costs nobody the level
        Press("$0.99");
        _till.Charges[0].Ended(false);
        Seconds(1);
        Press("OK");
        WaitFor<NoMoneyDialog>();
        Press("$0.99");
        _till.Charges[1].Ended(true);
        WaitFor<ItemGetDialog>();
        Seconds(2);
        Press("Continue");
        Seconds(2);
        Assert.Null(Current);
        Assert.Equal((110, 5, false), (Coins, Level.MovesLeft, Level.Lost));
    }

    /// <summary>Otherwise whoever has paid would sit in the dark, in front of a level that is lost.</summary>
    [Fact]
    public void Coins_that_are_missing_can_be_bought_for_lives_and_lead_back_to_another_try()
    {
        Own(InventoryItemType.Coins, 10);
        Play(8);
        while (LifeStatusHelper.Instance.UseLife()) { }
        RunOutOfMoves();
        PressEscape();
        WaitFor<LostDialog>();
        Press("Try again");
        WaitFor<OutOfLivesDialog>();
        Press("Refill");
        WaitFor<NoMoneyDialog>();
        Press("$0.99");
        _till.Charges[0].Ended(true);
        WaitFor<ItemGetDialog>();
        Seconds(2);
        Press("Continue");
        WaitFor<LostDialog>();
        Assert.Equal((100, 5), (Coins, Lives));
    }

    /// <summary>However much is still missing after it, nobody takes money a second time by themselves.</summary>
    [Fact]
    public void One_purchase_tops_up_the_coins_once_at_most()
    {
        BuyResourcesDialog.Show(new StoreData(InventoryItemType.Hammer, 3, 20000), static _ => { });
        Seconds(1);
        Press("Buy");
        WaitFor<NoMoneyDialog>();
        Press("$24.99");
        _till.Charges[0].Ended(true);
        WaitFor<ItemGetDialog>();
        Seconds(2);
        Press("Continue");
        WaitFor<BuyResourcesDialog>();
        Assert.Equal((10200, 0, 1), (Coins, Amount(InventoryItemType.Hammer), _till.Charges.Count));
    }

    /// <summary>Who has bought before sees the largest pack first; packs that wouldn't do are left out.</summary>
    [Theory]
    [InlineData(0, false, "150 600 1,200 2,400 5,000 10,000")]
    [InlineData(200, false, "600 1,200 2,400 5,000 10,000")]
    [InlineData(5000, true, "10,000 5,000 2,400 1,200")]
    public void Coins_are_offered_in_an_order_that_helps(int needed, bool hasPaid, string offers)
    {
        if (hasPaid) InventoryHelper.Instance.SetItemAmount(InventoryItemType.UserType, (int)UserType.USER_TYPE_PAID, notSynced: false, syncNow: false);
        var bought = new List<InventoryItemType>();
        BuyCoinsDialog.Show("Life", needed, bought.Add);
        Seconds(1);
        Assert.Equal(offers, string.Join(' ', Current!.Object.CollectBelow<Text>().Where(static text => text.Object.Name == "Amount").Select(static text => text.Words)));
        Press("$24.99");
        _till.Charges[0].Ended(true);
        WaitFor<ItemGetDialog>();
        Seconds(2);
        Press("Continue");
        Seconds(2);
        Assert.Equal((10200, 1, InventoryItemType.Coins), (Coins, bought.Count, bought[0]));
    }

    [Fact]
    public void The_shop_over_a_level_serves_one_purchase_and_closes()
    {
        var answers = new List<bool>();
        BundleShopDialog.Show("Store", 10000, answers.Add);
        Seconds(1);
        Press("$24.99");
        _till.Charges[0].Ended(false);
        Seconds(1);
        Press("OK");
        WaitFor<BundleShopDialog>();
        Press("$24.99");
        _till.Charges[1].Ended(true);
        WaitFor<PurchaseSuccessDialog>();
        Press("OK");
        WaitFor<ItemGetDialog>();
        Seconds(4);
        Press("Continue");
        Seconds(2);
        Assert.Equal([true], answers);
        Assert.Equal(10200, Coins);
        BundleShopDialog.Show("Store", 0, answers.Add);
        Seconds(1);
        Current!.Close();
        Assert.Equal([true, false], answers);
    }

    [Fact]
    public void Free_coins_leave_the_shop_with_the_last_video_of_the_day()
    {
        Neighbours.Advertisements = new Cinema(WatchVideoType.ShopCoin);
        BundleShopDialog.Show("Store", 0, static _ => { });
        Seconds(1);
        Tap(Current!.Object.CollectBelow<Text>().Single(static text => text.Words == "Free coins").Object.Parent!.GetBelow<PushButton>()!.Object);
        WaitFor<ItemGetDialog>();
        Press("Continue");
        WaitFor<BundleShopDialog>();
        Assert.DoesNotContain("Free coins", Current!.Object.CollectBelow<Text>().Select(static text => text.Words));
        Assert.Equal(230, Coins);
    }

    private static (float Yuan, float Dollars) PricesOf(StorePack pack)
    {
        var offer = UPay.GetPayConfigItem(pack.Id, 1)!;
        return (offer.PriceInRMB, DravoPayConfig.Current.GetGPChargePrice(offer.ChargeId));
    }

    private void Buy(StorePack pack)
    {
        StorePurchase.Begin(pack, () => _bought++);
        Seconds(0.5);
    }
}
