using Lumo.Game.Data;
using Lumo.Game.Map;
using Lumo.Game.Protocol;
using Lumo.Game.Social;

namespace Lumo.Game.Tests.Social;

public class TeamActionTests : TeamTest
{
    private readonly List<bool> _joined = [];

    /// <summary>What the backend has heard: what was done, to whom, and in which team.</summary>
    private IEnumerable<string> Changes => Peer.Sent(MessageTypes.TEAM_CHANGE_MSG).SelectMany(static message => message.Each(1))
        .Select(static change => $"{change.Number(1)} {change.Number(2)} {change.Number(3)}");

    public TeamActionTests() => Helper.Join.Ended += _joined.Add;

    [Fact]
    public void A_new_player_gets_a_name_founds_a_team_and_leaves_it()
    {
        Start();
        Until(() => Helper.State == SocialState.NotJoinedToAnyTeam);
        Helper.User.AskForNick = static answer => answer(null);
        Helper.Create.Begin(new("Owls", "Whoo!", "Moon", 0, false));
        Until(() => !Helper.Create.IsRunning);
        Assert.DoesNotContain(Service.Heard, static heard => heard.StartsWith("request-create"));

        Helper.User.AskForNick = static answer => answer("Me");
        InventoryHelper.Instance.SetItemAmount(InventoryItemType.Coins, 130, notSynced: true, syncNow: false);
        Helper.Create.Begin(new("Owls", "Whoo!", "Moon", 50, true));
        Helper.Create.Begin(new("Owls again", "", "Moon", 50, true));
        Until(() => Helper.State == SocialState.JoinedToTeam);
        Assert.Contains("""request-create-user {"nick":"Me","level":25}""", Service.Heard);
        Assert.Single(Service.Heard, static heard => heard.StartsWith("request-create-team"));
        Assert.Contains("""request-create-team {"name":"Owls","desc":"Whoo!","level":50,"badge":"Moon","closed":1}""", Service.Heard);
        Assert.Equal(("Owls", Me, 30), (Helper.Session.JoinedTeam!.Name, Helper.Session.JoinedTeam.Manager, InventoryHelper.Instance.CachedCoin));
        var id = UserIdHelper.Instance.TeamId;
        Assert.Equal(id, Service.TeamOf(Me));

        Helper.Leave.Begin();
        Until(() => Helper.State == SocialState.NotJoinedToAnyTeam);
        Settle();
        Assert.Equal((0L, false), (UserIdHelper.Instance.TeamId, FastPropertiesHelper.Instance.IsInSocialTeam));
        Assert.Equal([$"1 {Me} {id}", $"2 {Me} {id}"], Changes);
    }

    [Fact]
    public void A_question_for_a_name_that_a_reward_sweeps_away_holds_nobody_up()
    {
        MapScene.Build();
        var helper = SocialHelper.Instance!;
        Until(() => helper.State == SocialState.NotJoinedToAnyTeam);
        helper.Join.Begin(6, JoinType.Join, Referral.Search);
        Assert.IsType<SocialCreateUserDialog>(DialogManager.Instance.GetActiveDialog());
        DialogManager.Instance.ClearAll(force: true);
        Step(5);
        Assert.False(helper.Join.IsRunning);
    }

    [Theory]
    [InlineData(SocialErrorNo.OtherHost)] // without saying which
    [InlineData(SocialErrorNo.TeamFull)]
    [InlineData(SocialErrorNo.Rejected)]
    [InlineData(SocialErrorNo.Kicked)]
    [InlineData((SocialErrorNo)3999)]
    [InlineData(null)]
    public void A_refusal_ends_a_join(SocialErrorNo? refusal)
    {
        LogInToTeams();
        Service.Next("join-team", refusal == null ? [null, null] : TeamService.Error((int)refusal));
        Helper.Join.Begin(6, JoinType.Join, Referral.Search);
        Until(() => _joined.Count > 0);
        Assert.Equal((false, refusal, SocialState.NotJoinedToAnyTeam), (_joined[0], Helper.Join.Refusal, Helper.State));
        Helper.Join.Begin(6, JoinType.Join, Referral.Search);
        Until(() => Helper.State == SocialState.JoinedToTeam);
        Settle();
    }

    [Fact]
    public void Answers_that_make_no_sense_end_what_waits_for_them()
    {
        LogInToTeams();
        object?[][] answers = [[], [null], [null, 7], [null, new { }], [null, new { team = new { id = "seven" } }], [new { errNo = "many" }]];
        foreach (var answer in answers)
        {
            Service.Next("join-team", answer);
            Helper.Join.Begin(6, JoinType.Join);
            Until(() => !Helper.Join.IsRunning);
        }
        Assert.All(_joined, Assert.False);
        Assert.Equal(answers.Length, _joined.Count);

        // the second answer to one question is none
        Helper.Suggestions.Begin();
        Until(() => !Helper.Suggestions.IsRunning);
        Service.Tell("response-suggest-team", null, Array.Empty<object>());
        Service.Tell("do-show-message", 5);
        Service.Tell("do-list-requests");
        Service.Tell("news", 1);
        Service.Tell("do-show-message", new { type = 0, msg = "Still here" });
        Until(() => Helper.Chat.Rows.Count > 0);
        Assert.Single(Helper.Suggestions.Teams);
    }

    [Theory]
    [InlineData(SocialErrorNo.LowLevel)]
    [InlineData(SocialErrorNo.OtherHost)]
    public void A_service_that_always_wants_it_once_more_is_not_obeyed_for_ever(SocialErrorNo error)
    {
        LogInToTeams();
        for (var i = 0; i < 10; i++) Service.Next("join-team", TeamService.Error((int)error, new { level = 25, host = new Uri(Service.Address).Authority }));
        Helper.Join.Begin(6, JoinType.Join);
        Until(() => _joined.Count > 0);
        Assert.Equal([false], _joined);
        Assert.Equal(4, Service.Heard.Count(static heard => heard.StartsWith("request-join-team")));
        Assert.Equal(SocialState.NotJoinedToAnyTeam, Helper.State);
    }

    [Fact]
    public void The_team_may_live_on_another_server()
    {
        using var other = new TeamService();
        other.AddPlayer(Me, "Me", 25);
        other.AddPlayer(Ann, "Ann");
        other.AddTeam(9, "Wolves", Ann);
        LogInToTeams();
        Service.Next("join-team", TeamService.Error(1000, new { host = new Uri(other.Address).Authority }));
        Helper.Join.Begin(9, JoinType.Join);
        Until(() => Helper.State == SocialState.JoinedToTeam);
        Assert.Equal([true], _joined);
        Until(() => Service.Peer.Lines[0].Over);
        Assert.Equal(9, other.TeamOf(Me));
        Settle();
    }

    [Theory]
    [InlineData(null, "Foxes")]
    [InlineData(SocialErrorNo.TeamFull, "Bears")]
    public void Who_wants_another_team_never_ends_up_without_one(SocialErrorNo? refusal, string expected)
    {
        LogInToTeams(8);
        if (refusal != null) Service.Next("join-team", TeamService.Error((int)refusal));
        Helper.Change.Begin(6, Referral.TeamLeaderboard);
        Until(() => Helper.State == SocialState.NotJoinedToAnyTeam);
        Until(() => Helper.State == SocialState.JoinedToTeam);
        Assert.Equal(expected, Helper.Session.JoinedTeam!.Name);
        Settle();
    }

    [Fact]
    public void A_closed_team_decides_who_comes()
    {
        LogInToTeams();
        var changes = 0;
        Helper.Join.PendingChanged += () => changes++;
        Service.Team(6).Closed = true;
        Helper.Join.Begin(6, JoinType.Join, Referral.Suggested);
        Until(() => _joined.Count > 0);
        Assert.True(JoinTeamAction.IsPending(6));
        Service.Act(Ann, "deny-req", Me);
        Neighbours.Teams.RefreshUser();
        Until(() => !JoinTeamAction.IsPending(6));
        Until(() => Helper.State == SocialState.NotJoinedToAnyTeam);
        Assert.Equal(2, changes);

        Helper.Join.Begin(6, JoinType.Join, Referral.Suggested);
        Until(() => _joined.Count > 1);
        Service.Act(Ann, "accept-req", Me);
        Until(() => Helper.State == SocialState.JoinedToTeam);
        Assert.False(JoinTeamAction.IsPending(6));
        Settle();
    }

    [Fact]
    public void Who_is_let_in_while_asking_another_team_gets_there()
    {
        LogInToTeams();
        Service.AddTeam(9, "Wolves", Cat);
        Service.Next("join-team", null);
        Helper.Join.Begin(9, JoinType.Join, Referral.Search);
        UntilHeard("request-join-team 9");
        Service.Act(Ann, "accept-req", Me);
        Service.Tell("response-join-team", TeamService.Error(3999));
        Until(() => Helper.State == SocialState.JoinedToTeam);
        Assert.Equal("Foxes", Helper.Session.JoinedTeam!.Name);
        Settle();
    }

    [Fact]
    public void A_team_that_answers_late_takes_nobody_away_from_another_one()
    {
        LogInToTeams();
        Service.Team(6).Closed = true;
        Helper.Join.Begin(6, JoinType.Join, Referral.Search);
        Until(() => JoinTeamAction.IsPending(6));
        Service.AddTeam(9, "Wolves", Cat);
        Helper.Join.Begin(9, JoinType.Join, Referral.Search);
        Until(() => Helper.State == SocialState.JoinedToTeam);
        Service.Act(Ann, "accept-req", Me);
        Service.Act(Cat, "msg", "Hello!");
        Until(() => Helper.Chat.Rows.Any(static row => row.Message!.Message == "Hello!"));
        Helper.Chat.Send("Hi!");
        UntilHeard("request-msg");
        Assert.Single(Service.Heard, static heard => heard.StartsWith("request-join-team 6"));
        Settle();
    }

    /// <summary>Whoever has paid for a team keeps it, and whoever has just left one is free.</summary>
    [Theory]
    [InlineData("create-team", "Owls")]
    [InlineData("leave-team", "Foxes")]
    public void A_team_that_answers_too_early_waits_until_the_other_one_is_settled(string request, string expected)
    {
        var founds = request == "create-team";
        LogInToTeams(founds ? 0 : 8);
        Service.AddTeam(9, "Owls", Bob);
        Service.Next(request, null);
        if (founds) Helper.Create.Begin(new("Owls", "Whoo!", "Moon", 0, false));
        else Helper.Leave.Begin();
        UntilHeard("request-" + request);
        Service.Act(Ann, "accept-req", Me);
        Service.Tell("response-" + request, null, founds ? 9 : new { id = Me, nick = "Me" });
        Until(() => Helper.Session.JoinedTeam is { Id: not 8 });
        Assert.Equal(expected, Helper.Session.JoinedTeam!.Name);
        Settle();
    }

    [Fact]
    public void The_leader_lets_players_in_and_sends_them_away()
    {
        LogInToTeams(8);
        Service.Team(8).Closed = true;
        foreach (var stranger in (long[])[Ann, Bob]) Service.Act(stranger, "join-team", 8, 30);
        Until(() => Helper.Chat.Rows.Count == 2);
        Helper.Chat.Answer(Helper.Chat.Rows[0].Stranger!, accept: false);
        Helper.Chat.Answer(Helper.Chat.Rows[1].Stranger!, accept: true);
        Until(() => Helper.Chat.Rows is [{ Message.Type: ChatMessageType.AcceptedToTeam }]);
        var team = Helper.Session.JoinedTeam!;
        Assert.Equal([Me, Cat, Bob], team.Members.Keys);

        Service.Act(Bob, "join-team", 8, 30);
        Helper.Members.RequestKick(Bob);
        Until(() => Helper.Chat.Rows is [.., { Message.Type: ChatMessageType.UserIsKicked }]);
        Assert.Equal("Me has removed Bob", Helper.Chat.Rows[^1].Message!.Message);
        Assert.Equal([Me, Cat], team.Members.Keys);
        Settle();

        Service.Act(Cat, "kick-user", Me);
        Until(() => Helper.State == SocialState.NotJoinedToAnyTeam);
        Assert.Equal((0L, 0), (UserIdHelper.Instance.TeamId, Helper.Chat.Rows.Count));
        Settle();
        Assert.Equal([$"3 {Bob} 8", $"2 {Me} 8"], Changes.Where(static change => change[0] != '1'));
    }

    [Fact]
    public void An_edit_counts_when_the_service_has_agreed()
    {
        LogInToTeams(8);
        var ended = new List<bool>();
        Helper.Edit.Ended += ended.Add;
        Service.Next("edit-team-info", TeamService.Error(3100));
        Helper.Edit.Begin("New!", 50, true);
        Until(() => ended.Count == 1);
        Assert.Equal(("Hello!", 0L, false), (Helper.Session.JoinedTeam!.Description, Helper.Session.JoinedTeam.Level, Helper.Session.JoinedTeam.Closed));
        Helper.Edit.Begin("New!", 50, true);
        Until(() => ended.Count == 2);
        Assert.Equal(("New!", 50L, true), (Helper.Session.JoinedTeam.Description, Helper.Session.JoinedTeam.Level, Helper.Session.JoinedTeam.Closed));
        Assert.Equal([false, true], ended);
    }
}
