using Lumo.Game.Data;
using Lumo.Game.Reports;
using Lumo.Game.Store;
using Lumo.Game.Tests.Data;
using Lumo.Game.Tests.Reports;

namespace Lumo.Game.Tests.Store;

/// <summary>The program ends while the player buys: the provider has the money, and knows the order until it is told to forget it.</summary>
public sealed class KilledPurchaseTests : SavedGameTest
{
    /// <summary>What a kill leaves behind at each moment in which the game speaks with the provider.</summary>
    private readonly List<SavedGame> _killed = [];

    [Fact]
    public void The_goods_are_there_once_after_a_kill_at_any_moment()
    {
        var witness = new Witness(Keep);
        Game.Play(_ =>
        {
            InventoryHelper.Instance.SetInitialValues();
            Neighbours.Payment = witness;
            StorePurchase.Begin(StoreManager.CoinPacks[1], static () => { });
        });
        Assert.Equal(2, _killed.Count);
        Assert.Equal([(800, 18f, 1), (800, 18f, 0), (800, 18f, 0), (800, 18f, 0)],
            _killed.SelectMany(game => new[] { Restart(game, witness.Order), Restart(game, witness.Order) }));
    }

    /// <summary>Some answer that nothing was paid, and find out later that it was.</summary>
    [Fact]
    public void A_payment_that_failed_and_turns_out_to_be_paid_is_delivered_once()
    {
        var till = new Till();
        Game.Play(_ =>
        {
            InventoryHelper.Instance.SetInitialValues();
            Neighbours.Payment = till;
            StorePurchase.Begin(StoreManager.CoinPacks[1], static () => { });
            till.Charges[0].Ended(false);
            Assert.Equal(200, InventoryHelper.Instance.CachedCoin);
        });
        Assert.Equal([(800, 18f, 1), (800, 18f, 0)], new[] { Restart(Game, till.Orders[0]), Restart(Game, till.Orders[0]) });
    }

    /// <summary>What it brings would be gone with the end of the game.</summary>
    [Fact]
    public void Where_nothing_can_be_kept_nothing_is_sold_and_a_paid_order_waits()
    {
        var till = new Till();
        Game.Play(_ =>
        {
            InventoryHelper.Instance.SetInitialValues();
            Neighbours.Payment = till;
            StorePurchase.Begin(StoreManager.CoinPacks[1], static () => { });
        });
        var blocked = Directory.CreateDirectory(Game.Database + "-wal");
        till.Late = till.Orders[0];
        Game.Play(_ =>
        {
            Neighbours.Payment = till;
            StorePurchase.DeliverLate();
            StorePurchase.Begin(StoreManager.CoinPacks[1], static () => { });
        });
        Assert.Equal((1, 0), (till.Charges.Count, till.Consumed));
        blocked.Delete();
        Assert.Equal((800, 18f, 1), Restart(Game, till.Late));
    }

    /// <summary>The provider tells of it until it is delivered.</summary>
    [Fact]
    public void A_paid_order_waits_for_prices_that_can_be_read()
    {
        var till = new Till();
        Game.Play(_ =>
        {
            InventoryHelper.Instance.SetInitialValues();
            Neighbours.Payment = till;
            StorePurchase.Begin(StoreManager.CoinPacks[1], static () => { });
            till.Late = till.Orders[0];
            till.Charges[0].Ended(false);
            UPaymentConfig.Current = UPaymentConfig.Parse("{}");
            StorePurchase.DeliverLate();
        });
        Assert.Equal(0, till.Consumed);
        Assert.Equal((800, 18f, 1), Restart(Game, till.Late!));
    }

    /// <summary>Only the provider still knows of it then.</summary>
    [Fact]
    public void What_is_paid_is_delivered_once_also_when_the_players_data_are_lost()
    {
        var till = new Till();
        Game.Play(_ =>
        {
            Neighbours.Payment = till;
            StorePurchase.Begin(StoreManager.CoinPacks[1], static () => { });
        });
        using var anew = new SavedGame();
        Assert.Equal([(600, 18f, 1), (600, 18f, 0)], new[] { Restart(anew, till.Orders[0]), Restart(anew, till.Orders[0]) });
    }

    /// <summary>Until the backend has heard of it, the purse of another device could still take its place.</summary>
    [Fact]
    public void What_was_paid_for_is_still_known_as_such_after_a_restart()
    {
        Game.Play(static () => StoreManager.CliamAllRewards(StoreManager.CoinPacks[1]));
        Game.Play(static () => Assert.Equal([(InventoryItemType.Coins, 600)], InventoryHelper.Instance.PaidGoods));
    }

    public override void Dispose()
    {
        foreach (var game in _killed) game.Dispose();
        base.Dispose();
    }

    /// <returns>Coins, yuan that were paid, and how many things the player is shown.</returns>
    private static (int Coins, float Paid, int Shown) Restart(SavedGame game, string paidOrder) => game.Play(_ =>
    {
        var heard = new Heard();
        EventSender.Listener = heard;
        Neighbours.Payment = new Till { Late = paidOrder };
        StorePurchase.DeliverLate();
        // the provider may tell of it when the map stands already, and no coins fly there then
        Assert.Equal(0, InventoryHelper.Instance.DelayedCoins);
        // the publisher hears of all money that has come in
        Assert.Equal(StorePurchase.Late.Count, heard.Lines.Count(static line => line.StartsWith("ChargeLog: ChargeId 2, HeroId 1_102,", StringComparison.Ordinal)));
        return (InventoryHelper.Instance.CachedCoin, UPayment.TotalPay, StorePurchase.Late.Count);
    });

    private void Keep()
    {
        var killed = new SavedGame();
        foreach (var file in Directory.GetFiles(Game.Folder)) File.Copy(file, Path.Combine(killed.Folder, Path.GetFileName(file)));
        _killed.Add(killed);
    }

    /// <summary>Takes the money at once, and looks on whenever the game speaks with it.</summary>
    private sealed class Witness(Action look) : IPayment
    {
        public string Order { get; private set; } = "";

        public void Charge(ZV_ChargeItem item, string order, Answer<bool> ended)
        {
            Order = order;
            look();
            ended.Give(true);
        }

        public void ConsumePurchase(string order) => look();
    }
}
