using Lumo.Game.BadWords;
using Lumo.Game.Data;
using Lumo.Game.Publisher;
using Lumo.Game.Tests.Data;

namespace Lumo.Game.Tests.Publisher;

/// <summary>What a player has without any service.</summary>
public class AccountTests : SavedGameTest
{
    [Fact]
    public void The_player_has_an_account_that_lasts_and_a_name_that_can_be_changed()
    {
        var (id, name) = Play(static account => (account.UserId, account.NickName));
        Assert.Matches("^[1-9][0-9]{8}$", id);
        Assert.Equal("Player" + id[5..], name);
        Assert.Equal([true, false], Play(static account =>
        {
            List<bool?> answers = [];
            foreach (var name in new[] { "Pip", "Idiot" }) account.UpdateNickName(name, new(answers.Add));
            return answers;
        }));
        Assert.Equal((id, "Pip"), Play(static account => (account.UserId, account.NickName)));
    }

    [Theory]
    [InlineData("", "Pip 1 9", "7 3", 0)]
    [InlineData("damaged", "Pip 1 9", "7 3", 0)]
    [InlineData("""{ "data": [{ "nickname": "half an emoji \ud83d", "rank": 1 }] }""", "half an emoji \uFFFD 1 -1", "7 3", 1)]
    [InlineData("""{ "data": [{ "uid": 5, "nickname": "Mila", "rank": "2", "score": "12.9" }, 8, { "rank": "x" }] }""", "Mila 2 12,  0 -1", "7 3", 1)]
    [InlineData("""{ "myRank": { "rank": 4, "score": 6.5 } }""", "", "4 6", 1)]
    public void A_ranking_is_taken_as_the_service_tells_it(string reply, string players, string own, int changes) => Game.Play(() =>
    {
        var service = new Service { Reply = """{ "myRank": { "rank": 7, "score": 3 }, "data": [{ "uid": "a", "nickname": "Pip", "rank": 1, "score": 9 }] }""" };
        Neighbours.Publisher = service;
        RankManager.Instance.GetRankList();
        service.Reply = reply;
        var told = 0;
        RankManager.Instance.OnRankListChanges += () => told++;
        RankManager.Instance.GetRankList();
        Assert.Equal((players, own, changes),
            (string.Join(", ", RankManager.Instance.Players.Select(static player => $"{player.NickName} {player.RankI} {player.LevelI}")),
            $"{RankManager.Instance.Own.RankI} {RankManager.Instance.Own.LevelI}", told));
    });

    private T Play<T>(Func<IPublisher, T> play) => Game.Play(_ =>
    {
        BadWordController.Init();
        return play(new DesktopPublisher());
    });

    private sealed class Service : IPublisher
    {
        public required string Reply { get; set; }

        public void GetRanks(int limit, Answer<string> received) => received.Give(Reply);
    }
}
