using Lumo.Game.Data;
using Lumo.Game.Dialogs;
using Lumo.Game.Events;
using Lumo.Game.Gameplay;
using Lumo.Game.Loading;
using Lumo.Game.Reports;
using Lumo.Game.Rewards;
using Lumo.Game.Tests.Reports;
using Lumo.Game.Tests.Store;
using Lumo.Game.Tries;

namespace Lumo.Game.Tests.Dialogs;

/// <summary>What a player has after a won level.</summary>
public sealed class WinTests : LevelStage
{
    [Fact]
    public void Coins_for_a_video_are_shown_and_the_way_leads_on()
    {
        Neighbours.Advertisements = new Cinema(WatchVideoType.SettlementCoin);
        Reach(7);
        Play(8);
        WinLevel();
        TapVideo();
        WaitFor<ItemGetDialog>();
        Press("Continue");
        WaitFor<WinDialog>();
        Assert.Equal(230, Amount(InventoryItemType.Coins));
        Press("Continue");
        Assert.Equal(Scenes.Map, HalyardSceneManager.CurrentScene);
    }

    [Fact]
    public void A_win_is_booked_in_one_frame_and_the_next_level_is_ready()
    {
        Reach(7);
        Own(InventoryItemType.Stars, 4);
        Play(8);
        Assert.Equal(4, Lives);
        var states = new List<(int, int, bool)>();
        World.FrameEnded += () =>
        {
            var state = (LevelHelper.Instance.GetHighestLevelUserWon(), Amount(InventoryItemType.Stars), LevelTry.LastLevel.MovedToNextLevel);
            if (states.LastOrDefault() != state) states.Add(state);
        };
        WinLevel();
        Assert.Equal([(7, 4, false), (8, 6, true)], states);
        Assert.Equal((5, 2, 2), (Lives, LevelHelper.Instance.GetLevelEntity(8).Stars, ChestHelper.Instance.StarCollectCount));

        PressEscape();
        Press("Continue");
        Assert.Equal((Scenes.Map, 8, 6), (HalyardSceneManager.CurrentScene, LevelHelper.Instance.GetHighestLevelUserWon(), Amount(InventoryItemType.Stars)));
    }

    [Fact]
    public void The_report_of_a_level_names_the_crowns_that_it_was_played_with()
    {
        var heard = new Heard();
        EventSender.Listener = heard;
        Reach(60);
        GeneralEventManager.Instance.Init();
        for (var level = 61; level <= 63; level++)
        {
            Play(level);
            WinLevel();
            Press("Continue");
        }
        Assert.Equal(["", "crown 1", "crown 2"], heard.Lines.Where(static line => line.StartsWith("level_end", StringComparison.Ordinal))
            .Select(static line => string.Join(' ', line.Split(", ").Where(static part => part.Contains("crown", StringComparison.Ordinal))).TrimEnd(')')));
    }

    [Theory]
    [InlineData(6, "Rocket 3, Bomb 3, DiscoBall 3", true, false)]
    [InlineData(7, "", false, false)]
    [InlineData(9, "Hammer 4", false, true)]
    [InlineData(12, "BoxingGlove 4", false, true)]
    [InlineData(16, "Anvil 4", false, true)]
    [InlineData(19, "Dice 4", false, true)]
    public void Some_wins_open_a_booster_and_bring_a_few(int level, string gifts, bool prelevelLesson, bool boosterLesson)
    {
        Reach(level - 1);
        Play(level);
        WinLevel();
        InventoryItemType[] boosters =
        [
            InventoryItemType.Rocket, InventoryItemType.Bomb, InventoryItemType.DiscoBall, InventoryItemType.Hammer,
            InventoryItemType.BoxingGlove, InventoryItemType.Anvil, InventoryItemType.Dice,
        ];
        Assert.Equal(gifts, string.Join(", ", boosters.Where(item => Amount(item) > 0).Select(item => $"{item} {Amount(item)}")));
        Assert.Equal((prelevelLesson, boosterLesson), (TutorialManager.ShouldDisplayPrelevelTutorial, TutorialManager.ShouldDisplayBoosterTutorial));
    }

    /// <summary>The first level has no map to go back to, a full chest takes no more, and an old level brings only what it lacked.</summary>
    [Theory]
    [InlineData(0, 1, 0, 0, 1, Scenes.GamePlay)]
    [InlineData(1, 2, 0, 2, 2, Scenes.Map)]
    [InlineData(9, 10, 20, 20, 10, Scenes.Map)]
    [InlineData(9, 10, 19, 21, 10, Scenes.Map)]
    [InlineData(9, 9, 3, 4, 9, Scenes.Map)]
    public void Stars_and_levels_count_once(int won, int level, int stars, int starsAfter, int wonAfter, Scenes next)
    {
        Reach(won);
        Own(InventoryItemType.Stars, stars);
        Play(level);
        WinLevel();
        Press("Continue");
        Assert.Equal((starsAfter, wonAfter, next), (Amount(InventoryItemType.Stars), LevelHelper.Instance.GetHighestLevelUserWon(), HalyardSceneManager.CurrentScene));
        if (next == Scenes.GamePlay) Assert.Equal((2, "Automatic"), (LevelBuilder.CurrentLevelNo, LevelBuilder.LevelStartType));
    }
}
