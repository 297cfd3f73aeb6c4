using Lumo.Game.Data;
using Lumo.Game.Gameplay;
using Lumo.Game.Loading;
using Lumo.Game.Tests.Data;
using Lumo.Workbench;

namespace Lumo.Game.Tests.Workbench;

/// <summary>A developer at work: the content changes while the workbench is open.</summary>
public sealed class BenchTests : SavedGameTest
{
    private readonly string _content = Directory.CreateTempSubdirectory("lumo-").FullName;
    private readonly Bench _bench;

    public BenchTests()
    {
        foreach (var folder in (string[])["language", "CFG"])
            foreach (var file in Directory.GetFiles(Built(folder)))
                Copy(Path.Combine(folder, Path.GetFileName(file)));
        Copy(DatabaseManager.DbName);
        foreach (var level in (int[])[1, 2, 3]) Copy(LevelFiles.PathOf(level));
        var scenes = Showcases.WithGameScenes();
        _bench = new Bench(() => NewWorld(scenes, Game.Folder), own => NewWorld(own, Path.Combine(Game.Folder, "workbench")));
    }

    [Fact]
    public void Each_tap_reads_the_level_anew_and_a_broken_one_only_shows_in_the_log()
    {
        Assert.Equal(MovesOf(2), Play("2").LevelMoves);
        Copy(LevelFiles.PathOf(3), LevelFiles.PathOf(2));
        Assert.NotEqual(MovesOf(2), MovesOf(3));
        Assert.Equal(MovesOf(3), Play("2").LevelMoves);

        File.WriteAllText(Path.Combine(_content, LevelFiles.PathOf(2)), "not a level");
        Assert.Null(Search("2"));
        Assert.Equal(MovesOf(1), Play("1").LevelMoves);
        Assert.Contains("| Error |", File.ReadAllText(Path.Combine(Game.Folder, LogManager.FileName)));
    }

    [Fact]
    public void An_episode_begins_with_all_before_it_won_also_when_the_player_was_further()
    {
        foreach (var episode in (int[])[3, 2])
        {
            _bench.BeginAt(episode);
            _bench.ChangeGame();
            Assert.Equal(Episodes.LevelsOf(episode).First - 1, Ask(static () => LevelHelper.Instance.GetHighestLevelUserWon()));
        }
    }

    [Fact]
    public void A_level_that_is_left_for_another_costs_nothing_and_what_was_given_counts_there()
    {
        _bench.Open(HalyardSceneManager.GetSceneName(Scenes.GamePlay), static () => LevelBuilder.Request = new LevelRequest(1));
        Step(_bench.ChangeGame());
        Assert.Equal(4, Ask(static () => LifeStatusHelper.Instance.CurrentLifeData().LivesCount));
        _bench.InGame(static () => InventoryHelper.Instance.AddItemAmount(InventoryItemType.Hammer, 20, syncNow: true));
        var level = Play("2");
        Assert.Equal(5, Ask(static () => LifeStatusHelper.Instance.CurrentLifeData().LivesCount));
        Assert.Equal(20, Ask(() => level.Host.BoosterAmount(InventoryItemType.Hammer)));
    }

    [Fact]
    public void Switches_hold_for_every_game_that_follows()
    {
        _bench.ShowsTutorials = true;
        _bench.PlayLevel(1);
        _bench.ChangeGame();
        Assert.True(Ask(static () => TutorialManager.ForceShowTutorials));
    }

    public override void Dispose()
    {
        _bench.Dispose();
        Directory.Delete(_content, recursive: true);
        base.Dispose();
    }

    private static string Built(string path) => Path.Combine(ContentFolder.Find(), path);

    private static int MovesOf(int level) => new LevelDataMetaSerializer().Read(File.ReadAllBytes(Built(LevelFiles.PathOf(level))))!.MoveCount;

    private Level Play(string search) => Search(search) ?? throw new InvalidOperationException("No level has come up.");

    /// <summary>Types into the search field of the first page, and opens what is found.</summary>
    private Level? Search(string words)
    {
        Step(_bench.World);
        _bench.World.Input.Type(words);
        Step(_bench.World);
        _bench.World.Input.Press(Key.Enter);
        Step(_bench.World);
        Assert.True(_bench.HasWish);
        Step(_bench.ChangeGame());
        return Ask(static () => LevelBuilder.ActiveLevel);
    }

    private T Ask<T>(Func<T> question)
    {
        using var _ = _bench.Game.Bind();
        return question();
    }

    private static void Step(World world)
    {
        for (var frame = 0; frame < 10; frame++) world.Step();
    }

    private World NewWorld(IReadOnlyDictionary<string, Action> scenes, string folder) =>
        new(new WorldOptions { Scenes = scenes, DataFolder = folder, ContentFolder = _content, Log = _ => { } });

    private void Copy(string file, string? to = null)
    {
        var copy = Path.Combine(_content, to ?? file);
        Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
        File.Copy(Built(file), copy, overwrite: true);
    }
}
