using System.Net;
using System.Net.Sockets;
using Lumo.Game.Core.Net;

namespace Lumo.Game.Tests.Core.Net;

public class HttpRequestTests : NetTest
{
    [Fact]
    public void Everything_that_a_request_can_carry_arrives()
    {
        using var server = new LocalServer((call, to) => LocalServer.Reply(to, "201 Made", "täglich"u8, headers: "X-Mood: good\r\n"));
        var raw = new HttpRequest(HttpMethod.Post, server.Address + "command?key=1", Tell)
        {
            Content = new ByteArrayContent([1, 2, 3]),
            Headers = { ["Accept"] = "application/x-protobuf" },
            DisableCache = true,
        };
        WaitFor(raw);
        Assert.Equal((HttpState.Finished, 201, "täglich", "good"),
            (raw.State, _answer!.Status, _answer.Text, _answer.Header("x-mood")));

        var calls = server.Calls;
        Assert.Equal("POST /command?key=1 HTTP/1.1", calls[0].Line);
        Assert.Equal([1, 2, 3], calls[0].Body);
        Assert.Equal(["application/x-protobuf", "no-cache"], ((string[])["Accept", "Cache-Control"]).Select(name => calls[0].Headers[name]));
    }

    [Fact]
    public void An_empty_answer_differs_from_none()
    {
        using var server = new LocalServer((call, to) => LocalServer.Reply(to, call.Line.Contains("none") ? "204 Nothing" : "200 OK", length: call.IsHead ? 99 : 0));
        WaitFor(new HttpRequest(HttpMethod.Get, server.Address + "empty", Tell));
        Assert.Empty(_answer!.Body!);
        WaitFor(new HttpRequest(HttpMethod.Get, server.Address + "none", Tell));
        Assert.Null(_answer.Body);
        WaitFor(new HttpRequest(HttpMethod.Head, server.Address, Tell));
        Assert.Equal("99", _answer.Header("Content-Length"));
    }

    /// <summary>Whoever listens on the way to the proxy could read it.</summary>
    [Fact]
    public void No_proxy_hears_what_a_server_on_this_machine_is_told()
    {
        using var proxy = new LocalServer(static (_, to) => LocalServer.Reply(to, "403 No"));
        using var server = new SocketPeer(static (_, to) => LocalServer.Reply(to, "200 OK"));
        var before = HttpClient.DefaultProxy;
        HttpClient.DefaultProxy = new WebProxy(proxy.Address);
        try
        {
            WaitFor(new HttpRequest(HttpMethod.Get, server.Address, Tell));
            Assert.Equal(200, _answer!.Status);
            var client = new SocketClient(server.Address);
            client.Open();
            StepUntil(() => client.IsConnected || proxy.Calls.Length > 0);
            client.Close();
            Assert.Empty(proxy.Calls);
        }
        finally
        {
            HttpClient.DefaultProxy = before;
        }
    }

    /// <summary>As on a train: what is under way breaks off, nothing new gets through, and afterwards all is well.</summary>
    [Fact]
    public void A_network_that_is_cut_breaks_what_is_under_way()
    {
        using var silence = new ManualResetEventSlim();
        using var server = new LocalServer((call, to) =>
        {
            if (call.Line.Contains("slow")) silence.Wait();
            LocalServer.Reply(to, "200 OK");
        });
        var underWay = new HttpRequest(HttpMethod.Get, server.Address + "slow", Tell).Send();
        StepUntil(() => server.Calls.Length == 1);
        HttpConnections.Instance.IsCut = true;
        Assert.False(ServiceAddresses.CanReach(server.Address));
        StepUntil(() => underWay.Ended);
        Assert.Null(underWay.Response);
        WaitFor(new HttpRequest(HttpMethod.Get, server.Address, Tell));
        Assert.Null(_answer);
        Assert.Single(server.Calls);

        HttpConnections.Instance.IsCut = false;
        Assert.True(ServiceAddresses.CanReach(server.Address));
        WaitFor(new HttpRequest(HttpMethod.Get, server.Address, Tell));
        Assert.Equal(200, _answer!.Status);
        silence.Set();
    }

    [Theory]
    [InlineData("mute", HttpState.TimedOut)]
    [InlineData("full", HttpState.ConnectionTimedOut)]
    [InlineData("gone", HttpState.Error)]
    [InlineData("cut", HttpState.Error)]
    [InlineData("endless", HttpState.Error)]
    [InlineData("", HttpState.Error)]
    [InlineData("http://example.com", HttpState.Error)]
    public void A_failure_is_told_once_with_its_reason(string address, HttpState expected)
    {
        using var silence = new ManualResetEventSlim();
        using var server = new LocalServer((call, to) =>
        {
            if (address == "cut") LocalServer.Reply(to, "200 OK", "half"u8, length: 8);
            else if (address == "endless") LocalServer.Reply(to, "200 OK", new byte[17_000_000], length: int.MaxValue);
            else silence.Wait();
        });
        using var full = new FullServer();
        var gone = new TcpListener(IPAddress.Loopback, 0);
        gone.Start();
        var goneAddress = $"http://{gone.LocalEndpoint}/";
        gone.Stop();

        HttpConnections.Instance.TimeoutFactor = 0.02f;
        var request = new HttpRequest(HttpMethod.Get, address switch { "mute" or "cut" or "endless" => server.Address, "full" => full.Address, "gone" => goneAddress, _ => address }, Tell)
        {
            ConnectTimeout = address == "full" ? 5 : 500,
            Timeout = address == "mute" ? 5 : 500,
        };
        WaitFor(request);
        silence.Set();
        Assert.Equal((expected, 1), (request.State, _told));
        Assert.Null(_answer);
        Assert.NotNull(request.Exception);
    }

    [Fact]
    public void A_request_can_be_given_up()
    {
        using var silence = new ManualResetEventSlim();
        using var server = new LocalServer((_, _) => silence.Wait());
        var request = new HttpRequest(HttpMethod.Get, server.Address, Tell);
        request.Send();
        Step();
        request.Abort();
        StepUntil(() => _told > 0);
        silence.Set();
        Assert.Equal(HttpState.Aborted, request.State);
    }

    [Fact]
    public void A_streamed_answer_comes_in_pieces_as_fast_as_they_are_taken()
    {
        var content = new byte[3_000_000];
        new Random(1).NextBytes(content);
        using var server = new LocalServer((_, to) => LocalServer.Reply(to, "200 OK", content));
        var taken = new List<byte[]>();
        var most = 0;
        var request = new HttpRequest(HttpMethod.Get, server.Address, (request, response) =>
        {
            var pieces = response!.TakeFragments();
            most = Math.Max(most, pieces.Count);
            taken.AddRange(pieces);
        })
        { FragmentSize = 65536 };
        request.Send();
        StepUntil(() => request.State >= HttpState.Finished);
        Assert.Equal(content, taken.SelectMany(static piece => piece));
        Assert.InRange(most, 1, 17);
    }

    private HttpResponse? _answer;
    private int _told;

    private void Tell(HttpRequest request, HttpResponse? response)
    {
        _told++;
        _answer = response;
    }

    private void WaitFor(HttpRequest request)
    {
        request.Send();
        StepUntil(() => request.State >= HttpState.Finished);
        Step();
    }

    /// <summary>Takes no more connections, as a server that has crashed.</summary>
    private sealed class FullServer : IDisposable
    {
        private readonly Socket _socket = new(SocketType.Stream, ProtocolType.Tcp);
        private readonly List<Socket> _waiting = [];

        public FullServer()
        {
            _socket.Bind(new IPEndPoint(IPAddress.Loopback, 0));
            _socket.Listen(0);
            for (var i = 0; i < 4; i++)
            {
                var waiting = new Socket(SocketType.Stream, ProtocolType.Tcp) { Blocking = false };
                _waiting.Add(waiting);
                try
                {
                    waiting.Connect(_socket.LocalEndPoint!);
                }
                catch (SocketException)
                {
                    // on its way
                }
            }
        }

        public string Address => $"http://{_socket.LocalEndPoint}/";

        public void Dispose()
        {
            foreach (var waiting in _waiting) waiting.Dispose();
            _socket.Dispose();
        }
    }
}
