namespace Lumo.Game.Protocol;

public sealed class TeamInfo : Message
{
    [Field(1)] public int Id { get; set; }

    /// <summary>User id of its leader.</summary>
    [Field(2)] public int Manager { get; set; }
    [Field(3)] public int HelpCount { get; set; }

    /// <summary>The week in which those helps were given.</summary>
    [Field(4)] public int HelpWeek { get; set; }
    [Field(5)] public string? Name { get; set; }

    /// <summary>Number of members.</summary>
    [Field(6)] public int Count { get; set; }
    [Field(7)] public string? Badge { get; set; }
    [Field(8)] public string? Description { get; set; }

    /// <summary>Whoever wants to join has to ask.</summary>
    [Field(9)] public bool IsClosed { get; set; }

    /// <summary>The level that a player must have come to.</summary>
    [Field(10)] public int Level { get; set; }
}

public sealed class TeamMemberInfo : Message
{
    [Field(1)] public string? Nick { get; set; }
    [Field(2)] public int MaxLevelReached { get; set; }

    /// <summary>The week in which those helps were given.</summary>
    [Field(3)] public int HelpWeek { get; set; }
    [Field(4)] public int HelpCount { get; set; }
    [Field(5)] public int Id { get; set; }
    [Field(6)] public int ClScore { get; set; }
}

public sealed class GetTeamInfoMessage : Message
{
    [Field(1, Always = true)] public int TeamId { get; set; }
}

public sealed class GetTeamInfoResponseMessage : Message
{
    [Field(1)] public TeamInfo? TeamInfo { get; set; }
    [Field(2)] public List<TeamMemberInfo> TeamMembers { get; } = [];
}

/// <summary>Somebody has come to a team or left it.</summary>
public sealed class TeamChangeAction : Message
{
    /// <summary>1 has joined, 2 has left, 3 was sent away.</summary>
    [Field(1, Always = true)] public int Action { get; set; }
    [Field(2, Always = true)] public long UserId { get; set; }
    [Field(3, Always = true)] public long TeamId { get; set; }
}

public sealed class TeamChangeMessage : Message
{
    /// <summary>The oldest first.</summary>
    [Field(1)] public List<TeamChangeAction> ActionList { get; } = [];
}

public sealed class TeamChangeResponseMessage : Message
{
    /// <summary>1 when the backend has noted all of them.</summary>
    [Field(1)] public int Success { get; set; }
}
