namespace Lumo.Game.Protocol;

public sealed class GetTeamLeaderboardResponseMessage : Message
{
    [Field(1)] public List<TeamLeaderboardEntryData> TeamList { get; } = [];
}

public sealed class TeamLeaderboardEntryData : Message
{
    [Field(1)] public int Id { get; set; }
    [Field(2)] public string? Name { get; set; }

    /// <summary>Number of members.</summary>
    [Field(3)] public int Count { get; set; }
    [Field(4)] public string? Badge { get; set; }
    [Field(5)] public int Score { get; set; }
    [Field(6)] public int Order { get; set; }
}

public sealed class GetPlayersLeaderboardResponseMessage : Message
{
    [Field(1)] public List<PlayersLeaderboardEntry> Leaderboard { get; } = [];
}

public sealed class PlayersLeaderboardEntry : Message
{
    /// <summary>The player's next level.</summary>
    [Field(1)] public int Score { get; set; }
    [Field(2)] public int ClScore { get; set; }
    [Field(3)] public string? Nickname { get; set; }
    [Field(4)] public int TeamId { get; set; }
    [Field(5)] public string? TeamBadge { get; set; }
    [Field(6)] public string? TeamName { get; set; }
    [Field(7)] public long UpdateTime { get; set; }
    [Field(8)] public long UserId { get; set; }
}

/// <summary>The player's friends on Facebook.</summary>
public sealed class GetFacebookLeaderboardResponseMessage : Message
{
    [Field(1)] public List<FacebookLeaderboardEntry> Leaderboard { get; } = [];
}

public sealed class FacebookLeaderboardEntry : Message
{
    [Field(1)] public string? FacebookId { get; set; }
    [Field(2)] public int Level { get; set; }
    [Field(3)] public int TeamId { get; set; }
    [Field(4)] public string? Badge { get; set; }
    [Field(5)] public int Score { get; set; }
    [Field(6)] public string TeamName { get; set; } = "";
    [Field(7)] public string Nickname { get; set; } = "";
    [Field(8)] public int ClScore { get; set; }
}

/// <summary>Asks for the places of friends.</summary>
public sealed class GetFacebookLeaderboardMessage : Message
{
    [Field(1)] public List<string> FacebookIdList { get; } = [];
}

/// <summary>The best players and teams of the world and of the player's country. A list that is missing has not changed.</summary>
public sealed class GetAllLeaderboardsResponseMessage : Message
{
    [Field(1)] public GetTeamLeaderboardResponseMessage? GlobalTeamLeaderboard { get; set; }
    [Field(2)] public GetTeamLeaderboardResponseMessage? LocalTeamLeaderboard { get; set; }
    [Field(3)] public GetPlayersLeaderboardResponseMessage? GlobalPlayerLeaderboard { get; set; }
    [Field(4)] public GetPlayersLeaderboardResponseMessage? LocalPlayerLeaderboard { get; set; }

    /// <summary>What the player's country is called there.</summary>
    [Field(5)] public string? NativeName { get; set; }
}
