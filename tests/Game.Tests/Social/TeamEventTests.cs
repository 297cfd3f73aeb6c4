using Lumo.Game.Data;
using Lumo.Game.Events;
using Lumo.Game.Protocol;
using Lumo.Game.Social;
using Lumo.Game.Tests.Backend;

namespace Lumo.Game.Tests.Social;

public sealed class TeamEventTests : TeamTest
{
    [Fact]
    public void The_events_of_teams_follow_the_player_from_team_to_team()
    {
        var end = (int)DateTimeExtensions.NowInTotalSeconds() + 200_000;
        foreach (var type in (int[])[EventTypes.TeamChest, EventTypes.TeamTournament])
            GeneralEventManager.Instance.ProcessData(new EventEntity(type, end, 1, 0, 1, true, "{}", 0) { Id = 40 + type });
        Peer.On(MessageTypes.TT_STATUS_MSG, static _ => new Fields
        {
            { 1, 2 }, { 3, 6 }, { 7, new Fields { { 1, 6 }, { 2, "Foxes" } } }, { 8, new Fields { { 1, Me } } },
        });
        LogInToTeams();
        Helper.Join.Begin(6, JoinType.Join, Referral.Search);
        Until(() => Helper.State == SocialState.JoinedToTeam);
        Settle();
        Assert.Equal([MessageTypes.TC_STATUS_MSG, MessageTypes.TEAM_CHANGE_MSG, MessageTypes.TT_STATUS_MSG], Peer.Asked[^1][^3..]);
        var tournament = GeneralEventManager.Instance.TeamTournament!;
        Assert.Equal((TeamTournamentStatus.Joined, false), (tournament.Status, tournament.IsUserDisabled));

        Helper.Leave.Begin();
        Until(() => Helper.State == SocialState.NotJoinedToAnyTeam);
        Settle();
        Assert.Equal((TeamTournamentStatus.Error, true), (tournament.Status, tournament.IsUserDisabled));
    }
}
