namespace Lumo.Game.Protocol;

/// <summary>A timed event as the backend announces it.</summary>
public sealed class EventData : Message
{
    [Field(1)] public long Id { get; set; }
    [Field(2)] public int Type { get; set; }

    /// <summary>Seconds until it ends.</summary>
    [Field(3)] public long Duration { get; set; }
    [Field(4)] public int MinLevel { get; set; }

    /// <summary>0 for no upper end.</summary>
    [Field(5)] public int MaxLevel { get; set; }
    [Field(6)] public int Filter { get; set; }
    [Field(7)] public string? Data { get; set; }
    [Field(8)] public int Version { get; set; }
}

public sealed class StStatusMessage : Message
{
    /// <summary>1 asks for the whole group.</summary>
    [Field(1, Always = true)] public int WithList { get; set; }

    /// <summary>0 before the player has one.</summary>
    [Field(2, Always = true)] public long GroupId { get; set; }
}

/// <summary>How the star tournament stands for the player.</summary>
public sealed class StStatusResponseMessage : Message
{
    [Field(1)] public int Status { get; set; }
    [Field(2)] public long GroupId { get; set; }
    [Field(3)] public int Rank { get; set; }

    /// <summary>Empty unless it was asked for.</summary>
    [Field(4)] public List<StMemberInfo> Members { get; } = [];
}

/// <summary>A player in the star tournament.</summary>
public sealed class StMemberInfo : Message
{
    [Field(1)] public long UserId { get; set; }
    [Field(2)] public string? Nickname { get; set; }
    [Field(3)] public int TeamId { get; set; }
    [Field(4)] public string? TeamName { get; set; }
    [Field(5)] public string? TeamBadge { get; set; }
    [Field(6)] public int StarCount { get; set; }
}

public sealed class StClaimMessage : Message
{
    [Field(1, Always = true)] public long GroupId { get; set; }
}

public sealed class StClaimResponseMessage : Message
{
    /// <summary>0 for a refusal.</summary>
    [Field(1)] public int Success { get; set; }
}

public sealed class TcStatusMessage : Message
{
    [Field(1, Always = true)] public int EventId { get; set; }
    [Field(2, Always = true)] public long TeamId { get; set; }
}

/// <summary>How far a team has come with its chest.</summary>
public sealed class TcStatusResponseMessage : Message
{
    [Field(1)] public int Status { get; set; }
    [Field(2)] public int EventId { get; set; }

    /// <summary>Stars of the whole team.</summary>
    [Field(3)] public int Progress { get; set; }
    [Field(4)] public int Target { get; set; }
    [Field(5)] public TeamInfo? TeamInfo { get; set; }
    [Field(6)] public List<TeamMemberInfo> TeamMembers { get; } = [];
    [Field(7)] public List<TcMemberInfo> ChestMembers { get; } = [];
}

/// <summary>A member's share of the chest.</summary>
public sealed class TcMemberInfo : Message
{
    [Field(1)] public long Id { get; set; }
    [Field(2)] public int Progress { get; set; }
    [Field(3)] public int Claimed { get; set; }
}

public sealed class TcClaimMessage : Message
{
    [Field(1, Always = true)] public long EventId { get; set; }
    [Field(2, Always = true)] public long TeamId { get; set; }
}

public sealed class TtStatusMessage : Message
{
    [Field(1, Always = true)] public long EventId { get; set; }

    /// <summary>0 before the team has one.</summary>
    [Field(2, Always = true)] public long GroupId { get; set; }
    [Field(3, Always = true)] public long TeamId { get; set; }
}

/// <summary>How the team tournament stands for the player's team.</summary>
public sealed class TtStatusResponseMessage : Message
{
    [Field(1)] public int Status { get; set; }
    [Field(2)] public long GroupId { get; set; }

    /// <summary>0 for a player without a team.</summary>
    [Field(3)] public long TeamId { get; set; }

    /// <summary>1 when the player does not take part.</summary>
    [Field(4)] public int Disabled { get; set; }
    [Field(5)] public int Claimed { get; set; }

    /// <summary>Members among whom the prize is shared.</summary>
    [Field(6)] public int Count { get; set; }
    [Field(7)] public List<TtTeamInfo> Teams { get; } = [];
    [Field(8)] public List<TtMemberInfo> Members { get; } = [];
}

public sealed class TtTeamInfo : Message
{
    [Field(1)] public long TeamId { get; set; }
    [Field(2)] public string? TeamName { get; set; }
    [Field(3)] public string? TeamBadge { get; set; }
    [Field(4)] public int StarCount { get; set; }
}

public sealed class TtMemberInfo : Message
{
    [Field(1)] public long Id { get; set; }
    [Field(2)] public string? Nick { get; set; }
    [Field(3)] public int Progress { get; set; }

    /// <summary>1 when the member does not take part.</summary>
    [Field(4)] public int Disabled { get; set; }
}

public sealed class TtClaimMessage : Message
{
    [Field(1, Always = true)] public long EventId { get; set; }
    [Field(2, Always = true)] public int Rank { get; set; }
}

public sealed class TtClaimResponseMessage : Message
{
    /// <summary>0 for a refusal.</summary>
    [Field(1)] public int Success { get; set; }
}
