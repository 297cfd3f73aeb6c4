using Lumo.Game.Backend;
using Lumo.Game.Data;
using Lumo.Game.Events;
using Lumo.Game.Protocol;
using Lumo.Game.Tests.Backend;

namespace Lumo.Game.Tests.Events;

public sealed class TeamTournamentTests : BackendEventTest
{
    private const int Type = EventTypes.TeamTournament;
    private const string Data = """{"rewards":[5000,3000,2000,1000,500],"userRewardLimit":5}""";

    private static TeamTournamentEventManager Tournament => Events.TeamTournament!;

    [Theory]
    [InlineData(1000, 7, 150)]
    [InlineData(700, 7, 100)]
    [InlineData(3000, 7, 430)]
    [InlineData(3000, 0, 0)]
    [InlineData(0, 7, 0)]
    public void A_prize_is_shared_in_tens(int prize, int members, int share) => Assert.Equal(share, TeamTournamentDialog.ShareOf(prize, members));

    [Theory]
    [InlineData(25 * Hour + 1, true)]
    [InlineData(25 * Hour, false)]
    public void It_shows_itself_while_a_team_can_still_win(int seconds, bool seen)
    {
        Announce(Type, seconds, data: Data);
        Assert.Equal((seen, seen), (Tournament.ShouldShowDisplayButton, Tournament.ShouldShowAnnouncementPopup));
    }

    [Fact]
    public void One_whose_reward_was_taken_on_another_device_is_not_announced()
    {
        Announce(Type, 2 * Day, data: Data);
        Answer(TeamTournamentStatus.Finished, claimed: true);
        Ask();
        Assert.Equal((true, false), (Tournament.ShouldShowDisplayButton, Tournament.ShouldShowAnnouncementPopup));
    }

    [Fact]
    public void From_joining_to_the_day_after_the_reward()
    {
        Announce(Type, 2 * Day, data: Data);
        Answer(TeamTournamentStatus.Joined);
        Ask();
        Assert.Equal((true, false, false), (Tournament.ShouldShowInfoPopup, Tournament.ShouldShowClaimButton, Tournament.ShouldUpdateFromBackend));
        Assert.Equal((5, 4), (Tournament.RewardedMemberCount, UserIdHelper.Instance.TeamMemberCount));
        Tournament.InfoPopupAnimationPlayed();

        Clock.Pass(2 * Day + 1);
        Answer(TeamTournamentStatus.Finished);
        Ask();
        Assert.Equal((true, false), (Tournament.ShouldShowClaimButton, Tournament.ShouldShowInfoPopup));
        Peer.On(MessageTypes.TT_CLAIM_MSG, static asked => new Fields { { 1, asked.Number(1) == 41 && asked.Number(2) == 2 ? 1 : 0 } });
        Tournament.ClaimRewards(new(InventoryItemType.Coins, 600, 2), Assert.True);
        Settle();
        Assert.Equal((true, false), (Tournament.ShouldShowDisplayButton, Tournament.ShouldShowClaimButton));
        // a claim that has never arrived is made once more, and the share is not offered again
        Ask();
        Assert.Equal([2, 2], Peer.Sent(MessageTypes.TT_CLAIM_MSG).Select(static claim => claim.Number(2)));
        Assert.False(Tournament.ShouldShowClaimButton);
        Clock.Pass(Day);
        Assert.Null(Events.TeamTournament);
    }

    [Fact]
    public void Whoever_leaves_a_team_that_takes_part_is_out()
    {
        Announce(Type, 2 * Day, data: Data);
        Answer(TeamTournamentStatus.Joined);
        Ask();
        Tournament.LeaveTeam(disabled: true);
        Assert.False(Tournament.ShouldShowDisplayButton);
        Answer(TeamTournamentStatus.Joined, disabled: true);
        Ask();
        Assert.Equal((true, false), (Tournament.ShouldShowDisplayButton, Tournament.ShouldShowInfoPopup));
    }

    [Fact]
    public void The_backend_knows_the_players_team()
    {
        Announce(Type, 2 * Day, data: Data);
        Answer(TeamTournamentStatus.Joined, team: 0);
        Ask();
        Assert.Equal((0, false, TeamTournamentStatus.Error), (UserIdHelper.Instance.TeamId, FastPropertiesHelper.Instance.IsInSocialTeam, Tournament.Status));
    }

    [Fact]
    public void An_answer_about_the_event_before_is_not_taken()
    {
        Announce(Type, 2 * Day, id: 42, data: Data);
        Answer(TeamTournamentStatus.Joined);
        Assert.False(Ask());
        Assert.Equal(TeamTournamentStatus.Error, Tournament.Status);
    }

    private void Answer(TeamTournamentStatus status, bool disabled = false, bool claimed = false, int team = Team) => Peer.On(MessageTypes.TT_STATUS_MSG, _ =>
    {
        var answer = new Fields { { 1, (long)status }, { 2, 5 }, { 3, team }, { 4, disabled ? 1 : 0 }, { 5, claimed ? 1 : 0 }, { 6, 3 } };
        foreach (var other in (int[])[3, Team]) answer.Add(7, new Fields { { 1, other }, { 2, "Owls" }, { 4, 100 - other } });
        for (var member = 1; member <= 4; member++) answer.Add(8, new Fields { { 1, member }, { 3, member } });
        return answer;
    });

    private bool Ask()
    {
        var news = false;
        BackendCaller.Instance.Send(new TtGetStatusCommand(41, 0, Team, success => news = success));
        Settle();
        return news;
    }
}
