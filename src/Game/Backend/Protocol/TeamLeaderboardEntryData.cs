namespace Lumo.Game.Backend.Protocol;

/// <summary>One of the best teams.</summary>
public sealed class TeamLeaderboardEntryData
{
    public int Id { get; set; }
    public string? Name { get; set; }

    /// <summary>Number of members.</summary>
    public int Count { get; set; }

    public string? Badge { get; set; }
    public int Score { get; set; }
    public int Order { get; set; }
}
