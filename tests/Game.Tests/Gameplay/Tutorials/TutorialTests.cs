using Lumo.Game.Data;
using Lumo.Game.Gameplay;

namespace Lumo.Game.Tests.Gameplay.Tutorials;

/// <summary>The tutorials on their real levels, played with the finger.</summary>
public sealed class TutorialTests : WorldTest, ILevelHost
{
    private static readonly WorldValue<ILevelHost?> _host = new();

    private bool _hasWonBefore;
    private int _hammers = 3;

    public TutorialTests() : base(new WorldOptions { Log = _ => { }, Scenes = Scenes }) { }

    private static Dictionary<string, Action> Scenes => new() { ["Empty"] = () => { }, ["Level"] = () => GameplayScene.Build(_host.Value!) };

    private static Level Level => LevelBuilder.ActiveLevel!;

    [Fact]
    public void Whatever_the_player_does_taps_buttons_and_the_back_key_come_back()
    {
        foreach (var number in (int[])[1, 2, 3, 4, 5, 6, 9, 10, 13, 15, 17, 20])
        {
            for (var seed = 1ul; seed <= 12; seed++)
            {
                var chance = new Randomness(seed);
                OnceDataHelper.Instance.Reset();
                Start(number);
                Assert.True(TutorialManager.TutorialActive, $"level {number}");
                // some leave in the middle of it
                var taps = seed % 4 == 0 ? chance.Range(0, 6) : 400;
                for (var i = 0; i < taps && TutorialManager.TutorialActive; i++)
                {
                    if (chance.Value < 0.1f) World.Input.Press(Key.Escape);
                    Tap(Camera.Main!.ToWorld(new Vector2(chance.Value, chance.Range(0.2f, 1)) * World.Screen.Size));
                    Step(chance.Range(1, 50));
                }
                if (seed % 4 == 0) World.Scenes.Load("Empty");
                else Assert.False(TutorialManager.TutorialActive, $"level {number} is explained for ever");
                Seconds(1);
                Assert.DoesNotContain(InputRules.All, static rule => rule is TutorialManager);
                if (seed % 4 != 0) CheckLevel();
            }
        }
    }

    [Theory]
    [InlineData(1, 3, 3)]
    [InlineData(2, 3, 4)]
    [InlineData(3, 4, 4)]
    [InlineData(4, 4, 4)]
    public void The_first_levels_lead_from_one_tap_to_the_next(int number, int x, int y)
    {
        Start(number);
        // too early to have read anything
        Tap(Level.CurrentGrid[x, y].Object);
        Assert.Equal(0, Level.MovesUserPerformed);
        Seconds(1);
        Tap(Level.CurrentGrid[x, y].Object);
        Assert.Equal(1, Level.MovesUserPerformed);
        Seconds(4);
        Assert.True(TutorialManager.TutorialActive);
        var item = Level.CurrentGrid[x, y].CurrentItem;
        Assert.Equal(number > 1, item is SpecialItem);
        Tap(Level.CurrentGrid[x, y].Object);
        Seconds(2);
        Assert.False(TutorialManager.TutorialActive);
        // the goals are only looked at, the special item goes off
        Assert.Equal(number > 1 ? 2 : 1, Level.MovesUserPerformed);
    }

    [Theory]
    [InlineData(6, ItemType.Balloon, 36)]
    [InlineData(9, ItemType.Duck, 3)]
    public void What_is_new_stands_out_until_the_player_goes_on(int number, ItemType kind, int count)
    {
        Start(number);
        var lifted = Level.CurrentGrid.WalkOnExistings().Select(static cell => cell.CurrentItem!).Where(static item => item.GetSorting().Layer == Layers.Tutorial).ToList();
        Assert.Equal((count, true), (lifted.Count, lifted.TrueForAll(item => item.GetItemType() == kind)));
        Seconds(1);
        Tap(Level.CurrentGrid[0, 0].Object);
        Assert.Equal((0, false), (Level.MovesUserPerformed, TutorialManager.TutorialActive));
        CheckLevel();
    }

    [Theory]
    [InlineData(4, 0, BoosterState.InGamePlay, 2)]
    [InlineData(4, 4, BoosterState.InHammer, 3)]
    public void The_hammer_is_taken_used_and_explained_once(int x, int y, BoosterState then, int hammersLeft)
    {
        Start(10);
        Seconds(1);
        Tap(Level.CurrentLevelBuilder.Boosters.Buttons[0].Object);
        Seconds(1);
        Assert.Equal((true, BoosterState.InHammer), (TutorialManager.TutorialActive, Level.CurrentLevelBuilder.Boosters.CurrentState));
        Tap(Level.CurrentGrid[x, y].Object);
        Seconds(5);
        var boosters = Level.CurrentLevelBuilder.Boosters;
        Assert.Equal((false, then, hammersLeft), (TutorialManager.TutorialActive, boosters.CurrentState, _hammers));
        Assert.Equal(then == BoosterState.InHammer, boosters.BoosterBackground.IsVisible);
        Start(10);
        Assert.False(TutorialManager.TutorialActive);
    }

    [Fact]
    public void Bubbles_are_explained_until_one_has_popped_or_the_moves_have_run_out()
    {
        Start(15);
        Seconds(1);
        Level.MaximumMovesAllowed = 2;
        for (var moves = 0; moves < 2; moves++)
        {
            Assert.True(TutorialManager.TutorialActive);
            var outside = Level.CurrentGrid.WalkOnExistings().First(static cell => !cell.HasBubble && cell.LastBubbleRemoved == 0 && cell.CurrentGrid.GetMatch(cell) is { CanMatchExplode: true });
            Tap(outside.Object);
            Seconds(3);
        }
        Assert.False(TutorialManager.TutorialActive);

        Start(15);
        Seconds(1);
        Tap(Level.CurrentGrid[3, 3].Object);
        Seconds(1);
        Assert.False(TutorialManager.TutorialActive);
    }

    [Fact]
    public void Who_knows_a_level_or_has_no_hammer_is_left_alone()
    {
        _hammers = 0;
        Start(10);
        Assert.False(TutorialManager.TutorialActive);
        Start(7);
        Assert.False(TutorialManager.TutorialActive);
        _hasWonBefore = true;
        Start(1);
        Assert.False(TutorialManager.TutorialActive);
    }

    private void CheckLevel()
    {
        var level = Level;
        var panel = level.CurrentLevelBuilder.CurrentTopPanel;
        Assert.Equal((Layers.UI, Layers.UI), (panel.GoalPanel.Layer, panel.Mascot.Get<SortingGroup>()!.Layer));
        var boosters = level.CurrentLevelBuilder.Boosters;
        Assert.True(boosters is { OnItemClicked: null, BoosterBackground.CanShow: true });
        Assert.All(boosters.Buttons, static button => Assert.Equal((Layers.UI, SpriteButtonListener.SpriteButtonTag), (button.Group.Layer, button.Object.Tag)));
        Assert.DoesNotContain(level.CurrentGrid.WalkOnExistings(), static cell => cell.CurrentItem?.GetSorting().Layer == Layers.Tutorial);
    }

    private void Start(int number)
    {
        _host.Value = this;
        LevelBuilder.Request = new LevelRequest(number);
        World.Scenes.Load("Level");
        Step(5);
    }

    void ILevelHost.LevelFailed(int levelNo, Exception why) => Assert.Fail(why.ToString());
    void ILevelHost.OfferMoves(Level level) => level.ContinueLevelAfterDelay(1);
    void ILevelHost.ShowLoss(Level level) => LevelBuilder.RetryLevel();
    void ILevelHost.ShowWin(Level level) => LevelBuilder.RetryLevel();
    bool ILevelHost.ShowsTutorials => true;
    bool ILevelHost.HasWonBefore(int levelNo) => _hasWonBefore;
    int ILevelHost.BoosterAmount(InventoryItemType booster) => _hammers;
    bool ILevelHost.SpendBooster(InventoryItemType booster) => _hammers-- > 0;
}
