using System.Text;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Lumo.Game.Core;

/// <summary>
/// Reads what services write. What is missing is empty or 0, and numbers may come as texts. Only a number that is
/// none is an error, a <see cref="FormatException"/>.
/// </summary>
internal static class JsonValues
{
    /// <summary>What an object has under a key. It can be asked further, also when it isn't there.</summary>
    public static JsonElement Get(this JsonElement source, string key) =>
        source.ValueKind == JsonValueKind.Object && source.TryGetProperty(key, out var value) ? value : default;

    public static string? Text(this JsonElement source, string key) =>
        source.Get(key) is { ValueKind: JsonValueKind.String } text ? text.ToText() : null;

    /// <summary>A value in words. Half an emoji, which anybody can send, is shown as a strange character and doesn't take the rest along.</summary>
    public static string ToText(this JsonElement value)
    {
        try
        {
            return value.ToString();
        }
        // .NET reads no such text, but patterns escape characters in the same way as JSON
        catch (InvalidOperationException)
        {
            return Encoding.UTF8.GetString(Encoding.UTF8.GetBytes(Regex.Unescape(value.GetRawText()[1..^1])));
        }
    }

    public static long Number(this JsonElement source, string key) => source.Get(key).ToNumber();

    /// <summary>A number that another player's game has chosen, and that the service may have passed on unseen: 0 for one that is none.</summary>
    public static long Claim(this JsonElement source, string key) => (long)Math.Clamp(source.Get(key).ToText().ToNumber<double>(), 0, int.MaxValue);

    public static long ToNumber(this JsonElement value) => value.ValueKind switch
    {
        JsonValueKind.Undefined or JsonValueKind.Null => 0,
        JsonValueKind.Number => value.TryGetInt64(out var number) ? number : (long)Math.Round(value.GetDouble()),
        JsonValueKind.String => Parse(value.ToText()),
        _ => throw new FormatException($"{value.ValueKind} is no number."),
    };

    public static IEnumerable<JsonElement> Items(this JsonElement list) => list.ValueKind == JsonValueKind.Array ? list.EnumerateArray() : [];

    /// <summary>Reads an object whose keys are the ids of players. Of two with the same the last one counts.</summary>
    public static Dictionary<long, T> ByPlayer<T>(this JsonElement map, Func<JsonElement, T> read)
    {
        Dictionary<long, T> players = [];
        if (map.ValueKind == JsonValueKind.Object)
            foreach (var entry in map.EnumerateObject())
                players[Parse(entry.Name)] = read(entry.Value);
        return players;
    }

    private static long Parse(string text) =>
        long.TryParse(text, out var number) ? number : throw new FormatException($"\"{text}\" is no number.");
}
