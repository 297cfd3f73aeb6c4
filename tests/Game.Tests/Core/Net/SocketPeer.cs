using System.Net.Sockets;
using System.Net.WebSockets;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Lumo.Game.Tests.Core.Net;

/// <summary>
/// A socket.io server on this machine. It follows the protocol, and breaks off, falls silent or sends callers away when a
/// test wants it so.
/// </summary>
public sealed class SocketPeer : IDisposable
{
    private readonly LocalServer _server;
    private readonly List<Line> _lines = [];
    private readonly ManualResetEventSlim _ending = new();

    /// <param name="answer">Answers plain questions on other paths.</param>
    public SocketPeer(Action<LocalServer.Call, NetworkStream>? answer = null) => _server = new LocalServer((call, to) =>
    {
        if (call.Headers.ContainsKey("Sec-WebSocket-Key")) Serve(call, to);
        else answer?.Invoke(call, to);
    });

    public string Address => _server.Address + "socket.io/";

    /// <summary>What happens to callers from now on.</summary>
    public Welcome Welcome { get; set; }

    /// <summary>Seconds after which a caller may think that the server is gone. It never asks for signs of life unless a test does.</summary>
    public int Patience { get; init; } = 60;

    /// <summary>Called on the threads of the connections, as is <see cref="Received"/>.</summary>
    public Action<Line>? Connected { get; set; }

    public Action<Line, string, JsonElement[]>? Received { get; set; }

    /// <summary>The paths that callers have asked for, in order.</summary>
    public string[] Calls => [.. _server.Calls.Select(static call => call.Line.Split(' ')[1])];

    /// <summary>All connections that came about, the last one last.</summary>
    public Line[] Lines
    {
        get
        {
            lock (_lines) return [.. _lines];
        }
    }

    public void Dispose()
    {
        _ending.Set();
        foreach (var line in Lines) line.Drop();
        _server.Dispose();
    }

    private void Serve(LocalServer.Call call, NetworkStream to)
    {
        if (Welcome == Welcome.Broken) return;
        var key = Convert.ToBase64String(SHA1.HashData(Encoding.ASCII.GetBytes(call.Headers["Sec-WebSocket-Key"] + "258EAFA5-E914-47DA-95CA-C5AB0DC85B11")));
        to.Write(Encoding.ASCII.GetBytes($"HTTP/1.1 101 Switching\r\nConnection: Upgrade\r\nUpgrade: websocket\r\nSec-WebSocket-Accept: {key}\r\n\r\n"));
        using var socket = WebSocket.CreateFromStream(to, isServer: true, null, Timeout.InfiniteTimeSpan);
        if (Welcome == Welcome.Silent)
        {
            _ending.Wait();
            return;
        }
        var line = new Line(socket, to);
        try
        {
            line.Send($$"""0{"sid":"1","upgrades":[],"pingInterval":{{Patience * 1000}},"pingTimeout":0,"maxPayload":1000000}""");
            Listen(line);
        }
        catch (Exception e) when (e is WebSocketException or IOException or ObjectDisposedException or OperationCanceledException)
        {
            // the caller has left, or was thrown out
        }
        line.Over = true;
    }

    private void Listen(Line line)
    {
        while (line.Read() is { } text)
        {
            lock (line.Texts) line.Texts.Add(text);
            if (text == "40" && Welcome == Welcome.Refused) line.Send("""44{"message":"No."}""");
            else if (text == "40")
            {
                lock (_lines) _lines.Add(line);
                line.Send("""40{"sid":"2"}""");
                Connected?.Invoke(line);
            }
            else if (text.StartsWith("42"))
            {
                var parts = JsonElement.Parse(text[2..]).EnumerateArray().ToArray();
                Received?.Invoke(line, parts[0].GetString()!, parts[1..]);
            }
        }
    }

    /// <summary>One connection, as the server sees it.</summary>
    public sealed class Line(WebSocket socket, NetworkStream stream)
    {
        /// <summary>All that has come, word for word.</summary>
        public List<string> Texts { get; } = [];

        public bool Over { get; set; }

        public void Emit(string name, params object?[] arguments) => Send("42" + JsonSerializer.Serialize<object?[]>([name, .. arguments]));

        public void Send(string text)
        {
            lock (Texts) socket.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, true, default).GetAwaiter().GetResult();
        }

        /// <summary>Says goodbye.</summary>
        public void Close() => socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, default).GetAwaiter().GetResult();

        /// <summary>The cable is cut.</summary>
        public void Drop() => stream.Close();

        public string? Read()
        {
            var buffer = new byte[100_000];
            var piece = socket.ReceiveAsync(buffer, default).GetAwaiter().GetResult();
            return piece.MessageType == WebSocketMessageType.Close ? null : Encoding.UTF8.GetString(buffer, 0, piece.Count);
        }
    }
}

/// <summary>How a server treats callers.</summary>
public enum Welcome
{
    Friendly,

    /// <summary>It hangs up at once.</summary>
    Broken,

    /// <summary>It takes the call and says nothing.</summary>
    Silent,

    /// <summary>It says no.</summary>
    Refused,
}
