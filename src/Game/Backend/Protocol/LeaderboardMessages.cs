namespace Lumo.Game.Backend.Protocol;

public sealed class GetPlayersLeaderboardResponseMessage
{
    public List<PlayersLeaderboardEntry> Leaderboard { get; } = [];
}

public sealed class PlayersLeaderboardEntry
{
    /// <summary>The player's next level.</summary>
    public int Score { get; set; }

    public int ClScore { get; set; }
    public string? Nickname { get; set; }
    public int TeamId { get; set; }
    public string? TeamBadge { get; set; }
    public string? TeamName { get; set; }
    public long UpdateTime { get; set; }
    public long UserId { get; set; }
}

public sealed class GetTeamLeaderboardResponseMessage
{
    public List<TeamLeaderboardEntryData> TeamList { get; } = [];
}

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

public sealed class GetFacebookLeaderboardResponseMessage
{
    public List<FacebookLeaderboardEntry> Leaderboard { get; } = [];
}

public sealed class FacebookLeaderboardEntry
{
    public string? FacebookId { get; set; }
    public int Level { get; set; }
    public int TeamId { get; set; }
    public string? Badge { get; set; }
    public int Score { get; set; }
    public string TeamName { get; set; } = "";
    public string Nickname { get; set; } = "";
    public int ClScore { get; set; }
}
