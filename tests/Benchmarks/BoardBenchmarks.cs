using System.Diagnostics;
using BenchmarkDotNet.Attributes;
using Lumo.Game.Gameplay;
using Lumo.LevelWorkshop.Games;
using Lumo.LevelWorkshop.Sources;

namespace Lumo.Benchmarks;

/// <summary>A full board of nine by nine: a frame in which nothing happens, and a whole game with every frame stepped.</summary>
[MemoryDiagnoser]
public class BoardBenchmarks
{
    private const int Moves = 30;

    private static readonly LevelMetaData Full = Write("1 1 1 1 1 1 1 1 1");

    /// <summary>The middle of each row holds a disco ball.</summary>
    private static readonly LevelMetaData Disco = Write("1 1 1 1 DiscoBallColor1 1 1 1 1");

    private readonly LevelGame _game = new(Full, 9, 1);
    private ulong _seed;

    /// <summary>A board stands still until its first item has left it.</summary>
    public BoardBenchmarks() => _game.TapAs(new Bot(1));

    [Benchmark]
    public void QuietFrame() => _game.Step();

    /// <summary>From building the level to the loss, the offer of more moves included.</summary>
    [Benchmark]
    public int Game()
    {
        using var game = new LevelGame(Full, 9, ++_seed);
        var bot = new Bot(_seed);
        while (game.State == GameState.Playing && game.TapAs(bot)) { }
        return game.Score;
    }

    /// <summary>
    /// The longest frame of a double disco ball, in microseconds. The game goes the same way each time, so the shortest time
    /// that a frame has ever taken is its own; all else is the machine's.
    /// </summary>
    public static double BusiestFrame()
    {
        const int repeats = 60;
        var shortest = new List<double>();
        for (var i = 0; i < repeats; i++)
        {
            using var game = new LevelGame(Disco, 9, 1);
            game.TapInPassing(4, 4, frames: 0);
            for (var frame = 0; game.Busy > 0; frame++)
            {
                var start = Stopwatch.GetTimestamp();
                game.Step();
                var time = Stopwatch.GetElapsedTime(start).TotalMicroseconds;
                if (frame == shortest.Count) shortest.Add(time);
                shortest[frame] = Math.Min(shortest[frame], time);
            }
        }
        return shortest.Max();
    }

    private static LevelMetaData Write(string row) => LevelSource.Read("full board", 9, $"""
        moves {Moves}
        stars 1000 2000 3000
        goal redcube 999
        group 1 fills : yellow red blue green
        board
        {string.Join('\n', Enumerable.Repeat(row, 9))}
        """);
}
