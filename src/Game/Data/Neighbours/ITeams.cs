namespace Lumo.Game.Data;

/// <summary>The service of teams, which the game talks to as long as the map is there.</summary>
public interface ITeams
{
    /// <summary>Who leads the player's team; 0 while nobody knows.</summary>
    long Leader => 0;

    /// <summary>Tells the player about a team, and offers a place in it.</summary>
    void Show(long teamId, Referral referral) { }

    /// <summary>The player has another name or account now, and the service should know.</summary>
    void RefreshUser() { }
}

/// <summary>Where the player has found the team. The numbers are those of the analytics.</summary>
public enum Referral { Suggested, Search, FriendLeaderboard, TeamLeaderboard, PlayerLeaderboard, StarLeaderboard, JoinBack, TeamTournament }
