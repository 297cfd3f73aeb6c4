namespace Lumo.Game.Data;

/// <summary>Whose best a leaderboard shows. The numbers are stored.</summary>
public static class LeaderboardType
{
    public const int World = 1, Country = 2;
}
