namespace Lumo.Game.Data;

/// <param name="Count">Number of members.</param>
/// <param name="OrderId">The backend's rank.</param>
/// <param name="LeaderboardType">1 for the whole world, 2 for the player's country.</param>
public sealed record TeamLeaderboardItemEntity(
    int TeamId, string Name, int Count, string Badge, int Score, int OrderId, int LeaderboardType) : Entity;
