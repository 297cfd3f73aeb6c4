using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Tests.Data;

public class InventoryTests : WorldTest
{
    private readonly Backend _backend = new();

    public InventoryTests() => Neighbours.Backend = _backend;

    private static InventoryHelper Inventory => InventoryHelper.Instance;

    [Theory]
    [InlineData(10, 10, true, 0)]
    [InlineData(10, 11, false, 10)]
    [InlineData(0, 1, false, 0)]
    public void Only_what_is_there_can_be_spent(int owned, int price, bool bought, int left)
    {
        Inventory.AddItemAmount(InventoryItemType.Coins, owned, syncNow: false);
        Assert.Equal(bought, Inventory.SpendItemIfPossible(InventoryItemType.Coins, price, syncNow: false));
        Assert.Equal(left, Inventory.CachedCoin);
    }

    [Theory]
    [InlineData(5, 12)]
    [InlineData(0, 7)]
    [InlineData(-3, 7)]
    public void Only_more_than_nothing_is_added_and_makes_it_unsynced(int added, int result)
    {
        Inventory.SetItemAmount(InventoryItemType.Hammer, 7, notSynced: true, syncNow: false);
        Inventory.MarkInventoriesAsSynced();
        Assert.Equal(result, Inventory.AddItemAmount(InventoryItemType.Hammer, added, syncNow: false));
        Assert.Equal(result == 7, Inventory.IsSynced(InventoryItemType.Hammer));
    }

    [Fact]
    public void A_new_player_begins_with_coins_and_lives_only_once()
    {
        Inventory.SetInitialValues();
        Assert.True(Inventory.SpendItemIfPossible(InventoryItemType.Coins, 200, syncNow: true));
        Inventory.SetInitialValues();
        Assert.Equal((0, 5), (Inventory.CachedCoin, Inventory.GetItemAmount(InventoryItemType.Life)));
    }

    [Fact]
    public void Changes_of_a_frame_go_out_together_and_one_at_a_time()
    {
        Inventory.AddItemAmount(InventoryItemType.Coins, 1, syncNow: true);
        Inventory.AddItemAmount(InventoryItemType.Bomb, 1, syncNow: true);
        Assert.Equal(0, _backend.Syncs);
        Step(2);
        Inventory.AddItemAmount(InventoryItemType.Coins, 1, syncNow: true);
        Step(2);
        Assert.Equal(1, _backend.Syncs);

        _backend.Reply!();
        Inventory.AddItemAmount(InventoryItemType.Coins, 1, syncNow: true);
        Step(2);
        Assert.Equal(2, _backend.Syncs);
    }

    [Theory]
    [InlineData(7, 5)]
    [InlineData(-2, 0)]
    [InlineData(3, 3)]
    public void The_backends_inventory_replaces_this_one(int sentLives, int lives)
    {
        Inventory.AddItemAmount(InventoryItemType.PaintBrush, 4, syncNow: false);
        Inventory.DelayedCoins = 50;
        var inventory = new InventoryMetaData { Coins = 900, Shuffle = 2, UserType = 1, Life = sentLives };
        Inventory.SyncInventoryFromBackend(inventory, markInventoriesSynced: true);
        Assert.Equal((900, 0, 2, 4, lives), (Inventory.CachedCoin, Inventory.DelayedCoins, Inventory.GetItemAmount(InventoryItemType.Dice),
            Inventory.GetItemAmount(InventoryItemType.PaintBrush), LifeStatusHelper.Instance.GetNumberOfLives()));
        Assert.True(UserIdHelper.Instance.IsPaidUser);
        Assert.False(Inventory.AreThereUnsyncedItems());

        Inventory.SetUserType(UserType.USER_TYPE_NAME_CHANGED, nonSynced: true);
        Assert.Equal(3, Inventory.GetItemAmount(InventoryItemType.UserType));
    }

    [Fact]
    public void A_pending_clock_check_holds_back_all_but_the_forced_sync()
    {
        HalyardDateTime.UpdateTime(Time.UtcNow);
        LifeHackHelper.FeatureFlagLifeHack = true;
        LifeHackHelper.PingSent();
        Inventory.AddItemAmount(InventoryItemType.Coins, 1, syncNow: true);
        Step(2);
        Assert.Equal(0, _backend.Syncs);
        Inventory.ForceSyncServerNow();
        Assert.Equal(1, _backend.Syncs);
        Assert.True(Inventory.AreThereUnsyncedItems());
    }

    private sealed class Backend : IBackend
    {
        public int Syncs { get; private set; }
        public Action? Reply { get; private set; }

        public void SyncInventory(Action ended)
        {
            Syncs++;
            Reply = ended;
        }
    }
}
