namespace Lumo.Game.Data;

/// <summary>The teams of players.</summary>
public interface ITeams
{
    /// <summary>User id of the one who leads the player's team; 0 while nobody knows.</summary>
    long LeaderId => 0;

    /// <summary>Whether the player can look at teams.</summary>
    bool CanShowTeams => false;

    /// <summary>Opens a dialog about a team, where the player can join it.</summary>
    /// <param name="teamId">The team.</param>
    /// <param name="referral">Where the player has found it, as the teams' service counts it.</param>
    void ShowTeam(long teamId, int referral) { }
}
