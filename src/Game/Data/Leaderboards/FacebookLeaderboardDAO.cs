using System.Text.Json;
using Lumo.Game.Protocol;

namespace Lumo.Game.Data;

/// <summary>The player's Facebook friends, the player included.</summary>
public sealed class FacebookLeaderboardDAO : GenericDao<LeaderboardItemEntity>
{
    private static readonly WorldValue<FacebookLeaderboardDAO> _instance = new(() => new FacebookLeaderboardDAO());

    private FacebookLeaderboardDAO() : base(
        "Leaderboard",
        CountedKey,
        "facebookId TEXT NOT NULL",
        "name TEXT NOT NULL",
        "level INTEGER NOT NULL",
        "teamId INTEGER NOT NULL",
        "badge TEXT NOT NULL",
        "score INTEGER NOT NULL",
        "teamName TEXT NOT NULL",
        "nickName TEXT NOT NULL",
        "clScore INTEGER NOT NULL DEFAULT 0")
    {
        AddMissingColumn("teamName TEXT");
        AddMissingColumn("nickName TEXT");
        AddMissingColumn("clScore INTEGER NOT NULL DEFAULT 0");
    }

    public static FacebookLeaderboardDAO Instance => _instance.Value;

    /// <summary>Best first; null when there is none.</summary>
    public List<LeaderboardItemEntity>? GetLeaderBoardEntries() =>
        Find("SELECT * FROM Leaderboard ORDER BY level + clScore DESC, level DESC, clScore DESC, name");

    /// <summary>-1 without a link to Facebook or without friends.</summary>
    public int GetHighestFriendLevel() =>
        FindFriends()?.Max(friend => friend.Level) ?? -1;

    /// <summary>-1 without a link to Facebook.</summary>
    public int GetFacebookFriendsCount() =>
        UserIdHelper.Instance.IsConnectedToFb() ? FindFriends()?.Count ?? 0 : -1;

    /// <summary>
    /// Takes everything from the reply but the names, which only the rows here know. A friend without a row
    /// spoils the whole reply.
    /// </summary>
    public void UpdateFromBackend(GetFacebookLeaderboardResponseMessage response) => ExecuteUpdate(
        """
        INSERT OR REPLACE INTO Leaderboard (id, facebookId, name, level, teamId, badge, score, teamName, nickName, clScore)
        SELECT known.id, friend->>'FacebookId', known.name, friend->>'Level', friend->>'TeamId', IFNULL(friend->>'Badge', ''),
            friend->>'Score', friend->>'TeamName', friend->>'Nickname', friend->>'ClScore'
        FROM (SELECT value AS friend FROM json_each(?1)) LEFT JOIN Leaderboard known ON known.facebookId=friend->>'FacebookId'
        """,
        JsonSerializer.Serialize(response.Leaderboard));

    /// <summary>Brings the player's own row up to date, or adds it.</summary>
    public void UpdateCurrentUser()
    {
        var user = UserIdHelper.Instance;
        if (user.FacebookId == null) return;
        var row = FindOwnRow() ?? new LeaderboardItemEntity(user.FacebookId, " ", 0, -1, "none", 0, "", "", 0);
        CreateOrUpdate(row with
        {
            Name = user.FacebookName ?? " ",
            NickName = user.NickName,
            Level = LevelHelper.Instance.GetHighestLevelUserWon(),
            CLScore = Math.Max(row.CLScore, ChampionsLeagueHelper.Instance.StageScore),
        });
    }

    public void UpdateCurrentUserTeam(ITeam? team)
    {
        if (FindOwnRow() is { } row)
            UpdateEntity(row with { TeamId = (int)(team?.Id ?? -1), TeamName = team?.Name ?? "", Badge = team?.Badge ?? "" });
    }

    private List<LeaderboardItemEntity>? FindFriends() =>
        Find("SELECT * FROM Leaderboard WHERE facebookId<>?1", UserIdHelper.Instance.FacebookId);

    private LeaderboardItemEntity? FindOwnRow() => FindFirst("SELECT * FROM Leaderboard WHERE facebookId=?1", UserIdHelper.Instance.FacebookId);
}
