using Lumo.Game.Data;
using Lumo.Game.Social;
using Lumo.Game.Store;

namespace Lumo.Game.Tests.Social;

public class TeamChatTests : TeamTest
{
    private readonly List<string> _told = [];

    public TeamChatTests()
    {
        Helper.Chat.Added += row => _told.Add("+" + Show(row));
        Helper.Chat.Changed += row => _told.Add("~" + Show(row));
        Helper.Chat.Removed += row => _told.Add("-" + Show(row));
    }

    [Fact]
    public void Words_go_to_everybody_without_markup()
    {
        LogInToTeams(8);
        Helper.Chat.Send("<b> </b>");
        Helper.Chat.Send("I <b>like</b> foxes 🦊 <3");
        Service.Act(Cat, "msg", new string('x', 600));
        Until(() => _told.Count == 2);
        Assert.Contains("request-msg I like foxes 🦊 <3", Service.Heard);
        Assert.Equal(["I like foxes 🦊 <3", new string('x', 512)], Helper.Chat.Rows.Select(static row => row.Message!.Message).Order());
    }

    [Fact]
    public void Whoever_has_knocked_before_the_leader_came_is_still_at_the_door()
    {
        Service.AddPlayer(Me, "Me", 25);
        Service.AddTeam(8, "Bears", Me, Cat);
        Service.Team(8).Strangers.Add(Ann);
        Start();
        Until(() => Helper.State == SocialState.JoinedToTeam);
        Assert.Equal(Ann, Assert.Single(Helper.Chat.Rows).Stranger!.Id);
    }

    [Fact]
    public void Members_ask_for_lives_and_give_them()
    {
        LogInToTeams(8);
        var coins = InventoryHelper.Instance.CachedCoin;
        Service.Act(Cat, "ask-help");
        Until(() => _told.Count == 1);
        var row = Helper.Chat.Rows[0];
        Service.Next("help-user", TeamService.Error(3016, new { time = 125_900, userId = Cat }));
        var refused = false;
        Helper.Lives.HelpRefused += () => refused = true;
        Helper.Lives.Help(row.LifeRequest!, default);
        Assert.False(Helper.Lives.CanHelp(row.LifeRequest!));
        Until(() => refused);
        Helper.Lives.Help(row.LifeRequest!, default);
        Until(() => _told.Count == 2);
        Assert.Equal(["+Cat 0", "~Cat 1"], _told);
        Assert.False(Helper.Lives.CanHelp(row.LifeRequest!));
        Service.Tell("response-help-user", null, new { id = Cat });
        Service.Tell("do-show-message", new { type = 0, msg = "Told twice" });
        Until(() => _told.Contains("+Told twice"));
        Assert.Equal(coins + StoreManager.SocialHelp, InventoryHelper.Instance.CachedCoin);

        // with five helpers everybody sees it for a moment
        World.Clock.Scale = 1;
        foreach (var helper in (long[])[21, 22, 23, 24])
        {
            Service.AddPlayer(helper, "Dan");
            Service.Act(helper, "join-team", 8, 30);
            Service.Act(helper, "help-user", Cat);
        }
        Until(() => _told.Contains("-Cat 5"));
        Assert.Equal(["+Dan has joined the team", "~Cat 5", "-Cat 5"], _told[^3..]);
        Assert.Equal(5, Helper.Session.JoinedTeam!.Helps[Cat].Helpers.Count);
    }

    [Fact]
    public void The_last_life_for_a_request_too_old_for_the_chat_shows_it_only_for_a_moment()
    {
        LogInToTeams(8);
        World.Clock.Scale = 1;
        Service.Tell("do-show-message", new { type = 5, msg = new { lifeRequest = new { id = Cat, from = "Cat", rep1 = 21, rep2 = 22, rep3 = 23, rep4 = 24, rep5 = 25 } } });
        Until(() => _told.Count == 2);
        Assert.Equal(["+Cat 5", "-Cat 5"], _told);
    }

    [Fact]
    public void Who_could_not_be_helped_can_be_the_next_time()
    {
        LogInToTeams(8);
        Service.Act(Cat, "ask-help");
        Until(() => _told.Count == 1);
        var coins = InventoryHelper.Instance.CachedCoin;
        Service.Next("help-user", null);
        Helper.Lives.Help(Helper.Chat.Rows[0].LifeRequest!, default);
        UntilHeard("request-help-user");
        Service.Act(Cat, "ask-help");
        Until(() => _told.Count == 3);
        Assert.True(Helper.Lives.CanHelp(Assert.Single(Helper.Chat.Rows).LifeRequest!));

        // a late yes is worth as much
        Service.Tell("response-help-user", null, new { id = Cat });
        Until(() => InventoryHelper.Instance.CachedCoin == coins + StoreManager.SocialHelp);
    }

    [Fact]
    public void Lives_from_the_team_land_in_the_inbox_and_the_service_says_when_to_ask_again()
    {
        LogInToTeams(8);
        Helper.Lives.Ask();
        Until(() => _told.Count == 1);
        Assert.InRange(Helper.Lives.SecondsUntilAsk, 14_399, 14_400);
        Helper.Lives.Ask();
        Service.Act(Cat, "help-user", Me);
        Until(() => InboxDAO.Instance.GetCount() == 1);
        UntilHeard("request-inbox-consumed");
        Assert.Single(Service.Heard, "request-ask-help");
        Assert.Equal("Cat", InboxDAO.Instance.GetAllEntries()![0].From);

        Clock.Pass(14_401);
        Assert.Equal(0, Helper.Lives.SecondsUntilAsk);
        Service.Next("ask-help", TeamService.Error(3009, new { serverTime = 5000, time = 65_000 }));
        Helper.Lives.Ask();
        Until(() => Helper.Lives.SecondsUntilAsk is > 0 and <= 60);
        Settle();
    }

    [Fact]
    public void A_life_that_was_used_does_not_come_again_when_its_receipt_got_lost()
    {
        LogInToTeams(8);
        Helper.Lives.Ask();
        Until(() => _told.Count == 1);
        Service.Next("inbox-consumed", null);
        Service.Next("read-inbox", null);
        Service.Act(Cat, "help-user", Me);
        UntilHeard("request-inbox-consumed");
        InboxDAO.Instance.Reset();
        Service.Tell("do-show-message", new { type = 5, msg = new { lifeRequest = new { id = Me } } });
        UntilHeard("request-inbox-consumed", 2);
        Assert.Equal(0, InboxDAO.Instance.GetCount());
    }

    private static string Show(ChatRow row) => row switch
    {
        { LifeRequest: { } request } => $"{request.Nick} {request.Helpers.Count}",
        { Stranger: { } stranger } => stranger.Nick + "?",
        _ => row.Message!.Message,
    };
}
