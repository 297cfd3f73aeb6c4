using Lumo.Game.Backend;
using Lumo.Game.Data;
using Lumo.Game.Dialogs;
using Lumo.Game.Gameplay;
using Lumo.Game.Loading;
using Lumo.Game.Start;
using Lumo.Game.Tests.Dialogs;
using Lumo.Game.Tries;

namespace Lumo.Game.Tests.Tries;

/// <summary>What a try at a level costs the player, and what comes back.</summary>
public sealed class TryTests : LevelStage
{
    private const string Source = """
        moves 9
        stars 1 2 3
        goal redcube 4
        group 1 fills : yellow
        board
        r r r r
        """;

    /// <summary>Wherever the program breaks off, the next start finds a try and what it has cost, or neither.</summary>
    [Fact]
    public void What_a_try_costs_comes_back_after_a_win_and_after_a_program_that_broke_off()
    {
        Reach(7);
        Play(8);
        Assert.Equal(4, Lives);
        LevelTry.Recover();
        Assert.Equal((5, 7, 200), (Lives, LevelHelper.Instance.GetHighestLevelUserWon(), Amount(InventoryItemType.Coins)));

        Own(InventoryItemType.Rocket, 1);
        Play(8, Source, ItemType.Rocket);
        Assert.Equal((4, 0), (Lives, Amount(InventoryItemType.Rocket)));
        LevelTry.Recover();
        Assert.Equal((5, 1), (Lives, Amount(InventoryItemType.Rocket)));

        Play(8);
        RunOutOfMoves();
        Press("Play on");
        Assert.Equal((4, 150), (Lives, Amount(InventoryItemType.Coins)));
        LevelTry.Recover();
        Assert.Equal((5, 200), (Lives, Amount(InventoryItemType.Coins)));

        Play(8);
        TapCube(0);
        Seconds(2);
        Assert.Equal((5, 7), (Lives, LevelHelper.Instance.GetHighestLevelUserWon()));
        LevelTry.Recover();
        LevelTry.Recover();
        Assert.Equal((5, 8, 200), (Lives, LevelHelper.Instance.GetHighestLevelUserWon(), Amount(InventoryItemType.Coins)));
    }

    [Theory]
    [InlineData("0:1:50", 7, 250)]
    [InlineData("0:1:50:6", 7, 250)]
    [InlineData("8:1000:3", 8, 200)]
    public void A_try_that_an_older_version_or_a_damaged_file_has_left_is_settled(string state, int level, int coins)
    {
        Reach(7);
        SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey("LevelTry", state);
        LevelTry.Recover();
        Assert.Equal((level, coins), (LevelHelper.Instance.GetHighestLevelUserWon(), Amount(InventoryItemType.Coins)));
    }

    /// <summary>News of the backend can settle a level, or bring another player, between the last tap and the cheers.</summary>
    [Theory]
    [InlineData(false, 8, 1)]
    [InlineData(true, 0, 0)]
    public void A_win_counts_once_and_only_for_whoever_has_won(bool isReplaced, int level, int wins)
    {
        Reach(7);
        var events = new Witness();
        Neighbours.Events = events;
        Play(8);
        TapCube(0);
        Seconds(2);
        if (isReplaced) ResetManager.Reset();
        else LevelTry.Recover();
        WaitFor<WinDialog>();
        Assert.Equal((level, wins), (LevelHelper.Instance.GetHighestLevelUserWon(), events.Wins));
    }

    /// <summary>Who ends the program in a level has been warned.</summary>
    [Fact]
    public void A_level_is_given_up_by_a_player_who_ends_the_game_and_goes_on_for_one_who_comes_back()
    {
        Reach(7);
        Absence.Watch();
        Play(8);
        World.Pause(true);
        Assert.False(LevelTry.IsOpen);
        World.Pause(false);
        Assert.True(LevelTry.IsOpen);
        WinLevel();
        World.Pause(true);
        World.Pause(false);
        Assert.False(LevelTry.IsOpen);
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
        LevelBuilder.Request = new LevelRequest(7);
        for (var i = 0; i < tries; i++) TryCount.Increase();
        Assert.Equal(extraMoves, TryCount.ExtraMoves());
        LevelBuilder.Request = new LevelRequest(8);
        Assert.Equal(rule == "0,3" ? 5 : 0, TryCount.ExtraMoves());
    }

    [Fact]
    public void A_variant_takes_the_place_of_a_packaged_level_until_it_is_removed_or_damaged()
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
            var file = Path.Combine(folder, "ablevels", "0001.txt");
            var whole = File.ReadAllBytes(file);
            foreach (var damaged in (byte[][])[whole[..^9], "garbage"u8.ToArray(), []])
            {
                File.WriteAllBytes(file, damaged);
                Assert.Equal("1_First taps", LevelVariants.Read(1).Name);
            }
            File.WriteAllBytes(file, whole);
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
        Reach(7);
        foreach (var type in (InventoryItemType[])[InventoryItemType.Rocket, InventoryItemType.Bomb, InventoryItemType.DiscoBall]) Own(type, 3);
        Neighbours.Events = new Crowns();
        Play(8, Source, ItemType.Rocket, ItemType.Bomb, ItemType.DiscoBall);
        Seconds(3);
        Assert.Equal("Rocket Rocket Bomb Bomb", string.Join(' ', Level.CurrentGrid.WalkOnExistings()
            .Select(cell => cell.CurrentItem!.GetItemType()).OrderDescending()));
        Assert.Equal((2, 2, 3), (Amount(InventoryItemType.Rocket), Amount(InventoryItemType.Bomb), Amount(InventoryItemType.DiscoBall)));
        Assert.Equal(0, Level.Busy);
    }

    [Fact]
    public void Another_try_starts_from_the_beginning()
    {
        Reach(7);
        Play(8, Source.Replace("r r r r", "r r y y"));
        var first = Level;
        TapCube(0);
        Seconds(2);
        // as after many taps: the next cubes of the pool have been on the board before
        while (SolidColorLook.Resources.Template!.CountPooled() > 2) SolidColorLook.Resources.Template!.Spawn();
        LevelBuilder.RetryLevel();
        Seconds(6);
        var second = Level;
        Assert.NotSame(first, second);
        Assert.Equal((0, 9, 4, 0), (second.Busy, second.MovesLeft, second.Goals[0].Count, ScoreManager.Score));
        Assert.Equal(4, second.CurrentGrid.WalkOnExistings().Count(cell => cell.HasItem && cell.CurrentItem != null));
        Assert.Equal((3, "TryAgain"), (Lives, LevelBuilder.LevelStartType));
        TapCube(0);
        Seconds(2);
        Assert.Equal((0, 2), (second.Busy, second.Goals[0].Count));
    }

    [Theory]
    [InlineData("a file that is missing")]
    [InlineData("one without sense")]
    [InlineData("a failure on the way")]
    public void A_level_that_can_not_be_built_costs_nothing_and_leads_back_to_the_map(string flaw)
    {
        Reach(7);
        if (flaw.EndsWith("way", StringComparison.Ordinal)) Neighbours.Events = new Trap();
        HalyardSceneManager.Play(new LevelRequest(9999) { File = flaw.EndsWith("missing", StringComparison.Ordinal) ? null : LevelSource.Read("test", 1, flaw.EndsWith("sense", StringComparison.Ordinal) ? Source.Replace("moves 9", "moves 0") : Source) });
        Step(10);
        Assert.Contains("Level 9999", Assert.Single(TakeFailures()).Message, StringComparison.Ordinal);
        Assert.Equal((Scenes.Map, "NewMapScene", 5), (HalyardSceneManager.CurrentScene, World.Scenes.Current, Lives));
        Assert.Null(LevelBuilder.ActiveLevel);
        Assert.Single(NoticeDialog.ForMap);
    }

    private sealed class Trap : IEventRegistry
    {
        public void LevelStarted() => throw new InvalidOperationException();
    }

    private sealed class Witness : IEventRegistry
    {
        public int Wins { get; private set; }

        public void LevelWon(int stars) => Wins++;
    }

    private sealed class Crowns : IEventRegistry
    {
        public IReadOnlyList<ItemType> CrownItems => [ItemType.Rocket, ItemType.Bomb];
    }
}
