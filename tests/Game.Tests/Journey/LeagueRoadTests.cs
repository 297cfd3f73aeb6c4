using Lumo.Game.Core.Net;
using Lumo.Game.Data;
using Lumo.Game.Events;
using Lumo.Game.Loading;
using Lumo.Game.Map;
using Lumo.Game.Protocol;
using Lumo.Game.Tests.Backend;
using Lumo.Game.Tests.Data;

namespace Lumo.Game.Tests.Journey;

/// <summary>The way of a champion through the league.</summary>
public sealed class LeagueRoadTests : SavedGameTest
{
    private readonly Peer _peer = new();

    public LeagueRoadTests()
    {
        File.WriteAllText(Path.Combine(Game.Folder, "services.json"), $$"""{ "backend": "{{_peer.Address}}" }""");
        Game.Play(static () => LevelHelper.Instance.SaveOrUpdateLevel(1800, 1000, 3));
    }

    [Fact]
    public void A_champion_joins_wins_a_stage_and_takes_the_prize()
    {
        var league = new LeaguePeer(_peer);
        league.TakeClaims();
        using var road = new Road(Game.Folder);
        road.Until(() =>
        {
            road.PressOn();
            return road.World.Objects.Find<CLEnterenceDialog>()?.Object.CollectBelow<TextField>() is [{ Focused: true }];
        }, "the question for a name");
        road.World.Input.Type("  Pip <b>the</b>   second of that name");
        road.UntilMap();
        Assert.Equal(("Pip the second ", ClStatusType.CONNECTED), (league.Nickname, league.Status));
        Assert.Equal((1, 2, Episodes.MapPicture(0)), (ChampionsLeagueHelper.Instance.LevelNo, ChampionsLeagueHelper.Instance.Rank, MapManager.Instance!.Page.BackgroundImage.Picture));

        var coins = InventoryHelper.Instance.CachedCoin;
        road.TapLevelButton();
        road.Until(() =>
        {
            road.PressOn();
            return !DialogManager.Instance.AreThereActiveDialogs && HalyardSceneManager.CurrentScene == Scenes.GamePlay;
        }, "the stage");
        road.UntilLevel(3);
        road.Win();
        road.UntilMap();
        road.Until(() => league.Stage == 2, "word of the win");
        Assert.Equal((5, true), (ChampionsLeagueHelper.Instance.Level, league.Stars > 0));
        Assert.Equal(1800, LevelHelper.Instance.GetHighestLevelUserWon());

        (league.Status, league.Seconds) = (ClStatusType.FINISHED, 0);
        ComeBack(road);
        road.Until(() => DialogManager.Instance.GetActiveDialog() is CLRewardsDialog, "the end of the league");
        road.UntilMap();
        // on a busy machine the backend's answer takes longer in the game's time
        road.Until(() => InventoryHelper.Instance.CachedCoin == coins + 600 && InventoryHelper.Instance.DelayedCoins == 0, "coins that have landed");
        road.Seconds(5);
        Assert.Equal((ClStatusType.CLOSED, ClStatusType.CLOSED, coins + 600, 0), (league.Status, ChampionsLeagueHelper.Instance.Status, InventoryHelper.Instance.CachedCoin, InventoryHelper.Instance.DelayedCoins));
        Assert.Equal((2, Episodes.MapPicture(Episodes.Count)), (ChampionsLeagueHelper.Instance.Rank, MapManager.Instance!.Page.BackgroundImage.Picture));
    }

    [Fact]
    public void A_prize_that_can_not_be_claimed_waits_for_another_time()
    {
        var league = new LeaguePeer(_peer) { Status = ClStatusType.FINISHED, Seconds = 0, Stage = 4 };
        using var road = new Road(Game.Folder);
        road.Until(() =>
        {
            road.PressOn();
            return DialogManager.Instance.GetActiveDialog() is CLRewardsDialog dialog && dialog.CanHandleBackButton();
        }, "a claim that has failed");
        var coins = InventoryHelper.Instance.CachedCoin;
        road.World.Input.Press(Key.Escape);
        road.Until(static () => DialogManager.Instance.GetActiveDialog() == null, "the map behind it");
        Assert.Equal(ClStatusType.FINISHED, ChampionsLeagueHelper.Instance.Status);

        league.TakeClaims();
        road.UntilMap();
        road.Seconds(5);
        Assert.Null(DialogManager.Instance.GetActiveDialog());
        ComeBack(road);
        road.Until(static () => DialogManager.Instance.GetActiveDialog() is CLRewardsDialog, "the next offer");
        road.UntilMap();
        Assert.Equal((ClStatusType.CLOSED, coins + 600), (ChampionsLeagueHelper.Instance.Status, InventoryHelper.Instance.CachedCoin));
    }

    [Fact]
    public void A_prize_is_paid_once_though_the_claim_never_arrived()
    {
        var league = new LeaguePeer(_peer) { Status = ClStatusType.FINISHED, Seconds = 0, Stage = 4 };
        using var road = new Road(Game.Folder);
        road.Until(() =>
        {
            if (DialogManager.Instance.GetActiveDialog() is CLRewardsDialog) return true;
            road.PressOn();
            return false;
        }, "the end of the league");
        var coins = InventoryHelper.Instance.CachedCoin;
        _peer.NextReplied("200 OK", []);
        road.UntilMap();
        Assert.Equal((ClStatusType.FINISHED, coins + 600), (league.Status, InventoryHelper.Instance.CachedCoin));

        league.TakeClaims();
        ComeBack(road);
        road.Until(() => league.Status == ClStatusType.CLOSED, "the claim once more");
        road.UntilMap();
        Assert.Equal(coins + 600, InventoryHelper.Instance.CachedCoin);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_prize_is_paid_once_though_the_game_was_closed_before_the_answer(bool isTaken)
    {
        var league = new LeaguePeer(_peer) { Status = ClStatusType.FINISHED, Seconds = 0, Stage = 4 };
        league.TakeClaims();
        int coins;
        using (var road = new Road(Game.Folder))
        {
            road.Until(() =>
            {
                if (DialogManager.Instance.GetActiveDialog() is CLRewardsDialog) return true;
                road.PressOn();
                return false;
            }, "the end of the league");
            road.Seconds(2);
            road.Until(static () => HttpConnections.Instance.Open == 0, "silence");
            coins = InventoryHelper.Instance.CachedCoin;
            if (!isTaken) _peer.NextIgnored();
            ((CLRewardsDialog)DialogManager.Instance.GetActiveDialog()!).ClaimClicked();
            road.Until(static () => HttpConnections.Instance.Open > 0, "the claim");
            // the game stands still, so that it can't hear the answer
            Assert.True(SpinWait.SpinUntil(() => isTaken ? league.Status == ClStatusType.CLOSED : _peer.Sent(MessageTypes.CL_CLAIM_MSG).Length > 0, 20_000));
        }
        using (var road = new Road(Game.Folder))
        {
            road.UntilMap();
            road.Until(() => league.Status == ClStatusType.CLOSED, "the claim once more");
            road.Seconds(2);
            Assert.Equal((ClStatusType.CLOSED, coins + 600), (ChampionsLeagueHelper.Instance.Status, InventoryHelper.Instance.CachedCoin));
        }
    }

    public override void Dispose()
    {
        base.Dispose();
        _peer.Dispose();
    }

    /// <summary>After a moment elsewhere.</summary>
    private static void ComeBack(Road road)
    {
        road.World.Pause(true);
        road.World.Pause(false);
    }
}
