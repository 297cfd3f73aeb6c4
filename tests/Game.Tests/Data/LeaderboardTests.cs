using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Tests.Data;

public class LeaderboardTests : WorldTest
{
    private static PlayersLeaderboardDAO Players => PlayersLeaderboardDAO.Instance;
    private static TeamLeaderboardDAO Teams => TeamLeaderboardDAO.Instance;
    private static FacebookLeaderboardDAO Friends => FacebookLeaderboardDAO.Instance;
    private static TeamChestDao Chest => TeamChestDao.Instance;

    [Fact]
    public void Players_are_ranked_and_the_player_is_up_to_date()
    {
        LevelHelper.Instance.SaveOrUpdateLevel(40, 1, 1);
        UserIdHelper.Instance.UserId = 5_000_000_000;
        var reply = new GetPlayersLeaderboardResponseMessage();
        reply.Leaderboard.AddRange(
        [
            new() { Nickname = "late", Score = 30, ClScore = 5, UpdateTime = 9 },
            new() { Nickname = "O'Hara", Score = 30, ClScore = 5, UpdateTime = 3, TeamBadge = "b'1" },
            new() { Nickname = "stages", Score = 20, ClScore = 15 },
            new() { UserId = 5_000_000_000, Score = 1 },
        ]);
        Players.UpdateFromBackend(reply, 1);
        Players.UpdateFromBackend(reply, 2);
        Players.UpdateFromBackend(new GetPlayersLeaderboardResponseMessage(), 2);
        Assert.Equal(["", "O'Hara", "late", "stages"], Players.GetLeaderBoardEntries(1)!.Select(player => player.NickName));
        Assert.Equal(41, Players.GetLeaderBoardEntries(1)![0].Score);
        Assert.Equal("b'1", Players.GetLeaderBoardEntries(1)![1].Badge);
        Assert.Null(Players.GetLeaderBoardEntries(2));

        Players.UpdateCurrentUserTeam(new Team(4294967297, "Owls", "owl"));
        Assert.Equal((1, "Owls", "owl"), Players.GetLeaderBoardEntries(1)!.Select(player => (player.TeamId, player.TeamName, player.Badge)).First());
    }

    [Fact]
    public void A_teams_score_changes_wherever_it_is_listed()
    {
        var reply = new GetTeamLeaderboardResponseMessage();
        reply.TeamList.AddRange([new() { Id = 1, Name = "Owls", Score = 10 }, new() { Id = 2, Score = 20 }]);
        Teams.UpdateFromBackend(reply, 2);
        Assert.True(Teams.UpdateTeamScoreIfPossibleInAllLeaderboards(1, 30));
        Assert.False(Teams.UpdateTeamScoreIfPossibleInAllLeaderboards(1, 30));
        Assert.False(Teams.UpdateTeamScoreIfPossibleInAllLeaderboards(3, 30));
        Teams.UpdateUserTeamIfPossible(1, -5);
        Assert.Equal(["Owls 25", " 20"], Teams.GetLeaderBoardEntries(2)!.Select(team => $"{team.Name} {team.Score}"));
    }

    [Fact]
    public void Friends_keep_their_names_and_a_stranger_spoils_the_reply()
    {
        Assert.Equal((-1, -1), (Friends.GetHighestFriendLevel(), Friends.GetFacebookFriendsCount()));
        UserIdHelper.Instance.FacebookId = "me";
        Friends.UpdateCurrentUser();
        Friends.CreateEntity(new LeaderboardItemEntity("a", "Ann", 3, -1, "", 0, "", "", 0));
        var reply = new GetFacebookLeaderboardResponseMessage();
        reply.Leaderboard.AddRange([new() { FacebookId = "a", Level = 12, TeamId = 4, Nickname = "ie" }, new() { FacebookId = "me", Level = 8 }]);
        Friends.UpdateFromBackend(reply);
        Assert.Equal(["1 me  8", "2 a Annie 12"],
            Friends.FindAll().Select(friend => $"{friend.Id} {friend.FacebookId} {friend.Name.Trim()}{friend.NickName} {friend.Level}"));
        Assert.Equal((12, 1), (Friends.GetHighestFriendLevel(), Friends.GetFacebookFriendsCount()));

        reply.Leaderboard[0].Level = 50;
        reply.Leaderboard.Add(new() { FacebookId = "stranger" });
        Assert.Throws<SqliteException>(() => Friends.UpdateFromBackend(reply));
        Assert.Equal(12, Friends.GetHighestFriendLevel());
    }

    [Fact]
    public void The_team_chest_remembers_what_was_shown()
    {
        var reply = new TcStatusResponseMessage { EventId = 7, Progress = 10, Status = 1, TeamInfo = new TeamInfo { Name = "It's us" } };
        reply.TeamMembers.AddRange([new() { Id = 1, Nick = "one" }, new() { Id = 2 }]);
        reply.ChestMembers.Add(new TcMemberInfo { Id = 2, Progress = 10, Claimed = 1 });
        Chest.UpdateAllFromBackend(reply);
        Chest.IncrementUserStarCount(1, 7, 3);
        Assert.Equal(["2 10 1", "1 3 0"], Chest.GetTeamChestMembers(7)!.Select(member => $"{member.UserId} {member.CurrentStarCount} {member.Status}"));
        reply.Progress = 20;
        Chest.UpdateAllFromBackend(reply);
        Assert.Equal(new TeamChestEntity(-7, "It's us", 10, 20, 1) { Id = 1 }, Chest.GetTeamChestEntity(7));
        Chest.UpdateLastStarCountsWithCurrentOnes();
        Assert.Equal(20, Chest.GetTeamChestEntity(7)!.LastStarCount);
    }

    [Theory]
    [InlineData("InboxEntries", "id INTEGER PRIMARY KEY AUTOINCREMENT, \"from\" TEXT NOT NULL", "'Pip'")]
    [InlineData("PlayersLeaderboard", "id INTEGER PRIMARY KEY AUTOINCREMENT, nickName, teamId, teamName, badge, score, clScore, updateTime, userId",
        "'Pip', 1, '', '', 1, 0, 0, 1")]
    [InlineData("TeamLeaderboard", "id INTEGER PRIMARY KEY AUTOINCREMENT, teamId, name, count, badge, score, orderId", "1, 'Pip', 1, '', 1, 1")]
    [InlineData("Leaderboard", "id INTEGER PRIMARY KEY AUTOINCREMENT, facebookId, name, level, teamId, badge, score", "'x', 'Pip', 1, 1, '', 1")]
    public void Tables_of_older_versions_get_their_new_columns(string table, string columns, string row)
    {
        DatabaseManager.Instance.ExecuteUpdate($"CREATE TABLE {table} ({columns})");
        DatabaseManager.Instance.ExecuteUpdate($"INSERT INTO {table} VALUES (NULL, {row})");
        var found = table switch
        {
            "InboxEntries" => InboxDAO.Instance.AddEntry("Mirelle", "it's", 4294967297, 0)
                ? $"{InboxDAO.Instance.GetCountByType(0)} {InboxDAO.Instance.GetAllEntries()![0].From}"
                : "",
            "PlayersLeaderboard" => $"{Players.GetLeaderBoardEntries(1)!.Count} {Players.GetLeaderBoardEntries(1)![0].NickName}",
            "TeamLeaderboard" => $"{Teams.GetLeaderBoardEntries(1)!.Count} {Teams.GetLeaderBoardEntries(1)![0].Name}",
            _ => $"{Friends.GetLeaderBoardEntries()!.Count} {Friends.GetLeaderBoardEntries()![0].Name}",
        };
        Assert.Equal(table == "InboxEntries" ? "2 Pip" : "1 Pip", found);
    }

    private sealed record Team(long Id, string? Name, string? Badge) : ITeam;
}
