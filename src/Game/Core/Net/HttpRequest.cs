using System.Net;

namespace Lumo.Game.Core.Net;

/// <summary>
/// One question to a server. It runs on a thread of its own; its end is told once, on the game's thread at the start
/// of a frame, whatever came of it:
/// <code>
/// new HttpRequest(HttpMethod.Get, address, (request, response) => ...) { Timeout = 5 }.Send();
/// </code>
/// </summary>
/// <param name="address">Encrypted, except for servers on this machine.</param>
/// <param name="completed">Told of the answer; without one, <see cref="State"/> and <see cref="Exception"/> say why.</param>
public sealed class HttpRequest(HttpMethod method, string address, Action<HttpRequest, HttpResponse?>? completed = null) : IEnding
{
    /// <summary>An answer that is taken as a whole is no longer than this. What answers with more is not the service that was asked.</summary>
    private const long MostBytes = 16 * 1024 * 1024;

    private readonly World _world = World.Current;
    private readonly HttpConnections _connections = HttpConnections.Instance;
    private readonly CancellationTokenSource _cancelling = new();

    public HttpState State { get; private set; }

    /// <summary>For routines that wait for it.</summary>
    public bool Ended => State >= HttpState.Finished;

    /// <summary>The whole answer, once there is one.</summary>
    public HttpResponse? Response { get; private set; }

    /// <summary>What went wrong, for the states after <see cref="HttpState.Finished"/>.</summary>
    public Exception? Exception { get; private set; }

    /// <summary>The server may have done what was asked, though its answer got lost. Not so when it could not be reached.</summary>
    public bool MayBeDone => State is HttpState.Finished or HttpState.TimedOut || State == HttpState.Error && Exception is HttpRequestException
    {
        HttpRequestError: not (HttpRequestError.NameResolutionError or HttpRequestError.ConnectionError or HttpRequestError.SecureConnectionError),
    };

    /// <summary>Seconds to reach the server.</summary>
    public float ConnectTimeout { get; init; } = 20;

    /// <summary>Seconds for everything. For a streamed answer, seconds without anything new.</summary>
    public float Timeout { get; init; } = 60;

    public Dictionary<string, string> Headers { get; } = [];

    /// <summary>What is sent along.</summary>
    public HttpContent? Content { get; init; }

    /// <summary>Asks every server on the way for the latest, not for a copy.</summary>
    public bool DisableCache { get; init; }

    /// <summary>Most bytes of one piece of a streamed answer; 0 takes the answer as a whole. While a streamed one comes in, it is told again and again.</summary>
    public int FragmentSize { get; init; }

    public HttpRequest Send()
    {
        State = HttpState.Queued;
        _connections.Open++;
        new Thread(Run) { IsBackground = true, Name = "HTTP" }.Start();
        return this;
    }

    /// <summary>Gives it up. Its end is told as of any other.</summary>
    public void Abort()
    {
        if (Ended) return;
        State = HttpState.Aborted;
        _cancelling.Cancel();
    }

    private void Run()
    {
        using var timing = CancellationTokenSource.CreateLinkedTokenSource(_cancelling.Token, _connections.Ending);
        try
        {
            timing.CancelAfter(Limit(Timeout));
            using var message = Compose();
            _world.Post(() => Become(HttpState.Processing));
            using var answer = Await(_connections.ClientFor(message.RequestUri!).SendAsync(message, HttpCompletionOption.ResponseHeadersRead, timing.Token));
            var response = new HttpResponse(answer);
            if (FragmentSize > 0 && response.IsSuccess) Stream(answer, response, timing);
            else if (method != HttpMethod.Head && answer.StatusCode is not (HttpStatusCode.NoContent or HttpStatusCode.NotModified))
            {
                answer.Content.LoadIntoBufferAsync(MostBytes, timing.Token).GetAwaiter().GetResult();
                response.Body = Await(answer.Content.ReadAsByteArrayAsync(timing.Token));
            }
            _world.Post(() => End(HttpState.Finished, response, null));
        }
        catch (Exception e)
        {
            var state = e is OperationCanceledException ? HttpState.TimedOut
                : e.GetBaseException() is TimeoutException ? HttpState.ConnectionTimedOut
                : HttpState.Error;
            _world.Post(() => End(state, null, e));
        }
    }

    private void Stream(HttpResponseMessage answer, HttpResponse response, CancellationTokenSource timing)
    {
        using var body = Await(answer.Content.ReadAsStreamAsync(timing.Token));
        var buffer = new byte[FragmentSize];
        while (true)
        {
            timing.CancelAfter(Limit(Timeout));
            var count = Await(body.ReadAsync(buffer, 0, FragmentSize, timing.Token));
            if (count == 0) return;
            if (response.Add(buffer[..count], timing.Token)) _world.Post(() => Tell(response));
        }
    }

    private HttpRequestMessage Compose()
    {
        var message = new HttpRequestMessage(method, ServiceAddresses.Parse(address)) { Content = Content };
        message.Options.Set(HttpConnections.ConnectTimeout, Limit(ConnectTimeout));
        if (DisableCache) message.Headers.CacheControl = new() { NoCache = true };
        foreach (var (name, value) in Headers) message.Headers.TryAddWithoutValidation(name, value);
        return message;
    }

    private void End(HttpState state, HttpResponse? response, Exception? exception)
    {
        Become(state);
        _connections.Open--;
        Exception = exception;
        // without the query, which may hold a key
        if (exception != null && State != HttpState.Aborted)
            LogManager.Warning(LogTags.WebClient, "{0} {1}: {2}. {3}", method, address.Split('?')[0], State, exception.Message);
        if (State == HttpState.Finished) Response = response;
        completed?.Invoke(this, Response);
    }

    /// <summary>Tells of new fragments.</summary>
    private void Tell(HttpResponse response)
    {
        if (State == HttpState.Processing) completed?.Invoke(this, response);
    }

    private void Become(HttpState state)
    {
        if (State != HttpState.Aborted) State = state;
    }

    private TimeSpan Limit(float seconds) => TimeSpan.FromSeconds(seconds * _connections.TimeoutFactor);

    private static T Await<T>(System.Threading.Tasks.Task<T> task) => task.GetAwaiter().GetResult();
}
