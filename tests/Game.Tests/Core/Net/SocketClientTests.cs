/*
 * Drives SocketClient against a SocketPeer on this machine and checks what it sends, what it
 * reports and when it calls again. Open ties the client's callbacks to _told, so the order of
 * entries there is the order of reports. Two kinds of time are in play: StepUntil waits in real
 * time for the peer's threads, while the client's delays run out when a test moves StillClock by
 * hand.
 */
using Lumo.Game.Core.Net;

namespace Lumo.Game.Tests.Core.Net;

public class SocketClientTests() : NetTest(new WorldOptions { Device = new StillClock(), Log = _ => { } })
{
    private readonly List<string> _told = [];

    [Fact]
    public void Events_go_both_ways_and_the_last_words_arrive()
    {
        using var peer = new SocketPeer();
        peer.Received = static (line, name, arguments) => line.Emit("echo-" + name, [.. arguments.Cast<object>()]);
        var client = Open(peer.Address);
        StepUntil(() => client.IsConnected);
        Assert.Equal(["/socket.io/?EIO=4&transport=websocket"], peer.Calls);
        // The number does not fit in an int, the text mixes quotes with characters beyond ASCII,
        // and 20,000 letters need a WebSocket frame with a longer length field.
        client.Emit("hello", 9_000_000_000, "你好 \"🦊\"", new { nick = "Pip" }, new string('x', 20_000));
        client.Emit("none");
        StepUntil(() => _told.Count == 3);
        Assert.Equal($$"""echo-hello 9000000000 你好 "🦊" {"nick":"Pip"} {{new string('x', 20_000)}}""", _told[1]);

        client.Emit("bye");
        client.Close();
        StepUntil(() => peer.Lines[0].Over);
        Assert.Equal(["""42["bye"]""", "41"], peer.Lines[0].Texts[^2..]);
        // A client closed by its own side reports no "disconnected": three more steps leave _told
        // at the greeting and the two echoes.
        Step(3);
        Assert.Equal(["connected", "echo-none"], [_told[0], .. _told[2..]]);
    }

    [Theory]
    [InlineData("dropped", 1)]
    [InlineData("closed", 1)]
    [InlineData("1", 30)]
    [InlineData("41", 30)]
    [InlineData("frozen", 1)]
    public void However_a_connection_ends_it_is_noticed_and_comes_back(string end, float delay)
    {
        using var peer = new SocketPeer { Patience = 45 };
        var client = Open(peer.Address);
        StepUntil(() => client.IsConnected && peer.Lines.Length > 0);
        var line = peer.Lines[0];
        // a sign of life counts from when it comes, and is answered
        Clock.Pass(40);
        line.Send("2");
        StepUntil(() => line.Texts.Contains("3"));
        // By now 80 seconds have passed since the opening, more than the patience of 45, but only
        // 40 since the "2", so the client must still be connected.
        Clock.Pass(40);
        Step(2);
        Assert.True(client.IsConnected);
        switch (end)
        {
            case "dropped": line.Drop(); break;
            case "closed": line.Close(); break;
            case "frozen": Clock.Pass(45); break;
            default: line.Send(end); break;
        }
        StepUntil(() => !client.IsConnected);
        Assert.Equal(["connected", "disconnected"], _told);

        // The delay is tested from both sides: with 30 seconds, no second call may come at 29.9,
        // and one must at 30.1.
        Clock.Pass(delay - 0.1);
        Step(5);
        Assert.Single(peer.Calls);
        Clock.Pass(0.2);
        StepUntil(() => client.IsConnected);
        client.Close();
    }

    [Theory]
    [InlineData(Welcome.Broken)]
    [InlineData(Welcome.Silent)]
    [InlineData(Welcome.Refused)]
    public void A_server_that_takes_no_calls_is_called_less_and_less(Welcome welcome)
    {
        using var peer = new SocketPeer { Welcome = welcome };
        var client = Open(peer.Address);
        // A refusal waits 30 seconds each time, while other failures double the wait from 1
        // second.
        foreach (var delay in welcome == Welcome.Refused ? (float[])[30, 30] : [1, 2, 4])
        {
            var told = _told.Count;
            Step();
            // A silent server causes no event, so only the client's own time limit, over by 10.1
            // seconds, ends the attempt.
            if (welcome == Welcome.Silent) Clock.Pass(10.1);
            StepUntil(() => _told.Count > told);
            Clock.Pass(delay + 0.1);
        }
        peer.Welcome = Welcome.Friendly;
        StepUntil(() => client.IsConnected);
        client.Close();
    }

    [Theory]
    [InlineData("http://example.org/socket.io/")]
    [InlineData("")]
    public void Nothing_is_sent_where_others_could_read_it(string address)
    {
        Open(address);
        StepUntil(() => _told.Count > 0);
        Assert.StartsWith("failed", _told[0]);
    }

    private StillClock Clock => (StillClock)World.Device;

    private SocketClient Open(string address)
    {
        var client = new SocketClient(address)
        {
            Connected = () => _told.Add("connected"),
            Disconnected = () => _told.Add("disconnected"),
            Failed = reason => _told.Add("failed: " + reason),
            Received = (name, arguments) => _told.Add(string.Join(' ', arguments.Select(static part => part.ToString()).Prepend(name))),
        };
        client.Open();
        return client;
    }
}
