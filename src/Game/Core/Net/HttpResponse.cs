using System.Text;

namespace Lumo.Game.Core.Net;

public sealed class HttpResponse
{
    /// <summary>Fragments that may wait to be taken before the connection is read on.</summary>
    private const int MostWaiting = 16;

    private readonly HttpResponseMessage _message;
    private readonly SemaphoreSlim _room = new(MostWaiting);
    private List<byte[]> _fragments = [];

    internal HttpResponse(HttpResponseMessage message) => _message = message;

    public int Status => (int)_message.StatusCode;

    /// <summary>True for the statuses from 200 to 299.</summary>
    public bool IsSuccess => _message.IsSuccessStatusCode;

    /// <summary>The whole answer, or null where there can be none, as after HEAD. A streamed answer comes in fragments instead.</summary>
    public byte[]? Body { get; internal set; }

    public string Text => Body == null ? "" : Encoding.UTF8.GetString(Body);

    /// <summary>The first value of a header, or null.</summary>
    public string? Header(string name) =>
        _message.Headers.TryGetValues(name, out var values) || _message.Content.Headers.TryGetValues(name, out values) ? values.First() : null;

    /// <summary>Hands over what has come since the last time. The connection is read on only as fast as this is called.</summary>
    public List<byte[]> TakeFragments()
    {
        List<byte[]> taken;
        lock (_room) (taken, _fragments) = (_fragments, []);
        if (taken.Count > 0) _room.Release(taken.Count);
        return taken;
    }

    /// <summary>For the thread that reads: waits for room. True when the fragment is the first of those that wait.</summary>
    internal bool Add(byte[] fragment, CancellationToken ending)
    {
        _room.Wait(ending);
        lock (_room)
        {
            _fragments.Add(fragment);
            return _fragments.Count == 1;
        }
    }
}
