using System.Text.Json;

namespace Lumo.Game.Core.Net;

/// <summary>
/// A lasting connection to a socket.io server, over which both sides send each other named events. When it ends it comes
/// back by itself, until it is closed. Everything is told on the game's thread, and nothing after <see cref="Close"/>:
/// <code>
/// var client = new SocketClient("https://example.org/socket.io/") { Received = (name, arguments) => ... };
/// client.Open();
/// client.Emit("request-msg", "Hello!");
/// </code>
/// </summary>
/// <param name="address">With the path that the server listens on. Encrypted, except for servers on this machine.</param>
public sealed class SocketClient(string address)
{
    /// <summary>Seconds until the server must have answered.</summary>
    private const float ConnectTimeout = 10;

    /// <summary>Seconds before it connects again. Each failure doubles them.</summary>
    private const float FirstDelay = 1, LongestDelay = 30;

    private Routine? _life;
    private EngineSocket? _socket;
    private float _delay;

    /// <summary>When the server was heard last, and the seconds of silence after which it counts as gone.</summary>
    private float _heard, _patience;

    /// <summary>The server wants the connection to end, for this reason.</summary>
    private string? _dismissal;

    public bool IsConnected { get; private set; }

    public Action? Connected { private get; init; }

    /// <summary>A connection has ended.</summary>
    public Action? Disconnected { private get; init; }

    /// <summary>No connection has come about, for this reason.</summary>
    public Action<string>? Failed { private get; init; }

    public Action<string, JsonElement[]>? Received { private get; init; }

    public void Open() => _life ??= Routine.InWorld(Live());

    /// <summary>Without a connection nothing is sent, now or later.</summary>
    /// <param name="arguments">Whatever can be written as JSON.</param>
    public void Emit(string name, params ReadOnlySpan<object> arguments)
    {
        if (IsConnected) _socket!.Send("42" + JsonSerializer.Serialize<object[]>([name, .. arguments]));
    }

    /// <summary>Ends it for good.</summary>
    public void Close()
    {
        if (IsConnected) _socket!.Send("41");
        IsConnected = false;
        _socket = null;
        _life?.Stop();
    }

    private IEnumerator<Wait> Live()
    {
        for (_delay = FirstDelay; ; _delay = Math.Min(_delay * 2, LongestDelay))
        {
            (_heard, _patience, _dismissal) = (Time.Running, ConnectTimeout, null);
            using (var socket = _socket = new EngineSocket(address, Take))
            {
                yield return Wait.While(() => !socket.Ended && _dismissal == null && Time.Running - _heard < _patience);
                _socket = null;
                TellOfEnd(_dismissal ?? socket.Failure ?? "The server says nothing.");
            }
            yield return Wait.RealSeconds(_delay);
        }
    }

    private void TellOfEnd(string reason)
    {
        var wasConnected = IsConnected;
        IsConnected = false;
        // a listener's fault must not end the connection for good
        World.Current.Guard(() =>
        {
            if (wasConnected) Disconnected?.Invoke();
            else Failed?.Invoke(reason);
        }, this);
    }

    /// <summary>The first digit says what a text is for. It is 4 for messages, and a second digit says what these are for.</summary>
    private void Take(EngineSocket from, string text)
    {
        if (from != _socket) return;
        _heard = Time.Running;
        if (text.StartsWith('0'))
        {
            var rules = JsonElement.Parse(text[1..]);
            _patience = (rules.GetProperty("pingInterval").GetInt32() + rules.GetProperty("pingTimeout").GetInt32()) / 1000f;
            from.Send("40");
        }
        else if (Is("40"))
        {
            IsConnected = true;
            _delay = FirstDelay;
            Connected?.Invoke();
        }
        else if (Is("42"))
        {
            var parts = JsonElement.Parse(text[text.IndexOf('[')..]).EnumerateArray().ToArray();
            Received?.Invoke(parts[0].GetString()!, parts[1..]);
        }
        else if (Is("1") || Is("41") || Is("44"))
        {
            // who is sent away should not stand at the door again at once
            _delay = LongestDelay;
            _dismissal = "The server wants no connection: " + text;
        }

        bool Is(string kind) => text.StartsWith(kind, StringComparison.Ordinal);
    }
}
