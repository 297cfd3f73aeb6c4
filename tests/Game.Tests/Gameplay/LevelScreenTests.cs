using Lumo.Game.Core.Dialogs;
using Lumo.Game.Data;
using Lumo.Game.Gameplay;

namespace Lumo.Game.Tests.Gameplay;

/// <summary>The panels around the board, as the player handles them.</summary>
public sealed class LevelScreenTests : WorldTest, ILevelHost
{
    private const string Source = """
        moves 9
        stars 1000 2000 3000
        goal redcube 4
        goal bluecube 9
        group 1 fills : yellow
        board
        y r y b
        r r b r
        g y b y
        """;

    private readonly Dictionary<InventoryItemType, int> _stock = [];
    private int _reachedLevel = 20;
    private bool _buys;

    public LevelScreenTests() : base(new WorldOptions { Log = _ => { }, Scenes = Scenes }) => World.Drawing.IsWatched = true;

    private static readonly WorldValue<ILevelHost?> _host = new();

    private static Dictionary<string, Action> Scenes => new() { ["Empty"] = () => { }, ["Level"] = () => GameplayScene.Build(_host.Value!) };

    private static Level Level => LevelBuilder.ActiveLevel!;
    private static HalyardTopPanel TopPanel => Level.CurrentLevelBuilder.CurrentTopPanel;
    private static BoosterManager Boosters => BoosterManager.Instance!;

    // ---- boosters

    [Theory]
    [InlineData(9, "----")]
    [InlineData(10, "H---")]
    [InlineData(13, "H-B-")]
    [InlineData(17, "HAB-")]
    [InlineData(20, "HABD")]
    public void Boosters_open_one_by_one(int reachedLevel, string open)
    {
        _reachedLevel = reachedLevel;
        Start();
        Assert.Equal(open, string.Concat(Boosters.Buttons.Select((button, i) => button.IsLocked ? '-' : BoosterKind.OfTheBar[i].Item.ToString()[0])));
        Assert.Equal(open.Count(letter => letter != '-'), Boosters.Buttons.Count(button => button.Collider.Enabled));
    }

    [Fact]
    public void A_booster_that_is_ready_can_be_put_away_and_is_spent_when_it_is_used()
    {
        _stock[InventoryItemType.Hammer] = 1;
        Start();
        Boosters.ItemClicked(BoosterKind.Hammer);
        Assert.Equal((BoosterState.InHammer, true, false), (Boosters.CurrentState, Boosters.BoosterBackground.IsVisible, Level.Taps.Enabled));
        Assert.Equal([true, false, false, false], Boosters.Buttons.Select(button => button.Collider.Enabled));
        Boosters.ItemClicked(BoosterKind.Hammer);
        Assert.Equal((BoosterState.InGamePlay, false, true), (Boosters.CurrentState, Boosters.BoosterBackground.IsVisible, Level.Taps.Enabled));
        Boosters.ItemClicked(BoosterKind.Hammer);
        SpriteButtonListener.BackButtonClicked();
        Assert.Equal(BoosterState.InGamePlay, Boosters.CurrentState);

        Boosters.ItemClicked(BoosterKind.Hammer);
        Level.BoosterTaps.Tap(Level.CurrentGrid[0, 0]);
        Assert.Equal((BoosterState.Busy, 0), (Boosters.CurrentState, _stock[InventoryItemType.Hammer]));
        Seconds(4);
        Assert.Equal((BoosterState.InGamePlay, 0), (Boosters.CurrentState, Level.Busy));
    }

    /// <summary>In the hand it would keep every tap from the board.</summary>
    [Fact]
    public void Dice_that_find_nothing_to_shuffle_are_put_away_unspent()
    {
        _stock[InventoryItemType.Dice] = 1;
        Start("y . y .\n. bomb . .\nr . g .");
        Boosters.ItemClicked(BoosterKind.Dice);
        Tap(Level.CurrentGrid[0, 0].Object);
        Assert.Equal((BoosterState.InGamePlay, 1), (Boosters.CurrentState, _stock[InventoryItemType.Dice]));
        Tap(Level.CurrentGrid[1, 1].Object);
        Assert.Equal(8, Level.MovesLeft);
    }

    [Fact]
    public void Who_buys_a_booster_has_it_ready_at_once()
    {
        Start();
        Boosters.ItemClicked(BoosterKind.Anvil);
        Assert.Equal(BoosterState.InGamePlay, Boosters.CurrentState);
        _buys = true;
        Boosters.ItemClicked(BoosterKind.Anvil);
        Assert.Equal((BoosterState.InAnvil, "3"), (Boosters.CurrentState, Boosters.Buttons[1].BoosterAmount.Words));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    [InlineData(50)]
    public void The_player_may_leave_while_a_booster_works(int frames)
    {
        foreach (var booster in BoosterKind.OfTheBar)
        {
            _stock[booster.Item] = 1;
            Start();
            Boosters.ItemClicked(booster);
            Level.BoosterTaps.Tap(Level.CurrentGrid[0, 0]);
            Step(frames);
            World.Scenes.Load("Empty");
            Seconds(2);
        }
    }

    [Fact]
    public void The_player_may_quit_while_a_special_item_goes_off_beside_jelly()
    {
        Start("jelly y r y\ng r g r\nbomb g r g");
        Level.CurrentGrid.UserPerfomedTouchOnCell(Level.CurrentGrid[0, 0]);
        Assert.True(Level.JellyItemManager.AreThereSpecialItemsInAction());
        // the end of the test ends the game
    }

    /// <summary>Nothing that will come down later is to be seen before, not even the spark of a bomb.</summary>
    [Fact]
    public void Special_items_come_down_one_after_the_other()
    {
        Start();
        PreLevelItems.Place(Level, [], [ItemType.Rocket, ItemType.Bomb]);
        Step(2);
        Assert.Equal((true, false), (IsSeen<HorizontalRocketItem>(), IsSeen<BombItem>()));
        Seconds(0.5);
        Assert.True(IsSeen<BombItem>());

        bool IsSeen<T>() where T : SpecialItem => World.Objects.Find<T>()!.Picture.ActiveInScene;
    }

    // ---- settings

    [Fact]
    public void Open_settings_keep_taps_from_the_level_until_they_are_closed()
    {
        _stock[InventoryItemType.Hammer] = 1;
        Start();
        var settings = Level.CurrentLevelBuilder.Bottom.Settings;
        Tap(settings.SettingButton.Object);
        Assert.True(settings.Showing && settings.SettingsButtonsHolder.ActiveInScene);
        Seconds(1);
        Tap(Level.CurrentGrid[1, 1].Object);
        Tap(Boosters.Buttons[0].Object);
        Assert.Equal((9, BoosterState.InGamePlay), (Level.MovesLeft, Boosters.CurrentState));

        Tap(settings.SettingButton.Object);
        Seconds(1);
        Assert.False(settings.Showing || settings.SettingsButtonsHolder.Active);
        Tap(settings.SettingButton.Object);
        SpriteButtonListener.BackButtonClicked();
        Assert.False(settings.Showing);

        Seconds(1);
        Tap(Boosters.Buttons[0].Object);
        Tap(settings.SettingButton.Object);
        Assert.Equal((false, BoosterState.InHammer), (settings.Showing, Boosters.CurrentState));
        SpriteButtonListener.BackButtonClicked();
        Tap(Level.CurrentGrid[1, 1].Object);
        Assert.Equal(8, Level.MovesLeft);
    }

    [Fact]
    public void A_double_click_that_closes_a_dialog_is_no_move()
    {
        Start();
        DialogManager.Instance.ShowDialog(new Template("Question", static () => new SceneObject { new Question() }));
        Seconds(1);
        var cell = Level.CurrentGrid[1, 1].Object;
        Tap(cell);
        Assert.False(DialogManager.Instance.AreThereActiveDialogs);
        Tap(cell);
        Assert.Equal(9, Level.MovesLeft);
        Seconds(0.5);
        Tap(cell);
        Assert.Equal(8, Level.MovesLeft);
    }

    // ---- the top panel

    [Fact]
    public void The_lantern_counts_the_moves_that_are_left()
    {
        Start();
        var lantern = TopPanel.Object.FindBelow("MovesLeft")!.Get<Text>()!;
        Assert.Equal("9", lantern.Words);
        Tap(Level.CurrentGrid[1, 1].Object);
        Assert.Equal("8", lantern.Words);
        Level.LostLevel();
        Seconds(1.1);
        Level.ContinueLevelAfterDelay(0);
        Step();
        Assert.Equal("13", lantern.Words);
    }

    [Fact]
    public void A_goal_is_checked_when_the_last_flight_has_landed()
    {
        Start();
        Level.CurrentGrid.UserPerfomedTouchOnCell(Level.CurrentGrid[1, 1]);
        var (slot, goal) = (TopPanel.GoalUIList[0], Level.Goals[0]);
        var most = 0;
        for (var i = 0; i < 120; i++)
        {
            Step();
            most = Math.Max(most, goal.Flights);
            Assert.False(slot.CheckImage.Active && goal.Flights > 0);
        }
        Assert.Equal((3, 0, "1", false), (most, goal.Flights, slot.CountText.Words, slot.CheckImage.Active));

        goal.SendFlight();
        goal.Collect(moreMayCome: true);
        Step(3);
        Assert.False(slot.CheckImage.Active);
        goal.Collect(moreMayCome: false);
        Step(3);
        Assert.False(slot.CheckImage.Active);
        goal.EndFlight();
        Step(3);
        Assert.True(slot.CheckImage.Active);
    }

    [Theory]
    [InlineData(999, 0, 1 / 3f)]
    [InlineData(1000, 1, 1 / 3f)]
    [InlineData(2999, 2, 1)]
    [InlineData(3000, 3, 1)]
    [InlineData(99000, 3, 1.2f)]
    public void One_score_can_win_several_stars(int score, int stars, float share)
    {
        Start();
        Level.RaiseScore(score);
        Seconds(1);
        Assert.Equal(stars, TopPanel.ScoreBar.Stars.Count(star => star.WinStar.Enabled));
        Assert.Equal(211 - 202 * share, TopPanel.ScoreBar.FillSpriteRenderer.Effect!["_Angle"], 0.2f);
    }

    // ---- Pip

    [Fact]
    public void Pip_reacts_and_goes_back_to_idling()
    {
        Start();
        var pip = TopPanel.Mascot;
        Ask(DogState.Rocket, DogState.Rocket);
        Ask(DogState.Bomb, DogState.Rocket); // one special item at a time
        Seconds(2.2);
        Assert.Equal(DogState.Idle, pip.CurState);
        Ask(DogState.TargetChange, DogState.TargetChange);
        Seconds(2);
        Ask(DogState.TargetChange, DogState.Idle); // not at every single goal
        Ask(DogState.PreDie, DogState.PreDie);
        Seconds(3.2);
        Ask(DogState.PreDie, DogState.Idle);
        Ask(DogState.Die, DogState.Die);
        Seconds(5);
        Ask(DogState.Rocket, DogState.Die);
        Ask(DogState.Relive, DogState.Relive);
        Ask(DogState.PreDie, DogState.PreDie);

        void Ask(DogState state, DogState then)
        {
            pip.SetState(state);
            Assert.Equal(then, pip.CurState);
        }
    }

    [Fact]
    public void Pip_follows_what_becomes_of_the_level()
    {
        Start();
        Level.Factory.CreateHorizantalRocket(default);
        Assert.Equal(DogState.Rocket, TopPanel.Mascot.CurState);
        Level.LostLevel();
        Assert.Equal(DogState.Die, TopPanel.Mascot.CurState);
        Seconds(1.1);
        Level.ContinueLevelAfterDelay(0);
        Seconds(0.1);
        Assert.Equal(DogState.Relive, TopPanel.Mascot.CurState);
    }

    private sealed class Question : SimpleDialog;

    private void Start(string? board = null)
    {
        _host.Value = this;
        LevelBuilder.Request = new LevelRequest(1) { File = LevelSource.Read("test", 1, board == null ? Source : Source[..Source.IndexOf("y r y b", StringComparison.Ordinal)] + board) };
        World.Scenes.Load("Level");
        Step(5);
    }

    void ILevelHost.LevelFailed(int levelNo, Exception why) => Assert.Fail(why.ToString());
    int ILevelHost.ReachedLevel(int levelNo) => _reachedLevel;
    int ILevelHost.BoosterAmount(InventoryItemType booster) => _stock.GetValueOrDefault(booster);
    bool ILevelHost.SpendBooster(InventoryItemType booster) => _stock.GetValueOrDefault(booster) > 0 && _stock[booster]-- > 0;

    void ILevelHost.OfferBooster(InventoryItemType booster, Action<bool> closed)
    {
        if (_buys) _stock[booster] = 3;
        closed(_buys);
    }
}
