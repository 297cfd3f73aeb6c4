using Lumo.Game.Backend;
using Lumo.Game.Core.Net;
using Lumo.Game.Data;
using Lumo.Game.Protocol;
using Lumo.Game.Start;
using Lumo.Game.Store;
using Lumo.Game.Tests.Core.Net;
using Lumo.Game.Tests.Store;
using Lumo.Game.Tries;

namespace Lumo.Game.Tests.Backend;

/// <summary>What happens when the game and its backend lose each other: nothing that the player has won may be lost.</summary>
public class RecoveryTests : BackendTest
{
    private static readonly MessageTypes[] Progress = [MessageTypes.SYNC_LEVEL_MSG, MessageTypes.SYNC_INVENTORY_MSG];

    public RecoveryTests()
    {
        Neighbours.Backend.SendGameStart();
        Settle();
        Peer.Forget();
    }

    private static bool IsAllTold => !LevelHelper.Instance.AreThereUnSyncedLevelsCount() && !InventoryHelper.Instance.AreThereUnsyncedItems();

    [Fact]
    public void An_answer_that_got_lost_costs_nothing_and_counts_once()
    {
        Peer.NextLost();
        Win(12);
        Assert.False(IsAllTold);
        Win(13);
        // the second request is refused, as the backend is one ahead, and goes out again with the right number
        Assert.Equal([Progress, Progress, Progress], Peer.Asked);
        Assert.Equal([12, 13], Peer.Account.Levels.Keys.Order());
        Assert.Equal((20, true), (Peer.Account.Inventory.Number(1), IsAllTold));
        Assert.Equal(Peer.Account.SyncId, FastPropertiesHelper.Instance.SyncId);
    }

    [Fact]
    public void Progress_of_another_device_is_taken_over_and_shown()
    {
        Peer.Account.PlayElsewhere();
        Peer.Account.Levels[40] = (900, 3);
        Peer.Account.Levels[7] = (100, 1);
        Peer.Account.Inventory = new Fields { { 1, 777 }, { 12, 9 } };
        ChestHelper.Instance.StarCollectCount = 2;
        Win(12);
        Assert.Equal([Progress, [MessageTypes.SYNC_FULL_MSG]], Peer.Asked[..2]);
        Assert.Equal((40, 777, 5), (LevelHelper.Instance.GetHighestLevelUserWon(), InventoryHelper.Instance.CachedCoin, LifeStatusHelper.Instance.GetNumberOfLives()));
        Assert.Equal(1, MapsShown);
        // a star that was still on its way lands
        ChestHelper.Instance.StarCollectCount--;
        Assert.Equal(0, ChestHelper.Instance.StarCollectCount);
    }

    /// <summary>The other device knows nothing of the purchase.</summary>
    [Fact]
    public void What_was_paid_for_comes_on_top_of_the_progress_of_another_device()
    {
        var till = new Till();
        Neighbours.Payment = till;
        Peer.Account.PlayElsewhere();
        Peer.Account.Inventory = new Fields { { 1, 777 }, { 12, 3 } };
        StorePurchase.Begin(StoreManager.CoinPacks[1], static () => { });
        till.Charges[0].Ended(true);
        Settle();
        Assert.Equal((1377, 1377), (InventoryHelper.Instance.CachedCoin, Peer.Account.Inventory.Number(1)));
    }

    /// <summary>The purse of the other device has never paid for this level.</summary>
    [Fact]
    public void A_level_that_ends_for_the_progress_of_another_device_gives_back_nothing_to_its_purse()
    {
        InventoryHelper.Instance.AddItemAmount(InventoryItemType.Hammer, 4, syncNow: false);
        LevelTry.Begin();
        InventoryHelper.Instance.SpendItemIfPossible(InventoryItemType.Hammer, 1, syncNow: false);
        LevelTry.Pay(InventoryItemType.Hammer, 1);
        Peer.Account.PlayElsewhere();
        Peer.Account.Inventory = new Fields { { 2, 4 }, { 12, 3 } };
        Neighbours.Backend.SendFocusIn();
        Settle();
        Assert.Equal((1, false), (MapsShown, LevelTry.IsOpen));
        Assert.Equal((4, 3), (InventoryHelper.Instance.GetItemAmount(InventoryItemType.Hammer), LifeStatusHelper.Instance.GetNumberOfLives()));
    }

    [Fact]
    public void What_is_won_while_the_two_compare_comes_on_top()
    {
        Book(12);
        Peer.Account.SyncId += 5;
        Neighbours.Backend.SendFocusIn();
        StepToRequest(2);
        Book(13);
        ChestHelper.Instance.UpdateLevelLumoChestId();
        LifeStatusHelper.Instance.AddUnlimitedLife(1);
        Settle();
        Assert.False(ChestHelper.Instance.UserHasLumoChest());
        Assert.Equal((13, 20, 0), (LevelHelper.Instance.GetHighestLevelUserWon(), InventoryHelper.Instance.CachedCoin, MapsShown));
        Assert.InRange(LifeStatusHelper.Instance.GetUnlimitedLifeTime(), 3590, 3610);
        Neighbours.Backend.SendGameStart();
        Settle();
        Assert.True(Peer.Account.Levels.ContainsKey(13) && IsAllTold);
    }

    /// <summary>The answer has waited for the player, and the time in it is long over. That is no trick with the clock.</summary>
    [Fact]
    public void Who_is_away_while_the_two_compare_keeps_unlimited_lives()
    {
        Absence.Watch();
        LifeStatusHelper.Instance.AddUnlimitedLife(2);
        Settle();
        Peer.Account.SyncId += 5;
        Peer.NextChanged(static _ => { });
        Peer.NextChanged(_ => Peer.Now += TimeSpan.FromHours(1));
        Neighbours.Backend.SendFocusIn();
        StepToRequest(2);
        World.Objects.Find<FocusListener>()!.Paused(true);
        Clock.Pass(3600);
        Settle();
        Assert.InRange(LifeStatusHelper.Instance.GetUnlimitedLifeTime(), 3590, 3610);
    }

    [Fact]
    public void A_present_is_added_to_what_the_player_has_and_confirmed()
    {
        Book(12);
        InventoryHelper.Instance.AddItemAmount(InventoryItemType.Hammer, 1, syncNow: false);
        LifeStatusHelper.Instance.Refill();
        Peer.Account.Present = new Fields { { 1, 50 }, { 2, -3 }, { 5, 2 }, { 12, 4 }, { 14, 600 } };
        Peer.Account.SyncId += 5;
        Neighbours.Backend.SendFocusIn();
        Settle();
        var inventory = Peer.Account.Inventory;
        Assert.Equal((60, 0, 2, 5), (inventory.Number(1), inventory.Number(2), inventory.Number(5), inventory.Number(12)));
        Assert.InRange(inventory.Number(14), 590, 600);
        Assert.Equal((60, false), (InventoryHelper.Instance.CachedCoin, InventoryHelper.Instance.AreThereUnsyncedItems()));
    }

    [Fact]
    public void A_backend_that_keeps_this_devices_progress_need_not_repeat_the_levels()
    {
        Win(12);
        Peer.Account.SyncId += 5;
        Peer.On(MessageTypes.SYNC_FULL_MSG, _ => new Fields { { 2, Peer.Account.Inventory }, { 7, 1 } });
        Neighbours.Backend.SendFocusIn();
        Settle();
        Assert.NotEmpty(Peer.Sent(MessageTypes.SYNC_FULL_MSG));
        Assert.Equal(12, LevelHelper.Instance.GetHighestLevelUserWon());
    }

    [Fact]
    public void A_login_that_is_not_accepted_any_more_is_made_anew()
    {
        Peer.Account.Token = "another one";
        Win(12);
        Assert.False(IsAllTold);
        Win(13);
        Assert.Equal([Progress, [MessageTypes.LOGIN_MSG], Progress], Peer.Asked[..3]);
        Assert.Equal(Peer.Account.UserId, UserIdHelper.Instance.UserId);
        Assert.True(IsAllTold);
    }

    /// <summary>Nobody else has played meanwhile, so the backend can't know better.</summary>
    [Fact]
    public void Trouble_after_such_a_login_costs_no_progress()
    {
        Peer.Account.IsRestored = true;
        Peer.NextRefused(ResultCodes.RESULT_INVALID_TOKEN);
        Peer.NextChanged(static _ => { });
        Peer.NextRefused(ResultCodes.RESULT_UNDER_MAINTENANCE);
        foreach (var level in (int[])[12, 13, 14]) Win(level);
        Assert.Equal([MessageTypes.SYNC_FULL_MSG], Peer.Asked[2]);
        Assert.Equal((14, 30), (LevelHelper.Instance.GetHighestLevelUserWon(), InventoryHelper.Instance.CachedCoin));
        Assert.Equal((14, 30), (Peer.Account.Levels.Keys.Max(), Peer.Account.Inventory.Number(1)));
    }

    /// <summary>The new account is empty.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_backend_that_has_lost_the_player_hears_all_that_the_device_knows(bool comparesAll)
    {
        Win(61);
        Assert.True(IsAllTold);
        Peer.Account.Token = "another one";
        BackendCaller.Instance.Send(new Probe());
        Settle();
        BackendCaller.Instance.Send(new Probe());
        Settle();
        Assert.Empty(Peer.Account.Levels);
        if (comparesAll) Neighbours.Backend.SendFocusIn();
        else Neighbours.Backend.SendGameStart();
        Settle();
        Assert.Equal((61, 10), (LevelHelper.Instance.GetHighestLevelUserWon(), InventoryHelper.Instance.CachedCoin));
        Assert.Equal((61, 10, comparesAll), (Assert.Single(Peer.Account.Levels.Keys), Peer.Account.Inventory.Number(1), Peer.Sent(MessageTypes.SYNC_FULL_MSG).Any()));
    }

    [Fact]
    public void A_level_that_was_begun_before_the_first_login_gives_back_what_it_has_cost()
    {
        LifeStatusHelper.Instance.Refill();
        UserIdHelper.Instance.UserId = 0;
        LevelTry.Begin();
        BackendCaller.Instance.Send(new Probe());
        Settle();
        Assert.NotEqual(0, UserIdHelper.Instance.UserId);
        LevelTry.Recover();
        Assert.Equal(5, LifeStatusHelper.Instance.GetNumberOfLives());
    }

    [Fact]
    public void What_waits_for_a_login_goes_on_whatever_that_brings()
    {
        Peer.On(MessageTypes.LOGIN_MSG, _ => new Fields { { 1, new Fields { { 1, Peer.Account.UserId }, { 2, Peer.Account.Token } } }, { 2, long.MaxValue } });
        UserIdHelper.Instance.UserId = 0;
        var probe = new Probe();
        BackendCaller.Instance.Send(probe);
        Settle();
        Assert.Equal(["done"], probe.Heard);
        Assert.IsType<ArgumentOutOfRangeException>(Assert.Single(TakeFailures()));
    }

    [Fact]
    public void A_deleted_account_wipes_the_device_once_however_often_the_backend_says_so()
    {
        LifeStatusHelper.Instance.AddUnlimitedLife(1);
        Peer.Account.IsDeleted = true;
        BackendCaller.Instance.Send(new Probe());
        BackendCaller.Instance.Send(new Probe());
        for (var patience = 10_000; UserIdHelper.Instance.UserId != 0 && patience > 0; patience--)
        {
            Step();
            Thread.Sleep(1);
        }
        Book(1);
        Settle();
        Assert.Equal((1, 0), (LevelHelper.Instance.GetHighestLevelUserWon(), LifeStatusHelper.Instance.GetUnlimitedLifeTime()));
        // what has waited meanwhile goes out under the new account
        Assert.All(Peer.Requests.Zip(Peer.Asked), static request => Assert.True(request.First.Inner(1).Number(1) != 0 || request.Second is [MessageTypes.LOGIN_MSG]));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_logs_in_again_gets_back_what_the_account_has(bool isLostAtFirst)
    {
        Peer.Account.IsRestored = true;
        Peer.Account.Levels[40] = (900, 3);
        Peer.Account.Inventory = new Fields { { 1, 777 } };
        Peer.Account.LastDevice = "another device";
        UserIdHelper.Instance.Reset();
        if (isLostAtFirst)
        {
            Peer.NextChanged(static _ => { });
            Peer.NextLost();
        }
        BackendCaller.Instance.Send(new Probe());
        BackendCaller.Instance.Send(new Probe());
        Settle();
        if (isLostAtFirst) Win(1);
        // first of all: what waits could tell the account of the new installation's empty purse
        Assert.Equal([[MessageTypes.LOGIN_MSG], [MessageTypes.SYNC_FULL_MSG]], Peer.Asked[..2]);
        Assert.Equal(2, Peer.Sent(MessageTypes.GET_TEAM_INFO_MSG).Length);
        Assert.Equal((40, 777, 1), (LevelHelper.Instance.GetHighestLevelUserWon(), InventoryHelper.Instance.CachedCoin, MapsShown));
    }

    /// <summary>Each stands for a way in which a request can fail, and says whether it may have been done all the same.</summary>
    public static TheoryData<string, Action<Peer>, bool> Failures => new()
    {
        { "maintenance", static peer => peer.NextRefused(ResultCodes.RESULT_UNDER_MAINTENANCE), false },
        { "too many requests", static peer => peer.NextRefused(ResultCodes.RESULT_THROTTLE), false },
        { "a code from the future", static peer => peer.NextRefused((ResultCodes)10), true },
        { "cut off", static peer => peer.NextLost(), true },
        { "a broken server in between", static peer => peer.NextReplied("502 Bad Gateway", []), true },
        { "its error page", static peer => peer.NextReplied("502 Bad Gateway", "<html>"u8.ToArray()), true },
        { "nothing said about the command", static peer => peer.NextChanged(static answer => answer.Remove(2)), true },
        { "said about another", static peer => peer.NextMessageChanged(static message => message.Set(3, 5)), true },
        { "said about something else", static peer => peer.NextMessageChanged(static message => message.Set(1, 2)), true },
        { "refused by itself", static peer => peer.NextMessageChanged(static message => message.Set(4, 1)), false },
        { "unreadable", static peer => peer.NextMessageChanged(static message => message.Add(2, "text")), true },
    };

    [Theory]
    [MemberData(nameof(Failures))]
    public void A_command_hears_once_how_it_went(string what, Action<Peer> fail, bool mayBeDone)
    {
        var syncId = FastPropertiesHelper.Instance.SyncId = 4;
        fail(Peer);
        var (failing, after) = (new Probe(), new Probe());
        BackendCaller.Instance.Send(failing);
        BackendCaller.Instance.Send(after);
        Settle();
        Assert.Equal($"{what}: {(mayBeDone ? "may be done" : "not done")}", $"{what}: {string.Join(", ", failing.Heard)}");
        Assert.Equal(["done"], after.Heard);
        Assert.Equal(syncId, FastPropertiesHelper.Instance.SyncId);
    }

    [Fact]
    public void What_reaches_nobody_is_not_done()
    {
        ServiceAddresses.Current = new ServiceAddresses { Backend = "http://127.0.0.1:1" };
        var probe = new Probe();
        BackendCaller.Instance.Send(probe);
        Settle();
        Assert.Equal(["not done"], probe.Heard);
    }

    [Fact]
    public void What_is_never_answered_may_be_done()
    {
        var probe = new Probe();
        Peer.NextIgnored();
        BackendCaller.Instance.Send(probe);
        NetTest.StepUntil(World, () => Peer.Requests.Length > 0);
        // the patience of the game may end before a busy machine has sent anything, so the network ends instead
        HttpConnections.Instance.IsCut = true;
        Settle();
        Assert.Equal(["may be done"], probe.Heard);
    }

    [Theory]
    [InlineData(true, true, "SYNC_LEVEL_MSG SYNC_LEVEL_MSG SYNC_LEVEL_MSG")]
    [InlineData(true, false, "SYNC_LEVEL_MSG SYNC_FULL_MSG SYNC_FULL_MSG")]
    [InlineData(false, false, "LOGIN_MSG LOGIN_MSG LOGIN_MSG")]
    public void A_backend_that_always_says_out_of_sync_is_not_asked_for_ever(bool hasAccount, bool isSameDevice, string asked)
    {
        if (!hasAccount) UserIdHelper.Instance.UserId = 0;
        for (var i = 0; i < 9; i++)
            Peer.NextReplied("200 OK", new Fields { { 1, (long)ResultCodes.RESULT_OUT_OF_SYNC }, { 4, isSameDevice ? UserIdHelper.Instance.DeviceId : "another" } }.Write());
        Win(12);
        Assert.Equal(asked, string.Join(' ', Peer.Asked.Select(static types => types[0])));
        Assert.False(IsAllTold);
    }

    [Fact]
    public void A_backend_that_refuses_its_own_login_is_not_asked_for_ever()
    {
        Peer.On(MessageTypes.LOGIN_MSG, _ => new Fields { { 1, new Fields { { 1, Peer.Account.UserId }, { 2, "not the token" }, { 5, 1 } } } });
        UserIdHelper.Instance.UserId = 0;
        var probe = new Probe();
        BackendCaller.Instance.Send(probe);
        Settle();
        Assert.Equal([[MessageTypes.LOGIN_MSG], [MessageTypes.SYNC_FULL_MSG]], Peer.Asked);
        Assert.Equal(["may be done"], probe.Heard);
    }

    /// <summary>Whoever says so means somebody else, and would say it again after each new beginning.</summary>
    [Fact]
    public void Who_has_no_account_can_not_lose_it()
    {
        Book(12);
        UserIdHelper.Instance.UserId = 0;
        Peer.NextRefused(ResultCodes.RESULT_DELETED_USER);
        BackendCaller.Instance.Send(new Probe());
        Settle();
        Assert.Equal((12, 10), (LevelHelper.Instance.GetHighestLevelUserWon(), InventoryHelper.Instance.CachedCoin));
    }

    private static void Book(int level)
    {
        LevelHelper.Instance.SaveOrUpdateLevel(level, 500, 2);
        InventoryHelper.Instance.AddItemAmount(InventoryItemType.Coins, 10, syncNow: false);
    }

    private void Win(int level)
    {
        Book(level);
        Neighbours.Backend.SendLevelWin();
        Settle();
    }
}
