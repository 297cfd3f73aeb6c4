namespace Lumo.Game.Data;

/// <param name="Score">The player's next level.</param>
/// <param name="CLScore">The player's stage in the champions league.</param>
/// <param name="LeaderboardType">1 for the whole world, 2 for the player's country.</param>
public sealed record PlayersLeaderboardEntity(
    string NickName, int TeamId, string TeamName, string Badge, int Score, int CLScore, long UpdateTime, long UserId, int LeaderboardType) : Entity;
