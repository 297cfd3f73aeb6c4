using System.Text.Json;

namespace Lumo.Game.Data;

/// <summary>What an event gives to the best, as the backend has written it down.</summary>
public sealed record RankRewards(IReadOnlyList<RankReward> Rewards)
{
    public static readonly RankRewards None = new([]);

    private static readonly JsonSerializerOptions Format = new(JsonSerializerDefaults.Web);

    /// <summary>Null for a text that can't be read.</summary>
    public static RankRewards? Read(string text) => Read<RankRewards>(text) is { Rewards: not null } rewards ? rewards : null;

    /// <summary>The same for an event that has its rewards written down in another way.</summary>
    public static T? Read<T>(string text) where T : class
    {
        try
        {
            return JsonSerializer.Deserialize<T>(text, Format);
        }
        catch (JsonException e)
        {
            LogManager.Warning(LogTags.Events, "The rewards of an event can't be read. {0}", e.Message);
            return null;
        }
    }

    /// <summary>The reward of a rank from 1, or null. When several are written down, the first one counts.</summary>
    public RankReward? Of(int rank) => rank < 1 ? null : Rewards.FirstOrDefault(reward => reward.Rank == rank);
}
