using System.Net.Sockets;

namespace Lumo.Game.Core.Net;

/// <summary>The connections that all requests of a world share, and what holds for all of them.</summary>
public sealed class HttpConnections : IDisposable
{
    private const int MostPerServer = 4;

    private static readonly WorldValue<HttpConnections> _instance = new(static () => new HttpConnections());

    /// <summary>How long a request waits for its connection.</summary>
    internal static readonly HttpRequestOptionsKey<TimeSpan> ConnectTimeout = new("ConnectTimeout");

    private readonly HttpClient _client = Create(usesProxy: true), _localClient = Create(usesProxy: false);
    private CancellationTokenSource _ending = new();

    private HttpConnections() { }

    public static HttpConnections Instance => _instance.Value;

    /// <summary>Makes every time-out longer or shorter, for tests.</summary>
    public float TimeoutFactor { get; set; } = 1;

    /// <summary>For developers: every connection breaks and no new one comes up, as on a machine without a network.</summary>
    public bool IsCut
    {
        get => _ending.IsCancellationRequested;
        set
        {
            if (value) _ending.Cancel();
            else if (IsCut) _ending = new();
        }
    }

    /// <summary>Requests that have not ended yet. Tests wait until there is none.</summary>
    public int Open { get; internal set; }

    /// <summary>Cancelled when the world ends or is cut off.</summary>
    internal CancellationToken Ending => _ending.Token;

    public void Dispose()
    {
        _ending.Cancel();
        _client.Dispose();
        _localClient.Dispose();
    }

    /// <summary>What a server on this machine is told may not be encrypted, so no proxy hears it.</summary>
    internal HttpClient ClientFor(Uri address) => address.IsLoopback ? _localClient : _client;

    private static HttpClient Create(bool usesProxy) => new(new SocketsHttpHandler
    {
        MaxConnectionsPerServer = MostPerServer,
        ConnectCallback = Connect,
        UseCookies = false,
        UseProxy = usesProxy,
    })
    {
        Timeout = Timeout.InfiniteTimeSpan,
    };

    private static ValueTask<Stream> Connect(SocketsHttpConnectionContext context, CancellationToken cancelled)
    {
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(cancelled);
        if (context.InitialRequestMessage.Options.TryGetValue(ConnectTimeout, out var time)) limit.CancelAfter(time);
        // small requests leave at once instead of waiting for more to send
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        try
        {
            socket.ConnectAsync(context.DnsEndPoint, limit.Token).AsTask().GetAwaiter().GetResult();
            return ValueTask.FromResult<Stream>(new NetworkStream(socket, ownsSocket: true));
        }
        catch (Exception e)
        {
            socket.Dispose();
            if (e is OperationCanceledException && !cancelled.IsCancellationRequested)
                throw new TimeoutException($"No connection to {context.DnsEndPoint.Host} within {time.TotalSeconds:0.#} s.");
            throw;
        }
    }
}
