using System.Text.Json.Nodes;
using Lumo.Game.Data;

namespace Lumo.Game.Reports;

/// <summary>Something that has happened, for those who balance the game.</summary>
/// <param name="N">What. Several kinds share the name <see cref="Custom"/> and are told apart by <paramref name="St1"/>.</param>
/// <param name="L">The level that it is about; less than 0 for one of the champions league.</param>
/// <param name="V">A number that belongs to it.</param>
/// <param name="St1">The player, as a rule.</param>
/// <param name="St2">How, or with whom.</param>
/// <param name="St3">More of that.</param>
/// <param name="JsonData">All else.</param>
public sealed record Report(string N, int? L, int? V, string? St1, string? St2, string? St3, JsonObject? JsonData)
{
    internal const string Custom = "_custom";

    /// <summary>What is the same in all reports of a run or of a level, and would only hide the rest from a reader.</summary>
    private static readonly IReadOnlySet<string> _known = new HashSet<string>
    {
        "aid", "device_id", "app_version", "cl_stage", "cl_id", "online", "game_session_id", "gameplay_id", "user_id", "device_model", "os_version",
    };

    /// <summary>The level that the player has come to.</summary>
    internal static int NextLevel => LevelHelper.Instance.NextLevel;

    internal static string Player => Text(UserIdHelper.Instance.UserId);

    /// <summary>A line that a person can read.</summary>
    public override string ToString()
    {
        string?[] words = [L is { } level ? "level " + Text(level) : null, V is { } value ? "value " + Text(value) : null, St2, St3];
        return $"{(N == Custom ? St1 : N)}: {string.Join(", ", words.Where(static word => !string.IsNullOrEmpty(word)).Concat(Tell(JsonData ?? [], isPart: false)))}";
    }

    /// <param name="how">How, or with whom.</param>
    /// <param name="more">More of that.</param>
    /// <param name="data">All else; by itself what belongs to every report.</param>
    /// <param name="level">By itself the level that the player has come to.</param>
    internal static Report Of(string name, int? value = null, string? how = null, string? more = null, JsonObject? data = null, int? level = null)
    {
        var league = ChampionsLeagueHelper.Instance;
        return new Report(name, league.IsInChampionsLeague ? -league.Level : level ?? NextLevel, value, Player, how, more, data ?? Payload.Of());
    }

    internal static string Text(long number) => number.ToString();

    /// <summary>Of what was counted, only what there is. -1 stands for what doesn't exist, except in the result of a level.</summary>
    private static IEnumerable<string> Tell(JsonObject data, bool isPart)
    {
        foreach (var (key, value) in data)
            if (_known.Contains(key)) continue;
            else if (value is JsonObject part) yield return $"{key} ({string.Join(", ", Tell(part, isPart: true))})";
            else if (value?.ToString() is { Length: > 0 } words && !(isPart && words == "0" || words == "-1" && key != "result")) yield return $"{key} {words}";
    }
}
