using Lumo.Game.Data;
using Lumo.Game.Map;
using Lumo.Game.Protocol;
using Lumo.Game.Publisher;
using Lumo.Game.Social;
using Lumo.Game.Tests.Backend;

namespace Lumo.Game.Tests.Social;

/// <summary>The player uses nothing but the finger and the keys.</summary>
public class TeamsPageTests : TeamTest
{
    [Fact]
    public void A_player_finds_a_team_says_hello_and_leaves_it()
    {
        Service.AddPlayer(Me, "Me", 25);
        SevenDaysBounts.Claim();
        World.Clock.Scale = 1;
        Neighbours.Publisher = new DesktopPublisher();
        Neighbours.Backend = new Silence();
        MapScene.Build();
        var helper = SocialHelper.Instance!;
        SharedSlide.GoToTeams();
        Until(() => Words.Contains("Foxes"));
        // resting pages and dialogs are easier to hit
        Seconds(2);
        Tap("New");
        Tap(Seen<TextField>().First().Object.Position);
        World.Input.Type("Owls");
        Step();
        World.Screen.Resize(960, 1280);
        Seconds(1);
        Assert.Contains("Owls", Words);
        World.Screen.Resize(720, 1280);
        Seconds(1);
        Tap("Search");
        Write("狐Fox");
        Until(() => Words.Contains(Localization.Get(Term.CharacterNotSupported)));
        Until(() => Words.Contains("Foxes"));
        helper.Join.Begin(6, JoinType.Join, Referral.Search);
        Until(() => Words.Contains("Members"));
        Seconds(1);

        Write("Hello, foxes!");
        Until(() => Words.Contains("Hello, foxes!"));
        helper.Chat.IsEnabled = false;
        Step(2);
        Assert.DoesNotContain("Hello, foxes!", Words);
        helper.Chat.IsEnabled = true;
        Step(2);
        Assert.Contains("Hello, foxes!", Words);
        Service.Act(Bob, "ask-help");
        Until(() => Words.Contains("Help"));
        Seconds(1);
        Tap("Help");
        UntilHeard("request-help-user");
        // the service's answer can draw the button anew under the finger
        Until(() =>
        {
            Tap("Help");
            return Words.Contains(Localization.Get(Term.Error_AlreadyHelped));
        });

        // everything about the team is there again when it comes back
        helper.Session.Reconnect();
        Until(() => helper.State == SocialState.JoinedToTeam);
        Assert.Contains(Words, static words => words.Contains("3/50"));
        Seconds(1);
        Tap("Members");
        Assert.Contains("Ann", Words);
        World.Screen.Resize(720, 1560);
        Seconds(1);
        Assert.Contains("Foxes", Words);
        // the tab that was open still is
        Assert.Contains("Ann", Words);
        ChangeNameUserDialog.Show(static () => { });
        Seconds(1);
        World.Input.Type("Comet");
        Step();
        Tap("OK");
        Seconds(1);
        Tap("OK");
        Seconds(1);
        Assert.Contains("Comet", Words);
        TeamInfoDialog.Show();
        Seconds(1);
        Tap("Leave");
        Seconds(1);
        Tap("Leave");
        Until(() => helper.State == SocialState.NotJoinedToAnyTeam);
        Seconds(1);
        Settle();
    }

    [Fact]
    public void A_new_player_picks_a_team_types_a_name_and_is_in()
    {
        Peer.On(MessageTypes.GET_TEAM_INFO_MSG, static _ => new() { { 1, new Fields { { 1, 6 }, { 5, "Foxes" }, { 6, 2 } } } });
        SevenDaysBounts.Claim();
        World.Clock.Scale = 1;
        MapScene.Build();
        SharedSlide.GoToTeams();
        Until(() => Words.Contains("Foxes"));
        Seconds(2);
        Tap("Join");
        Until(() => Words.Contains("2/50 members, level 0+, open to all"));
        Tap("Join");
        Seconds(1);
        World.Input.Type("Comet");
        Step();
        Tap("Continue");
        Until(() => SocialHelper.Instance!.State == SocialState.JoinedToTeam);
        Assert.Equal((6L, "Comet"), (Service.TeamOf(Me), SocialHelper.Instance!.Session.CurrentSocialUser!.Nick));
        Assert.False(DialogManager.Instance.AreThereActiveDialogs);
        Settle();
    }

    /// <summary>All that can be read.</summary>
    private string[] Words => [.. Seen<Text>().Select(static text => text.Words)];

    private IEnumerable<T> Seen<T>() where T : Component => World.Objects.FindAll<T>().Where(static thing => thing.Object.ActiveInScene);

    private void Write(string words)
    {
        Tap(Seen<TextField>().Last().Object.Position);
        World.Input.Type(words);
        World.Input.Press(Key.Enter);
    }

    private void Tap(string words)
    {
        Tap(Seen<Text>().Last(text => text.Words == words).Object.Position);
        Step(20);
    }
}
