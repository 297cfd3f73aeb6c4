namespace Lumo.Game.Backend.Protocol;

/// <summary>The best players.</summary>
public sealed class GetPlayersLeaderboardResponseMessage
{
    public List<PlayersLeaderboardEntry> Leaderboard { get; } = [];
}
