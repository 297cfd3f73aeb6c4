using Lumo.Game.Data;
using Lumo.Game.Dialogs;
using Lumo.Game.Gameplay;
using Lumo.Game.Loading;

namespace Lumo.Game.Tests.Dialogs;

/// <summary>What stands between the map and the first move.</summary>
public sealed class PrelevelTests : LevelStage
{
    [Fact]
    public void Chosen_boosters_come_along_in_their_order()
    {
        var dialog = Open(won: 6, level: 7);
        Own(InventoryItemType.Rocket, 1);
        Own(InventoryItemType.DiscoBall, 2);
        foreach (var booster in (int[])[2, 0, 0, 0]) Tap(dialog.Boosters[booster].Object);
        Press("Play");
        Assert.Equal([ItemType.Rocket, ItemType.DiscoBall], LevelBuilder.Request.Items);
        Assert.Equal((Scenes.GamePlay, 7, "Map"), (HalyardSceneManager.CurrentScene, LevelBuilder.CurrentLevelNo, LevelBuilder.LevelStartType));
    }

    [Fact]
    public void Boosters_wait_for_the_sixth_win()
    {
        var dialog = Open(won: 5, level: 6);
        Own(InventoryItemType.Rocket, 1);
        Tap(dialog.Boosters[0].Object);
        Assert.All(dialog.Boosters, booster => Assert.Equal(TileState.Locked, booster.Get<Tile>()!.State));
    }

    [Fact]
    public void A_booster_that_is_missing_can_be_bought_and_is_chosen_then()
    {
        var dialog = Open(won: 6, level: 7);
        var rocket = dialog.Boosters[0];
        Assert.Equal("+", rocket.Get<Tile>()!.Count);
        Tap(rocket.Object);
        PressEscape();
        Assert.False(rocket.IsSelected);
        Tap(rocket.Object);
        Press("Buy");
        Assert.True(rocket.IsSelected);
        Assert.Equal((dialog, 155, 3), (Current, Amount(InventoryItemType.Coins), Amount(InventoryItemType.Rocket)));
    }

    /// <summary>A second tap in haste must not buy lives; later the way is free, and the choice is still there.</summary>
    [Fact]
    public void Without_lives_the_level_waits()
    {
        var dialog = Open(won: 6, level: 7);
        Own(InventoryItemType.Bomb, 1);
        Tap(dialog.Boosters[1].Object);
        while (LifeStatusHelper.Instance.UseLife()) { }
        Press("Play");
        Press("Refill");
        Assert.IsType<OutOfLivesDialog>(Current);
        Seconds(1);
        Press("Refill");
        Assert.Equal((dialog, 5, 140, true), (Current, Lives, Amount(InventoryItemType.Coins), dialog.Boosters[1].IsSelected));
    }

    [Fact]
    public void Full_lives_are_not_for_sale()
    {
        Open(won: 6, level: 7);
        OutOfLivesDialog.Show(OutOfLivesDialog.StatusPlay, () => { });
        Seconds(2);
        Press("Refill");
        Assert.Equal(200, Amount(InventoryItemType.Coins));
        Assert.Contains(Current!.Object.CollectBelow<Text>(), text => text.Words == "Full");
    }

    [Fact]
    public void The_lesson_comes_once_before_the_seventh_level()
    {
        var lessons = 0;
        foreach (var level in (int[])[8, 7, 7])
        {
            TutorialManager.ShouldDisplayPrelevelTutorial = true;
            Map();
            PrelevelDialog.Show(level);
            Seconds(1);
            if (Current!.Object.FindBelow("PrelevelTutorial") != null) lessons++;
        }
        Assert.Equal(1, lessons);
    }

    /// <summary>It covers all but the boosters, so that nobody would get past it if it stayed.</summary>
    [Fact]
    public void The_lesson_ends_and_the_level_can_begin()
    {
        TutorialManager.ShouldDisplayPrelevelTutorial = true;
        var dialog = Open(won: 6, level: 7);
        Own(InventoryItemType.Rocket, 1);
        Tap(dialog.Boosters[0].Object);
        Press("Play");
        Assert.Same(dialog, Current);
        Press("OK");
        Press("Play");
        Assert.Equal(Scenes.GamePlay, HalyardSceneManager.CurrentScene);
        Assert.Equal([ItemType.Rocket], LevelBuilder.Request.Items);
    }

    [Fact]
    public void The_goals_go_by_themselves_and_then_the_level_begins()
    {
        Map();
        var begun = 0;
        GoalsBannerDialog.Show([new Goal("DuckGoal", 3)], () => begun++);
        PressEscape();
        Seconds(1.8);
        Assert.Equal((typeof(GoalsBannerDialog), 0), (Current?.GetType(), begun));
        Seconds(0.2);
        Assert.Equal((null, 1), (Current, begun));
    }

    [Theory]
    [InlineData(10, null, null, true)]
    [InlineData(11, null, null, false)]
    [InlineData(26, "10", null, true)]
    [InlineData(26, "45", null, false)]
    [InlineData(26, null, "1", false)]
    [InlineData(252, null, null, false)]
    public void Players_are_asked_for_a_rating_after_some_levels(int level, string? lastAsked, string? hasRated, bool asked)
    {
        Assert.False(RateUsDialog.ShouldDisplayRateUsForLevel(level));
        (Neighbours.Publisher, Neighbours.Backend) = (new Online(), new Online());
        if (lastAsked != null) SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey("Key_Rate_Level", lastAsked);
        if (hasRated != null) SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey("Key_Rate_Us", hasRated);
        Assert.Equal(asked, RateUsDialog.ShouldDisplayRateUsForLevel(level));
        RateUsDialog.RateUsDisplayedForLevel(level);
        Assert.False(RateUsDialog.ShouldDisplayRateUsForLevel(level));
    }

    private PrelevelDialog Open(int won, int level)
    {
        Reach(won);
        Map();
        PrelevelDialog.Show(level);
        return WaitFor<PrelevelDialog>();
    }

    private sealed class Online : IPublisher, IBackend
    {
        public bool HasStorePage => true;
        public bool IsThereConnection => true;
    }
}
