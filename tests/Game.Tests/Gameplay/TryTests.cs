using Lumo.Game.Core;
using Lumo.Game.Data;
using Lumo.Game.Gameplay;
using Lumo.Game.Scenes;
using Lumo.Tests;

namespace Lumo.Game.Tests.Gameplay;

/// <summary>What a try at a level costs the player, and what comes back.</summary>
public sealed class TryTests() : WorldTest(new WorldOptions
{
    Log = _ => { },
    Scenes = new Dictionary<string, Action> { ["GamePlayScene"] = () => GameplayScene.Build(new Host()), ["NewMapScene"] = () => { } },
})
{
    private const string Source = """
        moves 9
        stars 1 2 3
        goal redcube 4
        group 1 fills : yellow
        board
        r r r r
        """;

    private static int Lives => LifeStatusHelper.Instance.GetNumberOfLives();

    [Fact]
    public void The_life_comes_back_after_a_win_and_after_a_program_that_broke_off()
    {
        Start(Source);
        Assert.Equal(4, Lives);
        TapListener.Instance!.Tap(LevelBuilder.ActiveLevel!.CurrentGrid[0, 0]);
        Seconds(4);
        Assert.True(LevelBuilder.ActiveLevel!.LevelWon);
        GamePlayCrash.RestoreGamePlayCrash();
        Assert.Equal(5, Lives);

        Start(Source);
        GamePlayCrash.RestoreGamePlayCrash();
        Assert.Equal(5, Lives);
    }

    [Theory]
    [InlineData("2,3", 1, 0)]
    [InlineData("2,3", 2, 5)]
    [InlineData("2,3", 4, 5)]
    [InlineData("2,3", 5, 10)]
    [InlineData("0,3", 0, 5)]
    [InlineData("2,0", 9, 0)]
    [InlineData("2,x", 9, 0)]
    [InlineData(null, 9, 0)]
    public void Some_players_get_more_moves_after_many_tries(string? rule, int tries, int extraMoves)
    {
        if (rule != null) AbDataHelper.Instance.WriteValue(AbDataHelper.KeyLevelMove, rule);
        LevelBuilder.CurrentLevelNo = 7;
        for (var i = 0; i < tries; i++) LevelTries.IncreaseLevelTryCount();
        Assert.Equal(extraMoves, LevelTries.LevelMoveABCount());
        LevelBuilder.CurrentLevelNo = 8;
        Assert.Equal(rule == "0,3" ? 5 : 0, LevelTries.LevelMoveABCount());
    }

    [Fact]
    public void A_variant_takes_the_place_of_a_packaged_level_until_it_is_removed()
    {
        var folder = Directory.CreateTempSubdirectory("lumo-").FullName;
        try
        {
            LevelVariants.HashABLevels(folder);
            Assert.Null(LevelVariants.LevelABHash);
            Directory.CreateDirectory(Path.Combine(folder, "ablevels"));
            File.WriteAllBytes(Path.Combine(folder, "ablevels", "0001.txt"), new LevelDataMetaSerializer().Write(LevelSource.Read("test", 1, "name variant\n" + Source)));
            LevelVariants.HashABLevels(folder);
            Assert.Equal(("1_variant", "2_Lift-off"), (LevelVariants.Read(1).Name, LevelVariants.Read(2).Name));
            LevelVariants.RemoveABLevels(folder);
            Assert.Equal("1_First taps", LevelVariants.Read(1).Name);
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>Of five items, two of them free, four find a place: the last one is not paid for.</summary>
    [Fact]
    public void Chosen_items_cost_something_when_they_have_found_a_place()
    {
        foreach (var type in (InventoryItemType[])[InventoryItemType.Rocket, InventoryItemType.Bomb, InventoryItemType.DiscoBall])
            InventoryHelper.Instance.SetItemAmount(type, 3, notSynced: false, syncNow: false);
        Neighbours.Events = new Crowns();
        Start(Source, "name chosen");
        Seconds(3);
        Assert.Equal("Rocket Rocket Bomb Bomb", string.Join(' ', LevelBuilder.ActiveLevel!.CurrentGrid.WalkOnExistings()
            .Select(cell => cell.CurrentItem!.GetItemType()).OrderDescending()));
        Assert.Equal((2, 2, 3), (Amount(InventoryItemType.Rocket), Amount(InventoryItemType.Bomb), Amount(InventoryItemType.DiscoBall)));
        Assert.Equal(0, LevelBuilder.ActiveLevel.Busy);

        static int Amount(InventoryItemType type) => InventoryHelper.Instance.GetItemAmount(type);
    }

    [Fact]
    public void Another_try_starts_from_the_beginning()
    {
        Start(Source.Replace("r r r r", "r r y y"));
        var first = LevelBuilder.ActiveLevel!;
        TapListener.Instance!.Tap(first.CurrentGrid[0, 0]);
        Seconds(2);
        // as after many taps: the next cubes of the pool have been on the board before
        while (SolidColorLook.Resources.Template!.CountPooled() > 2) SolidColorLook.Resources.Template!.Spawn();
        first.CurrentLevelBuilder.RetryLevel();
        Seconds(4);
        var second = LevelBuilder.ActiveLevel!;
        Assert.NotSame(first, second);
        Assert.Equal((0, 9, 4, 0), (second.Busy, second.MovesLeft, second.Goals[0].Count, ScoreManager.Score));
        Assert.Equal(4, second.CurrentGrid.WalkOnExistings().Count(cell => cell.HasItem && cell.CurrentItem != null));
        Assert.Equal((3, "TryAgain"), (Lives, LevelBuilder.LevelStartType));
        TapListener.Instance!.Tap(second.CurrentGrid[0, 0]);
        Seconds(2);
        Assert.Equal((0, 2), (second.Busy, second.Goals[0].Count));
    }

    [Theory]
    [InlineData("no file", "")]
    [InlineData("a damaged one", "moves 0")]
    [InlineData("a failure on the way", "name breaks")]
    public void A_level_that_can_not_be_built_costs_nothing_and_leads_back_to_the_map(string _, string flaw)
    {
        Start(flaw.Length == 0 ? null : Source + "\n", flaw);
        Assert.Equal((Scenes.Scenes.Map, "NewMapScene", 5), (HalyardSceneManager.CurrentScene, World.Scenes.Current, Lives));
        Assert.Null(LevelBuilder.ActiveLevel);
    }

    private void Start(string? source, string flaw = "")
    {
        LifeStatusHelper.Instance.Refill();
        LevelBuilder.CurrentLevelNo = 9999;
        LevelBuilder.GivenLevel = source == null ? null : LevelSource.Read("test", 1, flaw.Length == 0 ? source : source.Replace("moves 9", "moves 9\n" + flaw));
        HalyardSceneManager.Load(Scenes.Scenes.GamePlay);
        Step(10);
    }

    private sealed class Host : PlayerLevelHost
    {
        public override IReadOnlyList<ItemType> TakeChosenItems() =>
            LevelBuilder.GivenLevel!.Name!.EndsWith("chosen", StringComparison.Ordinal) ? [ItemType.Rocket, ItemType.Bomb, ItemType.DiscoBall] : [];

        public override void CoverScreen() { }
        public override void UncoverScreen() { }

        public override void ShowGoals(Level level, Action closed)
        {
            if (level.Name.EndsWith("breaks", StringComparison.Ordinal)) throw new InvalidOperationException();
            closed();
        }

        public override void OfferMoves(Level level) { }
        public override void ShowLoss(Level level) { }
        public override void ShowWin(Level level) { }
    }

    private sealed class Crowns : IEventRegistry
    {
        public IReadOnlyList<ItemType> CrownItems => [ItemType.Rocket, ItemType.Bomb];
    }
}
