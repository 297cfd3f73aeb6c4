using Lumo.Game.Backend;
using Lumo.Game.Data;
using Lumo.Game.Events;
using Lumo.Game.Protocol;
using Lumo.Game.Start;
using Lumo.Game.Tests.Backend;

namespace Lumo.Game.Tests.Events;

public sealed class StarTournamentTests : BackendEventTest
{
    private const int Type = EventTypes.StarTournament;
    private const string Key = "StarTournament1234";

    private static StarTournamentEventManager Tournament => Events.StarTournament!;

    [Theory]
    [InlineData(4 * Hour, 31, true)]
    [InlineData(3 * Hour, 31, false)]
    [InlineData(4 * Hour, 32, false)]
    public void It_is_announced_to_those_who_can_still_take_part(int seconds, int minLevel, bool announced)
    {
        Announce(Type, seconds, minLevel: minLevel);
        Assert.Equal(announced, Tournament.ShouldShowAnnouncementPopup);
        Tournament.AnnouncementPopupAnimationPlayed();
        Assert.False(Tournament.ShouldShowAnnouncementPopup);
    }

    [Theory]
    [InlineData("41:1:55:7", StarTournamentStatus.Open, 55, 7, false)]
    [InlineData("40:2:55:7", StarTournamentStatus.Joined, 55, 7, false)] // joined under an earlier number
    [InlineData("40:3:55:7", StarTournamentStatus.Error, 0, 0, true)]
    [InlineData("41:2:55", StarTournamentStatus.Error, 0, 0, false)]
    public void What_is_stored_counts_for_its_own_event(string stored, StarTournamentStatus status, int group, int rank, bool isNews)
    {
        Store.UpdateOrCreateValueByKey(Key, stored);
        Announce(Type, 4 * Hour);
        Assert.Equal((status, group, rank, isNews), (Tournament.Status, Tournament.GroupId, Tournament.Rank, Tournament.ShouldShowAnnouncementPopup));
    }

    [Fact]
    public void From_joining_to_the_reward()
    {
        Announce(Type, 4 * Hour, data: """{"rewards":[{"id":1,"amount":500,"rank":2},{"id":5,"amount":3,"rank":2}]}""");
        Answer(StarTournamentStatus.Joined, rank: 2, (77, 9), (User, 5));
        Assert.True(Ask());
        Assert.Equal((0, 1), (Peer.Sent(MessageTypes.ST_STATUS_MSG)[0].Number(2), Peer.Sent(MessageTypes.ST_STATUS_MSG)[0].Number(1)));
        Assert.Equal((StarTournamentStatus.Joined, 55, 2, true, false),
            (Tournament.Status, Tournament.GroupId, Tournament.Rank, Tournament.ShouldShowInfoPopup, Tournament.ShouldShowClaimButton));

        Clock.Pass(5 * Hour);
        Assert.True(Ask());
        Assert.True(Tournament.ShouldShowClaimButton);
        // it stays until its reward is taken, whatever comes next
        Announce(Type, Day, id: 42);
        Assert.Equal(41, Tournament.EventId);

        Peer.On(MessageTypes.ST_CLAIM_MSG, static _ => new Fields { { 1, 0 } });
        Claim(expected: false);
        Assert.Equal(StarTournamentStatus.Joined, Tournament.Status);
        Peer.On(MessageTypes.ST_CLAIM_MSG, static asked => new Fields { { 1, asked.Number(1) == 55 ? 1 : 0 } });
        Claim(expected: true);
        Assert.Equal((StarTournamentStatus.Claimed, false), (Tournament.Status, Tournament.ShouldShowClaimButton));

        // the next one takes its place
        Answer(StarTournamentStatus.Open, rank: 0);
        Neighbours.Backend.SendGameStart();
        Settle();
        Assert.Equal((42, StarTournamentStatus.Open), (Tournament.EventId, Tournament.Status));
    }

    [Fact]
    public void A_reward_is_not_given_twice_when_the_dialog_fails()
    {
        Store.UpdateOrCreateValueByKey(Key, "41:2:55:1");
        Announce(Type, 0);
        Peer.On(MessageTypes.ST_CLAIM_MSG, static _ => new Fields { { 1, 1 } });
        Tournament.ClaimRewards(new(InventoryItemType.Coins, 500, 1), static _ => throw new InvalidOperationException("The dialog is gone."));
        Settle();
        Assert.Single(TakeFailures());
        Assert.Equal(StarTournamentStatus.Claimed, Tournament.Status);
    }

    [Fact]
    public void A_reward_that_is_claimed_again_before_the_answer_is_given_once()
    {
        Store.UpdateOrCreateValueByKey(Key, "41:2:55:1");
        Announce(Type, 0);
        Peer.On(MessageTypes.ST_CLAIM_MSG, static _ => new Fields { { 1, 1 } });
        var heard = new List<bool>();
        for (var i = 0; i < 2; i++) Tournament.ClaimRewards(new(InventoryItemType.Coins, 500, 1), heard.Add);
        Settle();
        Assert.Equal([true, false], heard);
    }

    [Fact]
    public void A_reward_that_is_refused_together_with_the_login_is_not_given_at_the_next_start()
    {
        Store.UpdateOrCreateValueByKey(Key, "41:2:55:1");
        Announce(Type, 0);
        Peer.NextRefused(ResultCodes.RESULT_INVALID_TOKEN);
        Tournament.ClaimRewards(new(InventoryItemType.Coins, 500, 1), Assert.False);
        Settle();
        // the cloud has remembered the player
        UserIdHelper.Instance.UserId = User;
        var coins = Coins;
        PaidPrizes.Recover();
        Assert.Equal(coins, Coins);
    }

    [Fact]
    public void A_claim_that_never_arrived_does_not_cost_the_player_the_next_one()
    {
        Store.UpdateOrCreateValueByKey(Key, "41:2:55:1");
        Announce(Type, 0);
        Peer.NextReplied("200 OK", []);
        Tournament.ClaimRewards(new(InventoryItemType.Coins, 500, 1), Assert.True);
        Settle();
        Answer(StarTournamentStatus.Joined, rank: 1, (User, 5));
        Neighbours.Backend.SendGameStart();
        Settle();
        Announce(Type, Day, id: 42);
        Peer.On(MessageTypes.ST_CLAIM_MSG, asked =>
        {
            Answer(StarTournamentStatus.Open, rank: 0);
            return new Fields { { 1, asked.Number(1) == 55 ? 1 : 0 } };
        });
        for (var i = 0; i < 2; i++)
        {
            Neighbours.Backend.SendGameStart();
            Settle();
        }
        Assert.Equal((42, StarTournamentStatus.Open), (Tournament.EventId, Tournament.Status));
    }

    [Fact]
    public void Answers_that_are_out_of_date_or_no_answers_change_nothing()
    {
        Absence.Watch();
        Announce(Type, 4 * Hour);
        Answer(StarTournamentStatus.Joined, rank: 2, (User, 5));
        var heard = new List<bool>();
        BackendCaller.Instance.Send(new StGetStatusCommand(0, withList: true, heard.Add));
        StepToRequest();
        World.Objects.Find<FocusListener>()!.Paused(true);
        Settle();
        Answer(StarTournamentStatus.Error, rank: 2);
        heard.Add(Ask());
        Answer(StarTournamentStatus.Throttled, rank: 2);
        heard.Add(Ask());
        Assert.Equal([false, false, false], heard);
        Assert.Equal((StarTournamentStatus.Error, true), (Tournament.Status, Tournament.IsThrottled));
    }

    [Fact]
    public void It_waits_for_a_player_who_comes_back()
    {
        Announce(Type, 4 * Hour);
        Answer(StarTournamentStatus.Joined, rank: 2, (User, 5));
        Ask();
        ResetManager.Reset();
        Assert.Null(Events.StarTournament);
        StarTournamentEventManager.InsertTempEvents();
        Assert.Null(Events.StarTournament);
        UserIdHelper.Instance.UserId = User;
        StarTournamentEventManager.InsertTempEvents();
        Assert.Equal((41, StarTournamentStatus.Joined, 2, 4 * Hour), (Tournament.EventId, Tournament.Status, Tournament.Rank, (int)Tournament.Duration));
    }

    private void Answer(StarTournamentStatus status, int rank, params (int User, int Stars)[] members) => Peer.On(MessageTypes.ST_STATUS_MSG, _ =>
    {
        var answer = new Fields { { 1, (long)status }, { 2, 55 }, { 3, rank } };
        foreach (var (user, stars) in members) answer.Add(4, new Fields { { 1, user }, { 2, "Mila" }, { 6, stars } });
        return answer;
    });

    /// <returns>Whether there is something new.</returns>
    private bool Ask()
    {
        bool? heard = null;
        BackendCaller.Instance.Send(new StGetStatusCommand(Events.StarTournament?.GroupId ?? 0, withList: true, success => heard = success));
        Settle();
        return heard!.Value;
    }

    private void Claim(bool expected)
    {
        bool? heard = null;
        Tournament.ClaimRewards(Tournament.GetRewards().Of(2)!, success => heard = success);
        Settle();
        Assert.Equal(expected, heard);
    }
}
