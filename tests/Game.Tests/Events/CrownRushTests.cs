using Lumo.Game.Backend;
using Lumo.Game.Data;
using Lumo.Game.Events;
using Lumo.Game.Tests.Data;
using Lumo.Game.Tries;

namespace Lumo.Game.Tests.Events;

/// <summary>The crown rush, and through it the life of timed events.</summary>
public sealed class CrownRushTests : WorldTest
{
    private const string Key = "CrownRush0";

    private static GeneralEventManager Events => GeneralEventManager.Instance;
    private static IEventRegistry Registry => Events;
    private static CrownRushEventManager Rush => Events.CrownRush!;
    private static SimpleDbPropertyDao Store => SimpleDbPropertyDao.Instance;

    public CrownRushTests()
    {
        LevelHelper.Instance.SaveOrUpdateLevel(49, 1, 1);
        Events.Init();
    }

    [Fact]
    public void Wins_in_a_row_bring_crowns_and_a_loss_takes_them()
    {
        var seen = new List<string>();
        foreach (var won in new[] { true, true, true, true, false, false, true })
        {
            Registry.LevelStarted();
            if (won) Registry.LevelWon(3);
            else Registry.LevelLost();
            seen.Add($"{Rush.PreviousCrownStage}{Rush.CrownStage}{Store.FindValueByKey(Key)}");
        }
        Assert.Equal("011:1 121:2 231:3 331:3 301:0 001:0 011:1", string.Join(' ', seen));
    }

    [Fact]
    public void Each_crown_brings_a_rocket_and_a_bomb()
    {
        Assert.Empty(Registry.CrownItems);
        Registry.LevelWon(3);
        Registry.LevelWon(3);
        Assert.Equal([ItemType.Rocket, ItemType.Bomb, ItemType.Rocket, ItemType.Bomb], Registry.CrownItems);
    }

    [Fact]
    public void Only_the_first_ten_crowns_are_explained()
    {
        for (var crown = 0; crown < 12; crown++)
        {
            Rush.InfoPopupDisplayedAutomatically();
            if (Rush.CrownStage == 3)
            {
                Registry.LevelWon(3);
                Assert.False(Rush.ShouldShowInfoPopupAutomatically);
                Registry.LevelLost();
            }
            Registry.LevelWon(3);
            Assert.Equal(crown < 10, Rush.ShouldShowInfoPopupAutomatically);
        }
    }

    [Theory]
    [InlineData(null, 0, true)]
    [InlineData("1:2", 2, false)]
    [InlineData("7:2", 0, true)]
    [InlineData("1:2:5", 0, false)]
    [InlineData("1:crown", 0, false)]
    [InlineData("1:9", 3, false)]
    public void Stored_crowns_count_for_their_own_rush_only(string? stored, int crowns, bool introduces)
    {
        Events.ResetAndRemoveEvent(EventTypes.CrownRush, Rush.EventId);
        if (stored != null) Store.UpdateOrCreateValueByKey(Key, stored);
        CrownRushEventManager.Announce();
        Assert.Equal((crowns, introduces), (Rush.CrownStage, Rush.ShouldShowInfoPopupAutomatically));
    }

    /// <summary>A level that is open counts as lost, but for a program that broke off.</summary>
    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 2)]
    public void An_open_level_costs_the_crowns_unless_the_program_broke_off(bool brokeOff, int crowns)
    {
        using var game = new SavedGame();
        game.Play(() =>
        {
            LevelHelper.Instance.SaveOrUpdateLevel(49, 1, 1);
            Events.Init();
            Registry.LevelWon(3);
            Registry.LevelWon(3);
            LevelTry.Begin();
            if (!brokeOff) LevelTry.Suspend();
        });
        Assert.Equal(crowns, game.Play(_ =>
        {
            Events.Init();
            LevelTry.Recover();
            return Rush.CrownStage;
        }));
    }

    /// <summary>Nobody knows when the player looks away from a window that stays open.</summary>
    [Fact]
    public void A_rush_lasts_as_long_as_the_player_plays()
    {
        const int Day = 24 * 60 * 60;
        Registry.LevelWon(3);
        Pass(Day - 1);
        Assert.Equal((1, 1), (Rush.CrownStage, Rush.Duration));
        Pass(Day);
        Assert.Equal((1, Day), (Rush.CrownStage, Rush.Duration));
        Pass(Day - 1);
        Registry.LevelStarted();
        Assert.Equal(Day, Rush.Duration);
        Pass(2 * Day);
        CrownRushEventManager.Announce();
        Registry.LevelWon(3);
        Assert.Equal(2, Rush.CrownStage);

        LevelHelper.Instance.SaveOrUpdateLevel(1800, 1, 1);
        Pass(Day);
        Assert.Null(Events.CrownRush);
    }

    [Theory]
    [InlineData(-119, true)]
    [InlineData(-120, false)]
    [InlineData(5000, true)]
    public void Events_end_when_the_clock_is_turned_back(int seconds, bool goesOn)
    {
        Pass(1000);
        Events.SaveDuration();
        Pass(seconds);
        Events.CheckDuration();
        Assert.Equal(goesOn, Events.CrownRush != null);
        Assert.Equal(goesOn, EventDataHelper.Instance.GetAllEligibleEvents() != null);
        // without an event nothing is left to protect
        Pass(-5000);
        if (!goesOn) Events.CheckDuration();
    }

    [Fact]
    public void A_player_who_comes_back_finds_the_crowns_again()
    {
        Registry.LevelWon(3);
        ResetManager.Reset();
        Assert.Null(Events.CrownRush);
        Assert.Null(EventDataHelper.Instance.GetAllEligibleEvents());
        LevelHelper.Instance.SaveOrUpdateLevel(49, 1, 1);
        CrownRushEventManager.Announce();
        Assert.Equal(1, Rush.CrownStage);
    }

    private void Pass(int seconds) => ((SteppedClock)World.Device).Pass(TimeSpan.FromSeconds(seconds));
}
