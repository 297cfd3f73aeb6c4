using Lumo.Game.Social;

namespace Lumo.Game.Data;

/// <summary>The teams of players.</summary>
public interface ITeams
{
    /// <summary>Whether the player can look at teams.</summary>
    bool CanShowTeams => false;

    /// <summary>Opens a dialog about a team, where the player can join it.</summary>
    /// <param name="teamId">The team.</param>
    /// <param name="referral">Where the player has found it.</param>
    void ShowTeam(long teamId, Referral referral) { }
}
