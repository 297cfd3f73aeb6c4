namespace Lumo.Game.Data;

/// <summary>The best result of a level.</summary>
/// <param name="Synced">False from a better result until the backend has confirmed it.</param>
public sealed record LevelEntity(int LevelNo, int Score, int Stars, bool Synced) : Entity;
