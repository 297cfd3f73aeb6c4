namespace Lumo.Game.Backend.Protocol;

/// <summary>The state of the champions league.</summary>
public sealed class ClStatusResponseMessage
{
    public ClStatusType Status { get; set; }
    public int ClId { get; set; }

    /// <summary>Seconds until it ends.</summary>
    public long Duration { get; set; }

    public ClLeaderboard? Leaderboard { get; set; }

    /// <summary>A line for each stage: its level, a comma and its moves.</summary>
    public string Levels { get; set; } = "";

    /// <summary>The prizes as JSON.</summary>
    public string Rewards { get; set; } = "";
}
