using System.Text.Json.Nodes;

namespace Lumo.Game.Core.Net;

/// <summary>Measures how fast servers answer. A failure is easier to understand when it is known whether anything answers at all.</summary>
public static class NetworkHelper
{
    private const int Times = 3;
    private const float Patience = 5, FreshSeconds = 60;

    private static readonly WorldValue<Probe> _probe = new(static () => new Probe());

    /// <summary>Tells the milliseconds that each of three questions took to another site and to the backend. What has no address takes none.</summary>
    public static void RequestPing(Action<JsonObject> completed)
    {
        var probe = _probe.Value;
        if (probe.Result is { } result && Time.Running - probe.EndedAt < FreshSeconds)
        {
            completed(result);
            return;
        }
        probe.Waiting.Add(completed);
        if (probe.Waiting.Count == 1) Routine.InWorld(Measure(probe));
    }

    private static IEnumerator<Wait> Measure(Probe probe)
    {
        var result = new JsonObject();
        foreach (var (name, address) in new[] { ("google", ServiceAddresses.Current.OtherSite), ("lumo", ServiceAddresses.Current.Backend) })
        {
            var times = new JsonObject();
            for (var i = 1; i <= Times; i++)
            {
                var started = Time.Running;
                if (address.Length > 0)
                {
                    var request = new HttpRequest(HttpMethod.Head, address) { ConnectTimeout = Patience, Timeout = Patience, DisableCache = true }.Send();
                    yield return Wait.While(() => !request.Ended);
                }
                times[$"result{i}"] = (int)((Time.Running - started) * 1000);
            }
            result[name] = times;
        }
        (probe.Result, probe.EndedAt) = (result, Time.Running);
        Action<JsonObject>[] waiting = [.. probe.Waiting];
        probe.Waiting.Clear();
        foreach (var completed in waiting) World.Current.Guard(() => completed(result));
    }

    private sealed class Probe
    {
        public List<Action<JsonObject>> Waiting { get; } = [];
        public JsonObject? Result { get; set; }
        public float EndedAt { get; set; }
    }
}
