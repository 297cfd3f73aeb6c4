namespace Lumo.Game.Backend.Protocol;

/// <summary>A friend on Facebook.</summary>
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
