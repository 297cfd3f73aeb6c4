using Lumo.Game.Data;
using Lumo.Game.Map;
using Lumo.Game.Protocol;
using Lumo.Game.Tests.Backend;

namespace Lumo.Game.Tests.Events;

/// <summary>The icon that shows the player's rank in the champions league.</summary>
public sealed class LeagueRankTests : BackendTest
{
    private readonly LeaguePeer _league;
    private readonly CLRankDisplay _display = new();

    public LeagueRankTests()
    {
        LogIn();
        LevelHelper.Instance.SaveOrUpdateLevel(1800, 1, 1);
        ServerInfoDataHelper.Instance.UpdateServerInfo(new GetInfoResponseMessage { ClientInfo = new ClientInfo { MaxLevel = 1800 } });
        _league = new LeaguePeer(Peer) { Status = ClStatusType.CONNECTED, Stage = 4, Seconds = 3 };
        Neighbours.Backend.SendGameStart();
        Settle();
        _display.Object.Enter();
        Step();
    }

    private string Shown => string.Join(' ', _display.Object.CollectBelow<Text>().Select(static text => text.Words).Where(static words => words.Length > 0));

    [Fact]
    public void When_the_time_is_up_it_asks_until_it_knows_how_the_league_has_ended()
    {
        Assert.Equal("#2 3s", Shown);
        Second();
        Assert.Equal("#2 2s", Shown);
        _league.Seconds = 0;
        Second();
        Second();
        Assert.Equal("#2 Finished", Shown);

        Peer.Forget();
        for (var i = 0; i < 3; i++)
        {
            // whatever else brings the map up to date, one question at a time is enough
            _display.UpdateDisplay();
            Second();
        }
        Assert.InRange(Peer.Sent(MessageTypes.CL_STATUS_MSG).Length, 2, 3);
        Assert.Equal(ClStatusType.CONNECTED, ChampionsLeagueHelper.Instance.Status);

        _league.Status = ClStatusType.CLOSED;
        Second();
        Second();
        Peer.Forget();
        Second();
        Second();
        _display.UpdateDisplay();
        Assert.Equal((ClStatusType.CLOSED, 0, "#2 Finished"), (ChampionsLeagueHelper.Instance.Status, Peer.Requests.Length, Shown));
    }

    private void Second()
    {
        Clock.Pass(1);
        Seconds(1);
        Settle();
    }
}
