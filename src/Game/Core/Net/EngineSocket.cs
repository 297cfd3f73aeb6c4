using System.Collections.Concurrent;
using System.Net.WebSockets;
using System.Text;

namespace Lumo.Game.Core.Net;

/// <summary>
/// One WebSocket to a server, until it ends. Two threads of its own serve it: one waits for what comes, the other sends.
/// What has come is told on the game's thread.
/// </summary>
internal sealed class EngineSocket : IDisposable
{
    private const string Ping = "2", Pong = "3";

    /// <summary>Milliseconds in which the last texts can still leave after the game is done with it.</summary>
    private const int FarewellTime = 1000;

    private readonly World _world = World.Current;
    private readonly Action<EngineSocket, string> _received;
    private readonly BlockingCollection<string> _outbox = [];
    private readonly CancellationTokenSource _ending = CancellationTokenSource.CreateLinkedTokenSource(HttpConnections.Instance.Ending);

    /// <param name="address">As people write it, with "http".</param>
    public EngineSocket(string address, Action<EngineSocket, string> received)
    {
        _received = received;
        new Thread(() => Receive(address)) { IsBackground = true, Name = "Socket" }.Start();
    }

    public bool Ended { get; private set; }

    /// <summary>Why it has ended; null when the server has closed it properly.</summary>
    public string? Failure { get; private set; }

    /// <summary>Never waits.</summary>
    public void Send(string text)
    {
        if (!_outbox.IsAddingCompleted) _outbox.Add(text);
    }

    public void Dispose()
    {
        _outbox.CompleteAdding();
        _ending.CancelAfter(FarewellTime);
    }

    private void Receive(string address)
    {
        string? failure = null;
        try
        {
            var place = new UriBuilder(ServiceAddresses.Parse(address)) { Query = "EIO=4&transport=websocket" };
            place.Scheme = place.Scheme == Uri.UriSchemeHttps ? Uri.UriSchemeWss : Uri.UriSchemeWs;
            // the server itself asks for signs of life
            using var socket = new ClientWebSocket { Options = { KeepAliveInterval = Timeout.InfiniteTimeSpan } };
            // as for requests: what this machine is told may not be encrypted
            if (place.Uri.IsLoopback) socket.Options.Proxy = null;
            socket.ConnectAsync(place.Uri, _ending.Token).GetAwaiter().GetResult();
            new Thread(() => SendAll(socket)) { IsBackground = true, Name = "Socket sender" }.Start();
            while (Read(socket) is { } text)
            {
                // answered here, as a game in a minimised window has no frames
                if (text == Ping) Send(Pong);
                _world.Post(() => _received(this, text));
            }
        }
        catch (Exception e)
        {
            failure = e.GetBaseException().Message;
        }
        _world.Post(() => (Ended, Failure) = (true, failure));
    }

    /// <summary>The next text, or null when the server has closed the connection.</summary>
    private string? Read(ClientWebSocket socket)
    {
        var buffer = new byte[4096];
        using var text = new MemoryStream();
        while (true)
        {
            var piece = socket.ReceiveAsync(buffer, _ending.Token).GetAwaiter().GetResult();
            if (piece.MessageType == WebSocketMessageType.Close) return null;
            text.Write(buffer, 0, piece.Count);
            if (piece.EndOfMessage) return Encoding.UTF8.GetString(text.GetBuffer(), 0, (int)text.Length);
        }
    }

    private void SendAll(ClientWebSocket socket)
    {
        try
        {
            foreach (var text in _outbox.GetConsumingEnumerable(_ending.Token))
                socket.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, endOfMessage: true, _ending.Token).GetAwaiter().GetResult();
            socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, _ending.Token).GetAwaiter().GetResult();
        }
        catch (Exception e) when (e is WebSocketException or OperationCanceledException or InvalidOperationException)
        {
            // the connection has ended, and the other thread tells of it
        }
    }
}
