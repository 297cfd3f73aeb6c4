using Lumo.Game.Core.Net;
using Lumo.Game.Data;
using Lumo.Game.Social;
using Lumo.Game.Tests.Core.Net;

namespace Lumo.Game.Tests.Social;

public class SocialSessionTests : TeamTest
{
    [Fact]
    public void A_player_without_a_team_logs_in_and_the_game_forgets_the_old_one()
    {
        UserIdHelper.Instance.UpdateUserTeam(8, "Bears", 3);
        LogInToTeams();
        Assert.Contains($$"""reply-Authenticate {"userId":"{{Me}}","token":"token {{Me}}","version":"3257"}""", Service.Heard);
        Assert.Equal(0, UserIdHelper.Instance.TeamId);
        Assert.False(Helper.IsLoading);
    }

    [Fact]
    public void A_member_finds_the_team_as_it_is()
    {
        // the address of a server is enough, without the path on it
        ServiceAddresses.Current = ServiceAddresses.Current with { Teams = [Service.Address.Replace("/socket.io/", "")] };
        Service.AddPlayer(Me, "Me", level: 20, helpWeek: 3, helpCount: 4);
        Service.AddTeam(8, "Bears", Me, Cat);
        Service.Act(Cat, "msg", "Hello?");
        Start();
        Until(() => Helper.State == SocialState.JoinedToTeam);
        UntilHeard("request-update-user-level 25");
        var team = Helper.Session.JoinedTeam!;
        Assert.Equal(("Bears", 2L, 0L), (team.Name, team.Count, team.Members[Me].HelpCount));
        Assert.Equal("Hello?", Assert.Single(Helper.Chat.Rows).Message!.Message);
        Assert.Equal((8L, "Bears", 2), (UserIdHelper.Instance.TeamId, UserIdHelper.Instance.TeamName, UserIdHelper.Instance.TeamMemberCount));
        Until(() => Helper.Members.OnlineCount == 1);
        Settle();
    }

    [Theory]
    [InlineData("dropped")]
    [InlineData("closed")]
    [InlineData("sent away")]
    [InlineData("frozen")]
    public void However_the_connection_ends_nobody_waits_in_vain_and_the_team_comes_back(string end)
    {
        LogInToTeams(8);
        Service.Next("search-team", null);
        Helper.Search.Begin("Fox");
        UntilHeard("request-search-team");
        Assert.True(Helper.Search.IsRunning);
        var ended = new List<bool>();
        Helper.Search.Ended += ended.Add;
        var line = Service.Peer.Lines[0];
        switch (end)
        {
            case "dropped": line.Drop(); break;
            case "closed": line.Close(); break;
            case "sent away": line.Send("41"); break;
        }
        Until(() =>
        {
            if (end == "frozen") Clock.Pass(TeamService.Patience + 1);
            return Helper.State == SocialState.NoConnection;
        });
        Assert.Equal([false], ended);
        Assert.False(Helper.IsLoading);
        Assert.Null(Helper.Session.JoinedTeam);

        UntilBack(SocialState.JoinedToTeam);
        Settle();
    }

    [Fact]
    public void A_refused_login_leaves_wishes_waiting_until_the_next_one()
    {
        Service.AddPlayer(Me, "Me");
        Service.Accepts = false;
        Start();
        UntilHeard("reply-Authenticate");
        Helper.Suggestions.Begin();
        Step(5);
        Assert.Equal((SocialState.Loading, true), (Helper.State, Helper.Suggestions.IsRunning));
        Service.Peer.Lines[0].Drop();
        Until(() => !Helper.Suggestions.IsRunning);

        Service.Accepts = true;
        Clock.Pass(1.1);
        Helper.Suggestions.Begin();
        Until(() => !Helper.Suggestions.IsRunning);
        Assert.Equal("Foxes", Assert.Single(Helper.Suggestions.Teams).Name);
    }

    [Theory]
    [InlineData(Welcome.Broken, false)]
    [InlineData(Welcome.Silent, false)]
    [InlineData(Welcome.Silent, true)]
    public void A_service_that_does_not_answer_is_told_from_one_in_maintenance(Welcome welcome, bool maintenance)
    {
        Service.AddPlayer(Me, "Me");
        Service.Peer.Welcome = welcome;
        if (maintenance) Service.Status = """{"error":99}""";
        Start();
        Helper.Suggestions.Begin();
        Clock.Pass(5.1);
        Settle();
        if (maintenance) Assert.Equal(SocialState.Maintenance, Helper.State);
        Clock.Pass(5.1);
        Until(() => Helper.State == (maintenance ? SocialState.Maintenance : SocialState.NoConnection));
        Until(() =>
        {
            Clock.Pass(1);
            return !Helper.IsLoading && !Helper.Suggestions.IsRunning;
        });
        Service.Peer.Welcome = Welcome.Friendly;
        if (maintenance)
        {
            // only the player's return is a reason to ask again
            Clock.Pass(100);
            Step(100);
            Assert.Equal(SocialState.Maintenance, Helper.State);
            Service.Status = "{}";
            World.Pause(true);
            World.Pause(false);
        }
        UntilBack(SocialState.NotJoinedToAnyTeam);
        Settle();
    }

    [Fact]
    public void The_team_chooses_the_server_and_every_third_time_chance_does()
    {
        ServiceAddresses.Current = ServiceAddresses.Current with
        {
            Teams = [.. Enumerable.Range(0, 4).Select(place => Service.Address.Replace("/socket.io", $"/{place}/socket.io"))],
            TeamsDoor = Service.Address.Replace("socket.io", "door"),
        };
        LogInToTeams(8006);
        List<string> calls = [];
        for (var i = 0; i < 6; i++)
        {
            calls.Add(Service.Peer.Calls[^1].Split('?')[0]);
            Assert.Equal(i + 1, Service.Peer.Calls.Length);
            Neighbours.Teams.RefreshUser();
            Assert.Equal(SocialState.Loading, Helper.State);
            Until(() => Helper.State == SocialState.JoinedToTeam);
        }
        Assert.All([0, 1, 3, 5], call => Assert.Equal("/2/socket.io/", calls[call]));

        ServerSwitches.SingleConnectionEndpoint = true;
        Neighbours.Teams.RefreshUser();
        Until(() => Helper.State == SocialState.JoinedToTeam);
        Assert.StartsWith("/door/8006?", Service.Peer.Calls[^1]);
        Settle();
    }

    [Fact]
    public void A_door_that_is_nowhere_keeps_nobody_out()
    {
        ServerSwitches.SingleConnectionEndpoint = true;
        LogInToTeams(8);
        ServiceAddresses.Current = new ServiceAddresses { TeamsDoor = Service.Address.Replace("socket.io", "door") };
        ServerSwitches.SingleConnectionEndpoint = false;
        Neighbours.Teams.RefreshUser();
        Until(() => Helper.State == SocialState.JoinedToTeam);
        Assert.Equal(["/socket.io/", "/door/8"], Service.Peer.Calls.Select(static call => call.Split('?')[0]));
        Settle();
    }

    [Fact]
    public void Without_a_network_nobody_waits_for_the_teams()
    {
        UserIdHelper.Instance.UserId = 0;
        World.Clock.Scale = 1;
        Start();
        ServiceAddresses.Current = new ServiceAddresses();
        UserIdHelper.Instance.UserId = Me;
        Until(() => Helper.State == SocialState.Loading);
        Helper.Suggestions.Begin();
        Seconds(5);
        Assert.Equal((SocialState.NoConnection, false), (Helper.State, Helper.Suggestions.IsRunning));
    }

    [Fact]
    public void A_member_whom_the_team_has_forgotten_can_look_for_another_one()
    {
        LogInToTeams(8);
        Service.Next("join-team", TeamService.Error(3006));
        Service.Peer.Lines[0].Drop();
        Until(() => Helper.State == SocialState.NoConnection);
        UntilBack(SocialState.NotJoinedToAnyTeam);
        Settle();
    }

    [Theory]
    [InlineData(24, true, SocialState.Loading)]
    [InlineData(24, false, SocialState.NoConnection)]
    [InlineData(19, true, SocialState.TooEarly)]
    public void Nobody_waits_for_what_is_not_there(int level, bool exists, SocialState expected)
    {
        if (!exists) ServiceAddresses.Current = new ServiceAddresses();
        LevelHelper.Instance.Reset();
        LevelHelper.Instance.SaveOrUpdateLevel(level, 1, 1);
        Start();
        Assert.Equal(expected, Helper.State);
        if (expected != SocialState.Loading) Assert.Empty(Service.Peer.Calls);
    }
}
