using Lumo.Game.Data;

namespace Lumo.Game.Events;

/// <summary>A place in a ranking.</summary>
/// <param name="Rank">From 1; 0 and less for those who have none.</param>
/// <param name="Name">As its owner has written it.</param>
/// <param name="Score">Mostly stars.</param>
public sealed record RankingRow(int Rank, string? Name, int Score)
{
    /// <summary>It is the player, or the player's team.</summary>
    public bool IsOwn { get; init; }

    /// <summary>A second line under the name, such as the team of a player.</summary>
    public string? Remark { get; init; }

    /// <summary>The emblem of a team by its name.</summary>
    public string? Badge { get; init; }

    /// <summary>The team that a tap on the row tells about; 0 for none.</summary>
    public long TeamId { get; init; }

    /// <summary>Whose place it is, where that matters.</summary>
    public long PlayerId { get; init; }

    public RankReward? Reward { get; init; }

    /// <summary>In place of a row: what divides those above from those below.</summary>
    public string? Divider { get; init; }
}
