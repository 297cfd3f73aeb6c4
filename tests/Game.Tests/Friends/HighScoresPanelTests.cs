using Lumo.Game.Data;
using Lumo.Game.Dialogs;
using Lumo.Game.Friends;
using Lumo.Game.Protocol;
using Lumo.Game.Tests.Backend;

namespace Lumo.Game.Tests.Friends;

/// <summary>The friends' scores under the dialog of a level.</summary>
public class HighScoresPanelTests : BackendTest
{
    private const int Level = 12;

    private readonly Network _network = new(true);

    public HighScoresPanelTests()
    {
        _ = new SceneObject("Camera") { new Camera(), new SpriteButtonListener() }.Enter();
        _ = DialogLibrary.Build().Enter();
        LogIn();
        Neighbours.Friends = _network;
        UserIdHelper.Instance.FacebookId = "player";
    }

    [Theory]
    [InlineData(0, 0, new string[0])]
    [InlineData(0, 500, new[] { "You!" })]
    [InlineData(3, 0, new[] { "F0", "F1", "F2" })]
    [InlineData(3, 250, new[] { "F0", "F1", "You!", "F2" })]
    public void Friends_stand_in_the_order_of_their_scores_and_are_asked_for_once(int friends, int own, string[] names)
    {
        for (var i = 0; i < friends; i++) _network.Friends.Add(new(i.ToString(), $"F{i} Smith", ""));
        if (own > 0) LevelHelper.Instance.SaveOrUpdateLevel(Level, own, 1);
        Peer.On(MessageTypes.GET_FRIENDS_SCORES_MSG, static asked =>
        {
            var answer = new Fields();
            foreach (var id in asked.Texts(2)) answer.Add(1, new Fields { { 1, id }, { 2, 400 - 100 * int.Parse(id) } });
            return answer;
        });
        for (var times = 0; times < 2; times++)
        {
            PrelevelDialog.Show(Level);
            Settle();
            Seconds(1);
            Assert.Equal(names, Shown());
            DialogManager.Instance.CloseCurrentDialog();
            Seconds(1);
            Assert.Empty(Shown());
        }
        Assert.Equal(friends > 0 ? 1 : 0, Peer.Sent(MessageTypes.GET_FRIENDS_SCORES_MSG).Length);
    }

    /// <summary>Only those near the visible part exist, and the player is in its middle.</summary>
    [Fact]
    public void Many_friends_are_a_list_that_begins_at_the_player()
    {
        for (var i = 0; i < 300; i++) _network.Friends.Add(new(i.ToString(), "F" + i, ""));
        LevelHelper.Instance.SaveOrUpdateLevel(Level, 150, 1);
        FacebookFriendsHelper.AddScores(Level, [.. _network.Friends.Select(static (friend, i) => new FriendScore { FacebookId = friend.Id, Score = 300 - i })]);
        PrelevelDialog.Show(Level);
        Seconds(1);
        Assert.InRange(Shown().Length, 6, 9);
        Assert.Contains("You!", Shown());
    }

    [Fact]
    public void Without_a_network_of_friends_there_is_no_trace_of_one()
    {
        Neighbours.Friends = new Nobody();
        PrelevelDialog.Show(Level);
        Seconds(1);
        Assert.Null(World.Objects.Find<HighScoresPanel>());
        Assert.Null(World.Objects.Find("HighScoresPanel"));
    }

    [Fact]
    public void Who_finds_nobody_behind_the_login_is_not_kept_waiting()
    {
        UserIdHelper.Instance.FacebookId = null;
        Peer.On(MessageTypes.FB_CONNECT_MSG, _ => new Fields { { 1, new Fields { { 1, 1234 }, { 2, Peer.Account.Token }, { 3, "player" } } } });
        NoConnectionDialog.Show();
        HighScoresPanel.AddTo(DialogManager.Instance.GetActiveDialog()!, Level);
        Seconds(1);
        var strip = World.Objects.Find("Strip")!;
        Assert.True(strip.LocalPosition.Y > 0);
        strip.CollectBelow<PushButton>()[0].ButtonUp(true);
        Settle();
        Assert.IsType<FacebookConnectedDialog>(DialogManager.Instance.GetActiveDialog());
        DialogManager.Instance.CloseCurrentDialog();
        Seconds(3);
        Assert.True(strip.LocalPosition.Y < 0);
    }

    /// <summary>At most 50 at once; the rest stays chosen.</summary>
    [Fact]
    public void Chosen_friends_are_invited_in_turns()
    {
        for (var i = 0; i < 61; i++) _network.Friends.Add(new(i.ToString(), "F" + i, ""));
        InviteFriendsDialog.Show();
        Seconds(1);
        var dialog = DialogManager.Instance.GetActiveDialog()!;
        var (all, send) = (dialog.Object.GetBelow<Switch>()!, dialog.Object.CollectBelow<PushButton>()[^1]);
        all.ButtonUp(true);
        for (var times = 0; times < 3; times++) send.ButtonUp(true);
        Assert.Equal([50, 11], _network.Invited.Select(static invited => invited.Count));
        Assert.Equal(61, _network.Invited.SelectMany(static invited => invited).Distinct().Count());
        Seconds(1);
        Assert.False(DialogManager.Instance.AreThereActiveDialogs);
    }

    private string[] Shown() =>
    [
        .. World.Objects.FindAll<HighscoreFriendDisplay>().OrderBy(static display => display.Object.Position.X)
            .Select(static display => display.Object.FindBelow("Name")!.Get<Text>()!.Words),
    ];

    private sealed class Nobody : IFriends;
}
