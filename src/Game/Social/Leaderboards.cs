using Lumo.Game.Data;

namespace Lumo.Game.Social;

/// <summary>Brings the rankings that the game has stored in line with what has just happened to the player's team.</summary>
internal static class Leaderboards
{
    /// <summary>The player comes to a team or leaves it.</summary>
    /// <param name="team">The player's team from now on, or null.</param>
    /// <param name="changedId">The team whose score changes.</param>
    /// <param name="sign">1 when it gains the player's levels, -1 when it loses them.</param>
    public static void Move(ITeam? team, long changedId, int sign)
    {
        TeamLeaderboardDAO.Instance.UpdateUserTeamIfPossible((int)changedId, sign * (UserModule.Level + ChampionsLeagueHelper.Instance.StageScore));
        PlayersLeaderboardDAO.Instance.UpdateCurrentUserTeam(team);
        FacebookLeaderboardDAO.Instance.UpdateCurrentUserTeam(team);
    }
}
