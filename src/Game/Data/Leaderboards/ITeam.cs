namespace Lumo.Game.Data;

/// <summary>What the leaderboards show of a team.</summary>
public interface ITeam
{
    long Id { get; }
    string? Name { get; }
    string? Badge { get; }
}
