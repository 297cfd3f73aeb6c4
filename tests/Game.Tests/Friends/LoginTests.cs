using Lumo.Game.Backend;
using Lumo.Game.Data;
using Lumo.Game.Friends;
using Lumo.Game.Loading;
using Lumo.Game.Protocol;
using Lumo.Game.Store;
using Lumo.Game.Tests.Backend;
using Lumo.Game.Tests.Store;

namespace Lumo.Game.Tests.Friends;

/// <summary>The way into a network of friends and out of it.</summary>
public class LoginTests : BackendTest
{
    private const int TheSame = 1234, Another = 77;

    public LoginTests()
    {
        _ = new SceneObject("Camera") { new Camera(), new SpriteButtonListener() }.Enter();
        _ = DialogLibrary.Build().Enter();
        LogIn(TheSame);
        LevelHelper.Instance.SaveOrUpdateLevel(3, 100, 1);
        InventoryHelper.Instance.SetInitialValues();
    }

    private static UserIdHelper Player => UserIdHelper.Instance;

    /// <summary>
    /// An account that is new there gets a present; one that was there before comes back with its own progress. The backend knows
    /// by then all that was won without it.
    /// </summary>
    [Theory]
    [InlineData(TheSame, 1, 3, 300, 0)]
    [InlineData(TheSame, 0, 3, 200, 0)]
    [InlineData(Another, 2, 40, 0, TheSame)]
    [InlineData(Another, 0, 40, 0, 0)]
    public void A_login_links_the_account_or_brings_back_the_one_that_is_linked(long user, int kind, int level, int coins, long kept)
    {
        Neighbours.Friends = new Network(true, true, false);
        Peer.On(MessageTypes.FB_CONNECT_MSG, _ =>
        {
            Assert.Equal((3, 200), (Assert.Single(Peer.Account.Levels.Keys), Peer.Account.Inventory.Number(1)));
            if (user == Another)
                (Peer.Account.UserId, Peer.Account.Token, Peer.Account.LastDevice, Peer.Account.Inventory, Peer.Account.Levels[40]) = (Another, "secret", "the other", [], (900, 3));
            return new Fields { { 1, new Fields { { 1, user }, { 2, Peer.Account.Token }, { 3, "pip" }, { 4, "proof" } } }, { 2, kind } };
        });
        var answers = new List<bool>();
        LoginUtils.StartLogin("settings", FacebookDialogRequest.LoginInOk, answers.Add);
        Settle();
        Assert.Equal([true], answers);
        Assert.Equal("proof", Assert.Single(Peer.Sent(MessageTypes.FB_CONNECT_MSG)).Text(1));
        Assert.Equal((user, "pip", level, coins), (Player.UserId, Player.FacebookId, LevelHelper.Instance.GetHighestLevelUserWon(), InventoryHelper.Instance.CachedCoin));
        Assert.Equal(kept, Player.OldUserId);
        Assert.Equal((1, FacebookDialogRequest.LoginInOk), (MapsShown, LoginUtils.LatestEvent));
    }

    /// <summary>Whoever takes the money may say so at any time, and forgets it when the game has heard it.</summary>
    [Fact]
    public void What_turns_out_to_be_paid_during_a_login_comes_along_to_the_other_account()
    {
        Neighbours.Friends = new Network(true);
        var till = new Till();
        Neighbours.Payment = till;
        StorePurchase.DeliverLate();
        StorePurchase.Begin(StoreManager.CoinPacks[1], static () => { });
        till.Charges[0].Ended(false);
        Peer.On(MessageTypes.FB_CONNECT_MSG, _ =>
        {
            till.TellPaid!(till.Orders[0]);
            (Peer.Account.UserId, Peer.Account.Token, Peer.Account.LastDevice, Peer.Account.Inventory) = (Another, "secret", "the other", []);
            return new Fields { { 1, new Fields { { 1, Another }, { 2, "secret" }, { 3, "pip" }, { 4, "proof" } } } };
        });
        LoginUtils.StartLogin("settings", FacebookDialogRequest.LoginInOk);
        Settle();
        Assert.Equal((Another, 1, 600), (Player.UserId, till.Consumed, InventoryHelper.Instance.CachedCoin));
    }

    /// <summary>Another device has played meanwhile, or the answer to what was told last got lost.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_backend_that_is_ahead_of_the_game_does_not_stop_a_login(bool isPlayedElsewhere)
    {
        Neighbours.Friends = new Network(true);
        if (isPlayedElsewhere) Peer.Account.PlayElsewhere();
        else Peer.Account.SyncId++;
        var isTold = false;
        Peer.On(MessageTypes.FB_CONNECT_MSG, _ =>
        {
            isTold = Peer.Account.Levels.ContainsKey(3);
            return new Fields { { 1, new Fields { { 1, TheSame }, { 2, Peer.Account.Token }, { 3, "pip" }, { 4, "proof" } } } };
        });
        var answers = new List<bool>();
        LoginUtils.StartLogin("settings", FacebookDialogRequest.LoginInOk, answers.Add);
        Settle();
        Assert.Equal((true, !isPlayedElsewhere), (Assert.Single(answers), isTold));
    }

    /// <summary>Until then there is no progress to play on with.</summary>
    [Fact]
    public void Nothing_answers_until_the_progress_of_the_other_account_is_there()
    {
        LoadingScreenDisplayer.Create();
        Neighbours.Friends = new Network(true);
        Peer.On(MessageTypes.FB_CONNECT_MSG, _ =>
        {
            (Peer.Account.UserId, Peer.Account.Token) = (Another, "secret");
            Peer.NextIgnored();
            return new Fields { { 1, new Fields { { 1, Another }, { 2, "secret" }, { 3, "pip" }, { 4, "proof" } } } };
        });
        LoginUtils.StartLogin("settings", FacebookDialogRequest.LoginInOk);
        StepToRequest(3);
        Seconds(1);
        Assert.Equal((Another, true), (Player.UserId, HalyardSceneManager.IsBusy));
    }

    /// <summary>The network refuses, never answers or fails; or the backend doesn't take what it has said.</summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(null, false)]
    [InlineData(null, true)]
    [InlineData(true, false)]
    public void A_login_that_fails_leaves_the_player_alone_and_offers_another_try(bool? answer, bool isBroken)
    {
        Neighbours.Friends = new Network(answer is { } said ? [said] : []) { IsBroken = isBroken };
        Peer.On(MessageTypes.FB_CONNECT_MSG, static _ => new Fields { { 2, 1 } });
        var answers = new List<bool>();
        LoginUtils.StartLogin("settings", FacebookDialogRequest.LoginInOk, answers.Add);
        Settle();
        Clock.Pass(240);
        Settle();
        if (isBroken) TakeFailures();
        Assert.Equal([false], answers);
        Assert.Equal((TheSame, null, 200, 0), (Player.UserId, Player.FacebookId, InventoryHelper.Instance.CachedCoin, MapsShown));
        Assert.IsType<FacebookNotConnectedDialog>(DialogManager.Instance.GetActiveDialog());
    }

    [Theory]
    [InlineData(new[] { true, false }, FacebookDialogRequest.LogOutOk)]
    [InlineData(new[] { false }, FacebookDialogRequest.LogoutFailed)]
    [InlineData(new bool[0], FacebookDialogRequest.LogoutFailed)]
    public void A_logout_always_ends(bool[] answers, FacebookDialogRequest end)
    {
        Neighbours.Friends = new Network(answers);
        Player.FacebookId = "pip";
        LoginUtils.StartLogout();
        Settle();
        Clock.Pass(60);
        Settle();
        Assert.Equal((1, end), (MapsShown, LoginUtils.LatestEvent));
        Assert.Equal((TheSame, end == FacebookDialogRequest.LogOutOk, 3), (Player.UserId, Player.FacebookId == null, LevelHelper.Instance.GetHighestLevelUserWon()));
    }

    /// <summary>No other device has played with this account, so the backend needs no protection from this one.</summary>
    [Fact]
    public void A_logout_whose_answer_gets_lost_costs_no_progress()
    {
        FbConnectAndLinkServices.SwitchUser(TheSame, Player.Token, "pip", "proof");
        Settle();
        Peer.NextLost();
        LoginUtils.StartLogout();
        Settle();
        LevelHelper.Instance.SaveOrUpdateLevel(4, 100, 1);
        Neighbours.Backend.SendLevelWin();
        Settle();
        Assert.Equal((FacebookDialogRequest.LogoutFailed, 4), (LoginUtils.LatestEvent, LevelHelper.Instance.GetHighestLevelUserWon()));
    }

    [Fact]
    public void A_logout_brings_back_the_account_before_the_login()
    {
        Neighbours.Friends = new Network(true) { Asked = () => (Peer.Account.UserId, Peer.Account.Token) = (Another, "secret") };
        (Player.FacebookId, Player.OldUserId, Player.OldUserToken) = ("pip", Another, "secret");
        LoginUtils.StartLogout();
        Settle();
        Assert.Equal((Another, null, 0), (Player.UserId, Player.FacebookId, Player.OldUserId));
        Assert.Equal((1, FacebookDialogRequest.LogOutOk), (MapsShown, LoginUtils.LatestEvent));
    }
}
