using Lumo.Game.Protocol;

namespace Lumo.Game.Data;

/// <summary>The best teams, as the backend sent them last.</summary>
public sealed class TeamLeaderboardDAO : GenericDao<TeamLeaderboardItemEntity>
{
    private static readonly WorldValue<TeamLeaderboardDAO> _instance = new(() => new TeamLeaderboardDAO());

    private TeamLeaderboardDAO() : base(
        "TeamLeaderboard",
        CountedKey,
        "teamId INTEGER NOT NULL",
        "name TEXT NOT NULL",
        "count INTEGER NOT NULL",
        "badge TEXT NOT NULL",
        "score INTEGER NOT NULL",
        "orderId INTEGER NOT NULL",
        "leaderboardType INTEGER DEFAULT 1")
    {
        AddMissingColumn("leaderboardType INTEGER DEFAULT 1");
    }

    public static TeamLeaderboardDAO Instance => _instance.Value;

    /// <summary>Best first; null when there is none.</summary>
    public List<TeamLeaderboardItemEntity>? GetLeaderBoardEntries(int leaderboardType) =>
        Find("SELECT * FROM TeamLeaderboard WHERE leaderboardType=?1 ORDER BY score DESC", leaderboardType);

    public void UpdateFromBackend(GetTeamLeaderboardResponseMessage response, int leaderboardType)
    {
        ExecuteUpdate("DELETE FROM TeamLeaderboard WHERE leaderboardType=?1", leaderboardType);
        CreateManyEntities(response.TeamList.Select(team => new TeamLeaderboardItemEntity(
            team.Id, team.Name ?? "", team.Count, team.Badge ?? "", team.Score, team.Order, leaderboardType)));
    }

    /// <summary>True when a listed score changed.</summary>
    public bool UpdateTeamScoreIfPossibleInAllLeaderboards(int teamId, int score) =>
        ExecuteUpdate("UPDATE TeamLeaderboard SET score=?2 WHERE teamId=?1 AND score<>?2 AND leaderboardType IN (1, 2)", teamId, score) > 0;

    /// <summary>Adds the level of a member who comes, or takes it off with a minus for one who goes.</summary>
    public void UpdateUserTeamIfPossible(int teamId, int level) =>
        ExecuteUpdate("UPDATE TeamLeaderboard SET score=score+?2 WHERE teamId=?1", teamId, level);
}
