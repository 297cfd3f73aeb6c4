namespace Lumo.Game.Protocol;

/// <summary>How the champions league stands for the player. Stored by name.</summary>
public enum ClStatusType { CLOSED, OPEN, CONNECTED, FINISHED }

public enum ClJoinStatusType { SUCCESS, FAILED, NO_NICKNAME }

/// <summary>The players who compete with each other.</summary>
public sealed class ClLeaderboard : Message
{
    [Field(1, Always = true)] public int GroupId { get; set; }
    [Field(2)] public List<ClMember> Members { get; } = [];
}

/// <summary>A player in a group of the champions league.</summary>
public sealed class ClMember : Message
{
    /// <summary>The user id in decimal.</summary>
    [Field(1)] public string? Id { get; set; }
    [Field(2)] public string? Nickname { get; set; }

    /// <summary>Number of the last stage that the backend knows of.</summary>
    [Field(3, Always = true)] public int Score { get; set; }
    [Field(4, Always = true)] public long EnterDate { get; set; }
}

public sealed class ClStatusMessage : Message
{
    /// <summary>The highest level that the player has won.</summary>
    [Field(1, Always = true)] public int MaxLevel { get; set; }

    /// <summary>0 outside the league.</summary>
    [Field(2)] public int GroupId { get; set; }
}

/// <summary>The state of the champions league.</summary>
public sealed class ClStatusResponseMessage : Message
{
    [Field(1)] public ClStatusType Status { get; set; }
    [Field(2)] public int ClId { get; set; }

    /// <summary>Seconds until it ends.</summary>
    [Field(3)] public long Duration { get; set; }
    [Field(4)] public ClLeaderboard? Leaderboard { get; set; }

    /// <summary>A line for each stage: its level, a comma and its moves.</summary>
    [Field(5)] public string Levels { get; set; } = "";

    /// <summary>The prizes as JSON.</summary>
    [Field(6)] public string Rewards { get; set; } = "";
}

public sealed class ClJoinMessage : Message
{
    [Field(1, Always = true)] public int ClId { get; set; }
    [Field(2)] public string Nickname { get; set; } = "";
}

public sealed class ClJoinResponseMessage : Message
{
    [Field(1)] public ClJoinStatusType Status { get; set; }
    [Field(2)] public ClLeaderboard? Leaderboard { get; set; }
}

public sealed class ClGetLeaderboardMessage : Message
{
    [Field(1, Always = true)] public int GroupId { get; set; }
}

public sealed class ClGetLeaderboardResponseMessage : Message
{
    [Field(1)] public ClLeaderboard? Leaderboard { get; set; }
}

/// <summary>The player has won stages.</summary>
public sealed class ClSyncLevelMessage : Message
{
    /// <summary>The current stage, from 1.</summary>
    [Field(1, Always = true)] public int Index { get; set; }

    /// <summary>The level on which it is played.</summary>
    [Field(2, Always = true)] public int LevelId { get; set; }
    [Field(3, Always = true)] public int ClId { get; set; }

    /// <summary>Stars that the backend does not know yet.</summary>
    [Field(4)] public int Star { get; set; }
}

public sealed class ClClaimMessage : Message
{
    [Field(1, Always = true)] public int ClId { get; set; }
}

public sealed class ClUserScoresMessage : Message
{
    [Field(1)] public List<long> IdList { get; } = [];
}

public sealed class ClUserScoresResponseMessage : Message
{
    [Field(1)] public List<ClMember> Member { get; } = [];
}
