namespace Lumo.Game.Backend.Protocol;

/// <summary>One of the best players.</summary>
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
