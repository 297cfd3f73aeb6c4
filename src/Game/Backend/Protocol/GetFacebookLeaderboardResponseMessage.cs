namespace Lumo.Game.Backend.Protocol;

/// <summary>The player's friends on Facebook.</summary>
public sealed class GetFacebookLeaderboardResponseMessage
{
    public List<FacebookLeaderboardEntry> Leaderboard { get; } = [];
}
