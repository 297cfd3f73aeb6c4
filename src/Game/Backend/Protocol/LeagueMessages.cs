namespace Lumo.Game.Backend.Protocol;

/// <summary>How the champions league stands for the player. Stored by name.</summary>
public enum ClStatusType { CLOSED, OPEN, CONNECTED, FINISHED }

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

/// <summary>The players who compete with each other.</summary>
public sealed class ClLeaderboard
{
    public int GroupId { get; set; }
    public List<ClMember> Members { get; } = [];
}

public sealed class ClMember
{
    /// <summary>The user id in decimal.</summary>
    public string? Id { get; set; }

    public string? Nickname { get; set; }

    /// <summary>Number of the last stage that the backend knows of.</summary>
    public int Score { get; set; }

    public long EnterDate { get; set; }
}
