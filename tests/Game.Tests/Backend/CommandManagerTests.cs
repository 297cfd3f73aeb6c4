using Lumo.Game.Backend;
using Lumo.Game.Core.Net;
using Lumo.Game.Data;
using Lumo.Game.Loading;
using Lumo.Game.Protocol;
using Lumo.Game.Start;
using Lumo.Game.Store;
using Lumo.Game.Tests.Store;

namespace Lumo.Game.Tests.Backend;

public class CommandManagerTests : BackendTest
{
    private const string Turn = "GET_INFO_MSG PING_MSG", Events = "CL_STATUS_MSG GET_EVENTS_MSG ST_STATUS_MSG";

    /// <summary>What was asked since the last look, a line for each request.</summary>
    private string Asked
    {
        get
        {
            Settle();
            var asked = string.Join('\n', Peer.Asked.Select(static types => string.Join(' ', types)));
            Peer.Forget();
            return asked;
        }
    }

    [Fact]
    public void A_new_player_gets_an_account_and_then_tells_everything()
    {
        Win(1);
        DailyBonusHelper.Instance.WaitForClaim();
        ChestHelper.Instance.UpdateLevelLumoChestId();
        _ = new TeamChangeCommand(TeamChange.Join, 7, 3);
        Neighbours.Backend.SendGameStart();
        Assert.Equal($"LOGIN_MSG\n{Turn}\nSYNC_LEVEL_MSG SYNC_INVENTORY_MSG SYNC_CHEST_MSG DAILY_CLAIM_MSG {Events} TEAM_CHANGE_MSG", Asked);
        Assert.Equal((500, 2), Peer.Account.Levels[1]);
        Assert.Equal((10, 2), (Peer.Account.Inventory.Number(1), Peer.Account.Chest));
        Neighbours.Backend.SendGameStart();
        Assert.Equal($"GET_INFO_MSG {Events}", Asked);
    }

    [Fact]
    public void A_win_is_told_at_once_and_not_again_by_the_map_that_follows()
    {
        Neighbours.Backend.SendGameStart();
        _ = Asked;
        HalyardSceneManager.CurrentScene = Scenes.GamePlay;
        Neighbours.Backend.SendGameStart();
        Assert.Equal("", Asked);

        Win(1);
        Peer.NextRefused(ResultCodes.RESULT_UNDER_MAINTENANCE);
        Neighbours.Backend.SendLevelWin();
        Assert.Equal("SYNC_LEVEL_MSG SYNC_INVENTORY_MSG", Asked);
        HalyardSceneManager.CurrentScene = Scenes.Map;
        Neighbours.Backend.SendGameStart();
        Assert.Equal($"GET_INFO_MSG SYNC_LEVEL_MSG SYNC_INVENTORY_MSG {Events}", Asked);
    }

    [Theory]
    [InlineData(5, "mine", true)]
    [InlineData(6, "mine", true)]
    [InlineData(4, "mine", false)]
    [InlineData(7, "mine", false)]
    [InlineData(5, "skip", true)]
    [InlineData(5, "another", false)]
    [InlineData(5, "", false)]
    public void A_ping_finds_out_whether_the_two_still_agree(int syncId, string device, bool agree)
    {
        Neighbours.Backend.SendGameStart();
        _ = Asked;
        FastPropertiesHelper.Instance.SyncId = 5;
        Peer.Account.SyncId = syncId;
        if (device != "mine") Peer.Account.LastDevice = device;
        HalyardDateTime.GoOffline();
        Neighbours.Backend.SendFocusIn();
        Assert.StartsWith(agree ? Turn : $"{Turn}\nSYNC_FULL_MSG", Asked);
        Assert.True(HalyardDateTime.IsSet());
    }

    [Fact]
    public void A_failed_ping_is_tried_three_times_and_the_clock_is_the_devices_again()
    {
        Neighbours.Backend.SendGameStart();
        _ = Asked;
        for (var i = 0; i < 9; i++) Peer.NextRefused(ResultCodes.RESULT_UNDER_MAINTENANCE);
        Neighbours.Backend.SendFocusIn();
        for (var i = 0; i < 6; i++)
        {
            Settle();
            Seconds(0.5);
        }
        Assert.Equal($"{Turn}\nPING_MSG\nPING_MSG", Asked);
        Assert.False(HalyardDateTime.IsSet());
    }

    [Fact]
    public void An_answer_from_before_the_player_was_away_changes_nothing()
    {
        Absence.Watch();
        Neighbours.Backend.SendGameStart();
        _ = Asked;
        HalyardDateTime.GoOffline();
        Peer.Switches = 1 << 8;
        Peer.LeastVersion = 9999;
        Neighbours.Backend.SendFocusIn();
        StepToRequest();
        World.Objects.Find<FocusListener>()!.Paused(true);
        Settle();
        Assert.False(HalyardDateTime.IsSet() || LifeHackHelper.FeatureFlagLifeHack || HalyardNativeTools.Instance.ForceUpdateMessageWasDisplayingBefore);

        World.Objects.Find<FocusListener>()!.Paused(false);
        Settle();
        Assert.True(HalyardDateTime.IsSet() && LifeHackHelper.FeatureFlagLifeHack && HalyardNativeTools.Instance.ForceUpdateMessageWasDisplayingBefore);
    }

    /// <summary>A tournament that the backend says nothing about holds up no other news.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_map_plays_the_news_once_when_all_of_it_is_known(bool hasTournament)
    {
        Neighbours.Backend.SendGameStart();
        _ = Asked;
        var map = new Map();
        Neighbours.Map = map;
        Peer.On(MessageTypes.GET_EVENTS_MSG, static _ => null);
        if (hasTournament) Peer.On(MessageTypes.ST_STATUS_MSG, static _ => new Fields { { 1, 1 } });
        Neighbours.Backend.SendGameStart();
        Settle();
        Assert.Equal(1, map.Plays);
    }

    [Fact]
    public void Who_comes_back_from_paying_is_asked_nothing_until_it_is_done()
    {
        var till = new Till();
        Neighbours.Payment = till;
        Neighbours.Backend.SendGameStart();
        _ = Asked;
        StorePurchase.Begin(StoreManager.CoinPacks[0], static () => { });
        Neighbours.Backend.SendFocusIn();
        Assert.Equal("", Asked);
        till.Charges[0].Ended(true);
        Neighbours.Backend.SendFocusIn();
        Assert.NotEqual("", Asked);
    }

    [Fact]
    public void Lives_that_came_back_too_soon_bring_the_backends_progress()
    {
        Peer.Switches = 1 << 8;
        Neighbours.Backend.SendGameStart();
        _ = Asked;
        LifeStatusHelper.Instance.Refill();
        for (var i = 0; i < 3; i++) LifeStatusHelper.Instance.UseLife();
        _ = Asked;
        // the device's clock is turned on by two hours, while the true time stands still
        Clock.Pass(7200);
        Peer.Account.Inventory = new Fields { { 1, 777 }, { 12, 3 } };
        Neighbours.Backend.SendFocusIn();
        Assert.StartsWith($"{Turn}\nSYNC_FULL_MSG", Asked);
        Assert.Equal((true, true, 777, 1), (LifeHackHelper.IsHacked, LifeHackHelper.IsRestored, InventoryHelper.Instance.CachedCoin, MapsShown));
        Neighbours.Backend.SendGameStart();
        Assert.Equal("", Asked);
        LifeHackHelper.SendEvent(static (_, _) => { });
        Neighbours.Backend.SendGameStart();
        Assert.Equal($"SYNC_INVENTORY_MSG {Events}", Asked);
    }

    [Fact]
    public void Without_a_backend_everything_ends_at_once()
    {
        ServiceAddresses.Current = new ServiceAddresses();
        var ended = 0;
        Neighbours.Backend.SyncInventory(() => ended++);
        var probe = new Probe();
        BackendCaller.Instance.Send(probe);
        Assert.Equal((1, "not done"), (ended, string.Join(' ', probe.Heard)));
        Assert.Equal("", Asked);
    }

    private sealed class Map : IMap
    {
        public int Plays { get; private set; }

        public void RestartAnimations() => Plays++;
    }

    private static void Win(int level)
    {
        LevelHelper.Instance.SaveOrUpdateLevel(level, 500, 2);
        InventoryHelper.Instance.AddItemAmount(InventoryItemType.Coins, 10, syncNow: false);
    }
}
