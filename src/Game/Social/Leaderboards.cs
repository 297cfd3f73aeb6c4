using Lumo.Game.Data;

namespace Lumo.Game.Social;

/// <summary>Brings the rankings that the game has stored in line with what has just happened to the player's team.</summary>
internal static class Leaderboards
{
    /// <summary>The player comes to a team or leaves it, and so do the levels that count for it.</summary>
    public static void Move(ITeam team, bool comes)
    {
        var levels = UserModule.Level + ChampionsLeagueHelper.Instance.StageScore;
        TeamLeaderboardDAO.Instance.UpdateUserTeamIfPossible((int)team.Id, comes ? levels : -levels);
        PlayersLeaderboardDAO.Instance.UpdateCurrentUserTeam(comes ? team : null);
        FacebookLeaderboardDAO.Instance.UpdateCurrentUserTeam(comes ? team : null);
    }
}
