using Lumo.Game.Data;
using Lumo.Game.Protocol;
using Lumo.Game.Reports;

namespace Lumo.Game.Tests.Data;

public class ChampionsLeagueTests : WorldTest
{
    public ChampionsLeagueTests()
    {
        LevelHelper.Instance.SaveOrUpdateLevel(1800, 1, 1);
        UserIdHelper.Instance.UserId = 5;
        ServerInfoDataHelper.Instance.UpdateServerInfo(new GetInfoResponseMessage { ClientInfo = new ClientInfo { MaxLevel = 1800 } });
    }

    private static ChampionsLeagueHelper League => ChampionsLeagueHelper.Instance;

    [Theory]
    [InlineData(ClStatusType.CONNECTED, 1800, true)]
    [InlineData(ClStatusType.FINISHED, 1800, true)]
    [InlineData(ClStatusType.OPEN, 1800, false)]
    [InlineData(ClStatusType.CONNECTED, 0, false)]
    [InlineData(ClStatusType.CONNECTED, 1801, false)]
    public void The_player_is_in_the_league(ClStatusType status, int serverMaxLevel, bool inside)
    {
        ServerInfoDataHelper.Instance.UpdateServerInfo(new GetInfoResponseMessage { ClientInfo = new ClientInfo { MaxLevel = serverMaxLevel } });
        League.UpdateStatusFromBackend(new ClStatusResponseMessage { Status = status, Duration = 60 });
        Assert.Equal(inside, League.IsInChampionsLeague);
        Assert.Equal(60, League.Duration);
    }

    [Fact]
    public void A_prize_that_was_claimed_or_paid_is_not_offered_again_before_the_backend_has_heard_of_it()
    {
        League.UpdateStatusFromBackend(new ClStatusResponseMessage { Status = ClStatusType.FINISHED, ClId = 7 });
        Assert.True(League.CanClaimRewards);
        PaidPrizes.Ask(ChampionsLeagueHelper.Name, 7, 2, new(InventoryItemType.Coins, 600, 2), static _ => { });
        Assert.False(League.CanClaimRewards);
        PaidPrizes.Recover();
        Assert.False(League.CanClaimRewards);
    }

    [Fact]
    public void Stages_begin_again_after_the_last()
    {
        Assert.Equal((1, 1, 1), (League.LevelNo, League.Level, League.MoveCount));
        League.UpdateStatusFromBackend(Status(league: 1, stage: 3, levels: "120,25\nnonsense\n340,30\n"));
        Assert.Equal((3, 120, 25), (League.LevelNo, League.Level, League.MoveCount));
        League.IncreaseLevelIndex(stars: 2);
        Assert.Equal((4, 340, 30, 2), (League.LevelNo, League.Level, League.MoveCount, League.Stage.Stars));
        Assert.Equal("Stage 4", League.StageString);
        var told = League.Stage;
        League.IncreaseLevelIndex(stars: 3);
        League.LevelSynced(told);
        Assert.Equal((false, 3), (League.IsLevelsSynced(), League.Stage.Stars));
        League.LevelSynced(League.Stage);
        Assert.Equal((true, 0), (League.IsLevelsSynced(), League.Stage.Stars));
    }

    [Fact]
    public void Reports_tell_the_levels_of_the_league_from_the_others()
    {
        League.UpdateStatusFromBackend(Status(league: 7, stage: 3, levels: "120,25\n340,30\n"));
        var report = PlayerReports.SupportSend();
        Assert.Equal((-120, 3, 7), (report.L, (int)report.JsonData!["cl_stage"]!, (int)report.JsonData["cl_id"]!));
    }

    [Fact]
    public void The_servers_stage_counts_only_when_it_is_ahead_or_the_league_is_new()
    {
        League.UpdateStatusFromBackend(Status(league: 1, stage: 4));
        League.IncreaseLevelIndex(1);
        League.UpdateStatusFromBackend(Status(league: 1, stage: 2));
        Assert.Equal(5, League.LevelNo);
        League.UpdateStatusFromBackend(Status(league: 1, stage: 9));
        Assert.Equal(9, League.LevelNo);
        League.UpdateStatusFromBackend(Status(league: 2, stage: 1));
        Assert.Equal(1, League.LevelNo);
    }

    [Fact]
    public void A_stage_counts_that_is_won_before_the_backend_has_told_more_about_the_new_league()
    {
        using var game = new SavedGame();
        game.Play(static () =>
        {
            League.UpdateStatusFromBackend(new ClStatusResponseMessage { Status = ClStatusType.OPEN, ClId = 7, Duration = 3600, Levels = "120,25\n340,30" });
            League.JoinChampionsLeague(Status(league: 7, stage: 1).Leaderboard);
            League.IncreaseLevelIndex(stars: 3);
            Assert.Equal(7, League.LeagueId);
        });
        // also when the program starts again before that
        game.Play(static () =>
        {
            Assert.Equal((340, true), (League.Level, League.Duration > 0));
            League.UpdateStatusFromBackend(Status(league: 7, stage: 1));
            Assert.Equal(2, League.LevelNo);
        });
    }

    [Fact]
    public void Ranks_go_by_score_and_then_by_the_earlier_entry()
    {
        League.UpdateStatusFromBackend(Status(league: 1, stage: 7, others: [(7, 10), (9, 50), (7, 90), (2, 1)]));
        Assert.Equal(["9 50", "7 10", "7 40", "7 90", "2 1"], League.Leaderboard!.Select(member => $"{member.Score} {member.EnterDate}"));
        Assert.Equal(3, League.Rank);
        UserIdHelper.Instance.UserId = 77;
        League.UpdateLeaderboardFromDialog(Status(league: 1, stage: 7, others: [(1, 1)]).Leaderboard);
        Assert.Equal(2, League.Rank);
    }

    [Fact]
    public void The_final_rank_and_its_prizes_outlast_the_league()
    {
        var reply = Status(league: 1, stage: 3, others: [(9, 1), (8, 1)]);
        reply.Rewards = """{"rewards":[{"id":1,"amount":500,"rank":3}]}""";
        League.UpdateStatusFromBackend(reply);
        ChampionsLeagueHelper.TakeStatusOnMapLoad(new ClStatusResponseMessage { Status = ClStatusType.CLOSED });
        Assert.Equal((ClStatusType.CLOSED, 12, 3), (League.Status, League.GroupId, League.Rank));
        Assert.Equal(new RankReward(InventoryItemType.Coins, 500, 3), Assert.Single(League.GetRewards()!.Rewards));
        Assert.True(League.ShouldShowRankAfterChampionsLeague());

        League.JoinChampionsLeague(null);
        Assert.Equal((ClStatusType.CONNECTED, 0, 0, 1), (League.Status, League.GroupId, League.Rank, League.LevelNo));
    }

    [Theory]
    [InlineData("5", 5, 0)]
    [InlineData("4:7", 4, 7)]
    [InlineData("a:b", 0, 0)]
    [InlineData("1:2:3", 0, 0)]
    [InlineData(null, 0, 0)]
    public void Stored_progress_is_read_with_patience(string? text, int index, int stars) =>
        Assert.Equal(new ClLevelInfo(index, stars), ClLevelInfo.Parse(text));

    private static ClStatusResponseMessage Status(int league, int stage, string levels = "", params (int Score, long Entered)[] others)
    {
        var leaderboard = new ClLeaderboard { GroupId = 12 };
        leaderboard.Members.AddRange(others.Select(other => new ClMember { Id = "1", Score = other.Score, EnterDate = other.Entered }));
        leaderboard.Members.Add(new ClMember { Id = "5", Score = stage, EnterDate = 40 });
        return new ClStatusResponseMessage { Status = ClStatusType.CONNECTED, ClId = league, Levels = levels, Leaderboard = leaderboard };
    }
}
