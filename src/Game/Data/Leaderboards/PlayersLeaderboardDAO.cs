using Lumo.Game.Protocol;

namespace Lumo.Game.Data;

/// <summary>The best players, as the backend sent them last.</summary>
public sealed class PlayersLeaderboardDAO : GenericDao<PlayersLeaderboardEntity>
{
    private static readonly WorldValue<PlayersLeaderboardDAO> _instance = new(() => new PlayersLeaderboardDAO());

    private PlayersLeaderboardDAO() : base(
        "PlayersLeaderboard",
        CountedKey,
        "nickName TEXT NOT NULL",
        "teamId INTEGER NOT NULL",
        "teamName TEXT NOT NULL",
        "badge TEXT NOT NULL",
        "score INTEGER NOT NULL",
        "clScore INTEGER NOT NULL DEFAULT 0",
        "updateTime INTEGER NOT NULL",
        "userId INTEGER NOT NULL",
        "leaderboardType INTEGER DEFAULT 1")
    {
        AddMissingColumn("leaderboardType INTEGER DEFAULT 1");
    }

    public static PlayersLeaderboardDAO Instance => _instance.Value;

    /// <summary>Best first; null when there is none.</summary>
    public List<PlayersLeaderboardEntity>? GetLeaderBoardEntries(int leaderboardType) => Find(
        "SELECT * FROM PlayersLeaderboard WHERE leaderboardType=?1 ORDER BY score + clScore DESC, score DESC, clScore DESC, updateTime",
        leaderboardType);

    public void UpdateFromBackend(GetPlayersLeaderboardResponseMessage response, int leaderboardType)
    {
        ExecuteUpdate("DELETE FROM PlayersLeaderboard WHERE leaderboardType=?1", leaderboardType);
        CreateManyEntities(response.Leaderboard.Select(player => new PlayersLeaderboardEntity(
            player.Nickname ?? "", player.TeamId, player.TeamName ?? "", player.TeamBadge ?? "",
            player.Score, player.ClScore, player.UpdateTime, player.UserId, leaderboardType)));
        if (response.Leaderboard.Count > 0) UpdateCurrentUser();
    }

    /// <summary>Brings the player's own rows up to date.</summary>
    public void UpdateCurrentUser()
    {
        var score = LevelHelper.Instance.NextLevel;
        var stage = ChampionsLeagueHelper.Instance.StageScore;
        foreach (var row in FindOwnRows())
            UpdateEntity(row with { NickName = UserIdHelper.Instance.NickName, Score = score, CLScore = Math.Max(row.CLScore, stage) });
    }

    public void UpdateCurrentUserTeam(ITeam? team)
    {
        foreach (var row in FindOwnRows())
            UpdateEntity(row with { TeamId = (int)(team?.Id ?? -1), TeamName = team?.Name ?? "", Badge = team?.Badge ?? "" });
    }

    private List<PlayersLeaderboardEntity> FindOwnRows() =>
        Find("SELECT * FROM PlayersLeaderboard WHERE userId=?1", UserIdHelper.Instance.UserId) ?? [];
}
