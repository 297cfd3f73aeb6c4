using System.Text.Json;

namespace Lumo.Game.Social;

/// <summary>A member asks the team for lives; each other member can give one.</summary>
public sealed class LifeRequest(JsonElement json)
{
    public const int MostHelpers = 5;

    /// <summary>Who asks.</summary>
    public long FromId { get; } = json.Number("id");

    public string? Nick { get; } = json.Text("from");
    public string? MsgId { get; } = json.Text("msgId");

    /// <summary>Who has given a life.</summary>
    public IReadOnlyList<long> Helpers { get; } =
        [.. Enumerable.Range(1, MostHelpers).Select(place => json.Number("rep" + place)).Where(static id => id > 0)];

    /// <summary>The service's clock when it told of this, and when the same member may ask again; both in unix milliseconds.</summary>
    public long ServerTime { get; } = json.Number("serverTime");

    public long NextTime { get; } = json.Number("nextTime");

    public bool IsCompleted => Helpers.Count == MostHelpers;

    /// <summary>Tells the newer of two requests: most of the digits that their ids begin with. 0 when there are none.</summary>
    public long MsgOrder() =>
        MsgId?.IndexOf('_') is > 0 and var end && long.TryParse(MsgId.AsSpan(0, end - 1), out var order) ? order : 0;
}
