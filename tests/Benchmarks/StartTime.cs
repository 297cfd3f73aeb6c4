using System.Diagnostics;

namespace Lumo.Benchmarks;

/// <summary>How long a player waits for the game: from the start of its process to the first picture.</summary>
internal static class StartTime
{
    private const int Starts = 5;

    public static void Print()
    {
        var game = FindGame();
        if (game == null || OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("DISPLAY") == null)
        {
            Console.WriteLine("start of the game: not measured; it needs a display, and ./play must have built the game");
            return;
        }
        var folder = Directory.CreateTempSubdirectory("lumo-").FullName;
        File.WriteAllText(Path.Combine(folder, "tour.txt"), "wait 0.01\nquit");
        // the first start warms the disk
        var times = Enumerable.Range(0, Starts + 1).Select(_ => Start(game, folder)).Skip(1).Order().ToList();
        Directory.Delete(folder, recursive: true);
        Console.WriteLine($"from the start of the process to the first picture and its end: {times[Starts / 2]:0} ms (best {times[0]:0})");
    }

    private static double Start(string game, string folder)
    {
        var clock = Stopwatch.StartNew();
        using var process = Process.Start(new ProcessStartInfo(game, "--data data --tour tour.txt") { WorkingDirectory = folder })!;
        process.WaitForExit();
        return clock.Elapsed.TotalMilliseconds;
    }

    private static string? FindGame()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
        {
            var game = Path.Combine(folder.FullName, "artifacts", "publish", "Desktop", "release", "LumoBurst");
            if (File.Exists(game)) return game;
        }
        return null;
    }
}
