using Lumo.Game.BadWords;
using Lumo.Game.Core.Net;
using Lumo.Game.Data;
using Lumo.Game.Publisher;
using Lumo.Game.Tests.Core.Net;

namespace Lumo.Game.Tests.Publisher;

/// <summary>A player whose publisher has a service.</summary>
public class PublisherTests : NetTest
{
    private readonly PublisherPeer _peer = new();
    private readonly DesktopPublisher _publisher = new();

    public PublisherTests()
    {
        ServiceAddresses.Current = new ServiceAddresses { Publisher = _peer.Address, PublisherApp = "12", PublisherChannel = "desk" };
        Neighbours.Publisher = _publisher;
        BadWordController.Init();
    }

    [Fact]
    public void Levels_are_ranked_and_the_player_finds_an_own_place()
    {
        for (var i = 1; i <= 120; i++) _peer.AddPlayer("p" + i, "Player" + i, i * 10);
        _publisher.SendRankData(37);
        StepUntil(() => HttpConnections.Instance.Open == 0);
        RankManager.Instance.GetRankList();
        StepUntil(static () => RankManager.Instance.Players.Count > 0);
        Assert.Equal((100, "Player120", 118, 37),
            (RankManager.Instance.Players.Count, RankManager.Instance.Players[0].NickName, RankManager.Instance.Own.RankI, RankManager.Instance.Own.LevelI));

        _peer.Reply = "";
        RankManager.Instance.GetRankList();
        StepUntil(static () => HttpConnections.Instance.Open == 0);
        Assert.Equal(100, RankManager.Instance.Players.Count);
    }

    [Theory]
    [InlineData("Pip", null, "Pip True")]
    [InlineData("Grim", null, "old False")]
    [InlineData("Idiot", null, "old False")]
    [InlineData("Pip", "", "old ")]
    [InlineData("Pip", "[1]", "old ")]
    [InlineData("Pip", "what?", "old ")]
    [InlineData("Pip", """{ "status": "half an emoji \ud83d" }""", "old ")]
    public void A_name_is_the_players_when_the_service_says_so(string name, string? reply, string expected)
    {
        UPlayerUtils.Save("nickname", "old");
        _peer.Reply = reply;
        List<bool?> answers = [];
        _publisher.UpdateNickName(name, new(answers.Add));
        StepUntil(() => answers.Count > 0 && HttpConnections.Instance.Open == 0);
        Assert.Equal(expected, $"{_publisher.NickName} {Assert.Single(answers)}");
    }

    public override void Dispose()
    {
        base.Dispose();
        _peer.Dispose();
    }
}
