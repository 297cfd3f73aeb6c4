using Lumo.Game.Data;
using Lumo.Game.Dialogs;
using Lumo.Game.Gameplay;
using Lumo.Game.Loading;
using Lumo.Game.Reports;
using Lumo.Game.Rewards;
using Lumo.Game.Store;
using Lumo.Game.Tests.Reports;
using Lumo.Game.Tests.Store;

namespace Lumo.Game.Tests.Dialogs;

/// <summary>Ways out of a level that runs out of moves, or that the player leaves.</summary>
public sealed class LossTests : LevelStage
{
    [Fact]
    public void Moves_that_are_bought_continue_the_level()
    {
        PlayInVain();
        Press("Play on");
        Seconds(3);
        Assert.Null(Current);
        Assert.Equal((5, 0, 150, false), (Level.MovesLeft, Level.Busy, Amount(InventoryItemType.Coins), Level.Lost));
        WinLevel();
        Assert.Equal(8, LevelHelper.Instance.GetHighestLevelUserWon());
    }

    [Fact]
    public void Who_has_too_few_coins_can_try_again_with_boosters()
    {
        var heard = new Heard();
        EventSender.Listener = heard;
        Reach(7);
        Own(InventoryItemType.Coins, 49);
        Own(InventoryItemType.Rocket, 2);
        Play(8);
        RunOutOfMoves();
        Press("Play on");
        WaitFor<NoMoneyDialog>();
        Press("OK");
        var lost = WaitFor<LostDialog>();
        Tap(lost.Boosters[0].Object);
        Press("Try again");
        Seconds(5);
        Assert.Null(Current);
        Assert.Equal((1, "TryAgain", 3), (Level.MovesLeft, LevelBuilder.LevelStartType, Lives));
        Assert.Equal((49, 1), (Amount(InventoryItemType.Coins), Amount(InventoryItemType.Rocket)));
        Assert.Single(Level.CurrentGrid.WalkOnExistings(), cell => cell.CurrentItem is HorizontalRocketItem);
        Assert.Single(heard.Lines, static line => line.StartsWith("BoosterUse: level 8, value 8, Rocket", StringComparison.Ordinal));
    }

    /// <summary>Also when the player has no life, and finds the dialog again after having looked for one.</summary>
    [Theory]
    [InlineData(5)]
    [InlineData(1)]
    public void A_lost_level_has_ended_once_before_the_next_try_begins(int lives)
    {
        var heard = new Heard();
        EventSender.Listener = heard;
        Reach(7);
        while (Lives > lives) LifeStatusHelper.Instance.UseLife();
        Play(8);
        RunOutOfMoves();
        PressEscape();
        WaitFor<LostDialog>();
        Press("Try again");
        if (lives == 1)
        {
            WaitFor<OutOfLivesDialog>();
            PressEscape();
            WaitFor<LostDialog>();
            LifeStatusHelper.Instance.Refill();
            Press("Try again");
        }
        Seconds(5);
        Assert.Equal(["LevelStart", "level_end", "LevelStart"], heard.Lines.Select(static line => line.Split(':')[0]).Where(static name => name.StartsWith("level", StringComparison.OrdinalIgnoreCase)));
    }

    [Fact]
    public void A_booster_for_a_video_is_shown_and_the_player_can_try_again()
    {
        Neighbours.Advertisements = new Cinema(WatchVideoType.SettlementProp);
        PlayInVain();
        PressEscape();
        WaitFor<LostDialog>();
        TapVideo();
        WaitFor<ItemGetDialog>();
        Press("Continue");
        WaitFor<LostDialog>();
        Press("Try again");
        Seconds(5);
        Assert.Null(Current);
        Assert.Equal(1, new[] { InventoryItemType.Anvil, InventoryItemType.Bomb, InventoryItemType.BoxingGlove, InventoryItemType.DiscoBall }.Sum(Amount));
    }

    /// <summary>The backend can bring the progress of another device at any moment, and the map with it.</summary>
    [Fact]
    public void A_video_brings_its_booster_also_when_the_dialog_is_gone_by_then()
    {
        var cinema = new Cinema(WatchVideoType.SettlementProp) { IsLong = true };
        Neighbours.Advertisements = cinema;
        PlayInVain();
        PressEscape();
        WaitFor<LostDialog>();
        TapVideo();
        Map();
        cinema.Running!.Give(true);
        WaitFor<ItemGetDialog>();
        Assert.Equal(1, new[] { InventoryItemType.Anvil, InventoryItemType.Bomb, InventoryItemType.BoxingGlove, InventoryItemType.DiscoBall }.Sum(Amount));
    }

    [Fact]
    public void Crowns_are_not_given_up_by_a_single_tap()
    {
        var crowns = new Crowns();
        Neighbours.Events = crowns;
        PlayInVain();
        PressEscape();
        Seconds(2);
        Assert.IsType<EgoDialog>(Current);
        PressEscape();
        WaitFor<LostDialog>();
        PressEscape();
        Assert.Equal((0, Scenes.Map, 4), (crowns.CrownStage, HalyardSceneManager.CurrentScene, Lives));
    }

    /// <summary>One in four first offers is free, and the next one only after a free one was taken. Nonsense makes none free.</summary>
    [Theory]
    [InlineData("4", 0, true, 1)]
    [InlineData("4", 1, false, 2)]
    [InlineData("4", 3, false, 4)]
    [InlineData("4", 4, true, 1)]
    [InlineData("0", 0, false, 0)]
    [InlineData("x", 0, false, 0)]
    public void Some_first_offers_are_free(string interval, int counter, bool isFree, int counterAfter)
    {
        AbDataHelper.Instance.WriteValue(AbDataHelper.KeyFreeEgo, "1");
        AbDataHelper.Instance.WriteValue(AbDataHelper.KeyFreeEgoInterval, interval);
        World.Preferences.Set("KeyEgoCounter", counter);
        PlayInVain();
        Press(isFree ? "Free" : "Play on");
        Seconds(2);
        Assert.Equal((5, isFree ? 200 : 150, counterAfter), (Level.MovesLeft, Amount(InventoryItemType.Coins), World.Preferences.GetInt("KeyEgoCounter")));
    }

    [Fact]
    public void Another_try_without_lives_has_to_wait_for_one()
    {
        Reach(7);
        Play(8);
        while (Lives > 0) LifeStatusHelper.Instance.UseLife();
        RunOutOfMoves();
        PressEscape();
        WaitFor<LostDialog>();
        Press("Try again");
        WaitFor<OutOfLivesDialog>();
        PressEscape();
        WaitFor<LostDialog>();
        Press("Try again");
        WaitFor<OutOfLivesDialog>();
        Press("Refill");
        WaitFor<LostDialog>();
        Press("Try again");
        Seconds(4);
        Assert.Null(Current);
        Assert.Equal((4, 140, 1), (Lives, Amount(InventoryItemType.Coins), Level.MovesLeft));
    }

    [Fact]
    public void A_level_that_is_left_costs_a_life_and_nothing_follows_it()
    {
        Reach(7);
        Play(8);
        TapCube(2);
        Level.Host.AskToQuit(Level);
        Seconds(0.4);
        Press("Quit");
        WaitFor<LostDialog>();
        // the moves ran out at the same time, but nobody offers new ones for a level that is over
        Seconds(3);
        Assert.IsType<LostDialog>(Current);
        PressEscape();
        Assert.Equal((Scenes.Map, 4, false), (HalyardSceneManager.CurrentScene, Lives, DialogManager.Instance.AreThereActiveDialogs));
    }

    [Fact]
    public void The_level_stays_in_the_dark_between_the_settings_and_the_question_whether_to_quit()
    {
        Reach(7);
        Play(8);
        var settings = Level.CurrentLevelBuilder.Bottom.Settings;
        settings.SettingsClicked();
        Seconds(1);
        var quit = settings.SettingsButtonsHolder.CollectBelow<EventBasedSpriteButton>()[0];
        quit.OnClick!();
        Assert.IsType<QuitDialog>(Current);
        Assert.Equal((true, 0.8f), (DialogLibrary.Instance!.DialogBackground.Enabled, DialogLibrary.Instance.DialogBackground.Alpha));
        Seconds(0.4);
        Press("Stay");

        settings.SettingsClicked();
        TapCube(0);
        quit.OnClick();
        Assert.True(Level.IsGoalsCompleted());
        Assert.Null(Current);
    }

    [Fact]
    public void The_level_stays_in_the_dark_between_the_offer_of_moves_and_the_loss()
    {
        PlayInVain();
        Seconds(1);
        World.Input.Press(Key.Escape);
        Seconds(0.4);
        Assert.Null(Current);
        Assert.Equal(0.8f, DialogLibrary.Instance!.DialogBackground.Alpha);
        WaitFor<LostDialog>();
        Assert.Equal(0.8f, DialogLibrary.Instance.DialogBackground.Alpha);
    }

    private void PlayInVain()
    {
        Reach(7);
        Play(8);
        RunOutOfMoves();
    }

    private sealed class Crowns : IEventRegistry
    {
        public int CrownStage { get; private set; } = 2;
        public void LevelLost() => CrownStage = 0;
    }
}
