namespace Lumo.Game.Data;

/// <summary>A friend on Facebook, or the player.</summary>
/// <param name="TeamId">-1 without a team.</param>
/// <param name="CLScore">The friend's stage in the champions league.</param>
public sealed record LeaderboardItemEntity(
    string FacebookId, string Name, int Level, int TeamId, string Badge, int Score, string TeamName, string NickName, int CLScore) : Entity;
