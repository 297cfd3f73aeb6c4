using Lumo.Game.Data;

namespace Lumo.Game.Tests.Data;

public class LevelTests : WorldTest
{
    private static LevelHelper Levels => LevelHelper.Instance;

    [Theory]
    [InlineData(900, 1, 1000, 2, true)]
    [InlineData(1200, 2, 1200, 2, false)]
    [InlineData(900, 3, 1000, 3, false)]
    public void The_best_of_each_result_stays(int score, int stars, int bestScore, int bestStars, bool synced)
    {
        Levels.SaveOrUpdateLevel(7, 1000, 2);
        Levels.MarkLevelsSynced(Levels.GetUnSyncedLevels());
        Levels.SaveOrUpdateLevel(7, score, stars);
        var level = Levels.GetLevelEntity(7);
        Assert.Equal((bestScore, bestStars, synced), (level.Score, level.Stars, level.Synced));
    }

    [Fact]
    public void After_a_sync_only_the_highest_level_is_kept()
    {
        for (var level = 10; level <= 12; level++) Levels.SaveOrUpdateLevel(level, 100, 1);
        Levels.MarkLevelsSynced(Levels.GetUnSyncedLevels());
        Assert.Equal(["12 True"], Rows());
        Assert.Equal(12, Levels.GetHighestLevelUserWon());
        Assert.Null(Levels.GetUnSyncedLevels());
    }

    [Fact]
    public void A_level_that_the_game_does_not_have_is_not_where_the_player_goes_on()
    {
        foreach (var level in (int[])[12, int.MaxValue]) Levels.SaveOrUpdateLevel(level, 100, 1);
        Assert.Equal(13, Levels.NextLevel);
    }

    [Fact]
    public void What_was_won_while_a_sync_was_under_way_is_not_lost()
    {
        Levels.SaveOrUpdateLevel(10, 100, 1);
        Levels.SaveOrUpdateLevel(11, 100, 1);
        var sent = Levels.GetUnSyncedLevels();
        Levels.SaveOrUpdateLevel(10, 500, 3);
        Levels.SaveOrUpdateLevel(12, 100, 1);
        Levels.MarkLevelsSynced(sent);
        Assert.Equal(["10 False", "12 False"], Rows());
        Assert.Equal(500, Levels.GetLevelEntity(10).Score);
        Assert.Equal(12, Levels.GetHighestLevelUserWon());
    }

    [Fact]
    public void Synced_rows_go_in_batches()
    {
        var dao = new LevelDao();
        dao.CreateManyEntities(Enumerable.Range(1, 460).Select(level => new LevelEntity(level, 1, 1, level <= 450)));
        dao.RemoveSynced();
        Assert.Equal(160, dao.CountAll());
    }

    private static IEnumerable<string> Rows() => new LevelDao().FindAll().Select(level => $"{level.LevelNo} {level.Synced}").Order();
}
