using BenchmarkDotNet.Attributes;
using Lumo.LevelWorkshop.Games;

namespace Lumo.Benchmarks;

/// <summary>A full board of nine by nine: a frame in which nothing happens, and a whole game with every frame stepped.</summary>
[MemoryDiagnoser]
public class BoardBenchmarks
{
    private static readonly LevelMetaData Level = FullBoard.Write();

    private readonly LevelGame _game = new(Level, 9, 1);
    private ulong _seed;

    /// <summary>A board stands still until its first item has left it.</summary>
    public BoardBenchmarks() => _game.TapAs(new Bot(1));

    [Benchmark]
    public void QuietFrame() => _game.Step();

    /// <summary>From building the level to the loss, the offer of more moves included.</summary>
    [Benchmark]
    public int Game()
    {
        using var game = new LevelGame(Level, 9, ++_seed);
        var bot = new Bot(_seed);
        while (game.State == GameState.Playing && game.TapAs(bot)) { }
        return game.Score;
    }
}
