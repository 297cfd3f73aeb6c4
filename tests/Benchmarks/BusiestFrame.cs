using System.Diagnostics;
using Lumo.LevelWorkshop.Games;

namespace Lumo.Benchmarks;

/// <summary>The greatest moment of the game: two disco balls on a full board. The frame that takes longest counts.</summary>
internal static class BusiestFrame
{
    private const int Frames = 240, Games = 200, FirstCounted = 150;

    private static readonly LevelMetaData Level = FullBoard.Write("1 1 1 1 DiscoBallColor1 DiscoBallColor2 1 1 1");

    public static void Print() =>
        Console.WriteLine($"busiest frame of two disco balls: {Measure(watched: false):0} µs, and {Measure(watched: true):0} µs with all that is only there to be seen");

    private static double Measure(bool watched)
    {
        var times = new double[Games][];
        for (var i = 0; i < Games; i++)
        {
            using var game = new LevelGame(Level, 9, (ulong)i, watched);
            game.TapInPassing(4, 4, frames: 0);
            times[i] = [.. Enumerable.Range(0, Frames).Select(_ => TimeOf(game.Step))];
        }
        return Enumerable.Range(0, Frames).Max(frame => times[FirstCounted..].Select(game => game[frame]).Order().ElementAt((Games - FirstCounted) / 2));
    }

    private static double TimeOf(Action step)
    {
        var start = Stopwatch.GetTimestamp();
        step();
        return Stopwatch.GetElapsedTime(start).TotalMicroseconds;
    }
}
