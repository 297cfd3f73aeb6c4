using System.Text.Json;
using Lumo.Game.Data;

namespace Lumo.Game.Publisher;

/// <summary>The ranking of all players by the level that they have come to, as the publisher's service has told it last.</summary>
public sealed class RankManager
{
    private const int MostPlayers = 100;
    private const string KeyRank = "level_RankI", KeyLevel = "level_Level";

    private static readonly WorldValue<RankManager> _instance = new(static () => new RankManager());

    private RankManager() { }

    public static RankManager Instance => _instance.Value;

    /// <summary>A new list has come.</summary>
    public event Action? OnRankListChanges;

    /// <summary>From the first place on; empty until there was an answer.</summary>
    public IReadOnlyList<PlayerData> Players { get; private set; } = [];

    /// <summary>The player's own place, which may lie far below the list.</summary>
    public PlayerData Own => new(Neighbours.Publisher.UserId, Neighbours.Publisher.NickName, UPlayerUtils.GetInt(KeyRank, 0), UPlayerUtils.GetInt(KeyLevel, 1));

    /// <summary>Asks for a fresh list.</summary>
    public void GetRankList() => Neighbours.Publisher.GetRanks(MostPlayers, new(Take));

    /// <param name="reply">Empty when nothing could be had: then the old list stays.</param>
    private void Take(string reply)
    {
        if (reply.Length == 0) return;
        try
        {
            var ranking = JsonElement.Parse(reply);
            if (ranking.ValueKind != JsonValueKind.Object) return;
            if (ranking.Get("myRank") is { ValueKind: JsonValueKind.Object } own) Keep(PlayerData.Parse(own));
            Players = [.. ranking.Get("data").Items().Where(static row => row.ValueKind == JsonValueKind.Object).Select(PlayerData.Parse)];
        }
        catch (JsonException e)
        {
            LogManager.Error(LogTags.LeaderboardPageController, "The ranking can't be read. {0}", e.Message);
            return;
        }
        OnRankListChanges?.Invoke();
    }

    private static void Keep(PlayerData own)
    {
        UPlayerUtils.Save(KeyRank, own.RankI);
        UPlayerUtils.Save(KeyLevel, own.LevelI);
    }
}
