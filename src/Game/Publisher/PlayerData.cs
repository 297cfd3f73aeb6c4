using System.Text.Json;

namespace Lumo.Game.Publisher;

/// <summary>A place in the ranking by levels.</summary>
/// <param name="RankI">From 1; 0 and less for a player who is not ranked.</param>
/// <param name="LevelI">The level that the player has come to.</param>
public sealed record PlayerData(string Uid, string NickName, int RankI, int LevelI)
{
    private const int Missing = -1;

    internal static PlayerData Parse(JsonElement row) => new(row.Get("uid").ToText(), row.Get("nickname").ToText(), Number(row, "rank"), Number(row, "score"));

    /// <summary>Numbers come as numbers or as texts, and scores with fractions.</summary>
    private static int Number(JsonElement row, string key) => row.Get(key).ToText() is { Length: > 0 } words ? (int)words.ToNumber<double>() : Missing;
}
