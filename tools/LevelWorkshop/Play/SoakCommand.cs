using Lumo.LevelWorkshop.Games;

namespace Lumo.LevelWorkshop.Play;

/// <summary>Plays many levels by chance, side by side, and tells what goes wrong.</summary>
internal static class SoakCommand
{
    /// <param name="levels">How many made-up ones, or which of the packaged ones.</param>
    public static int Run(string[] levels)
    {
        List<Func<string?>> games = levels is [var only] && int.TryParse(only, out var count)
            ? [.. Enumerable.Range(1, count).Select(static seed => (Func<string?>)(() => RandomGame.FindFault((ulong)seed)))]
            : [.. LevelStore.FilesOf(levels).Select(static file => (Func<string?>)(() => FindFaultIn(file)))];
        var faults = 0;
        Parallel.ForEach(games, findFault =>
        {
            if (findFault() is not { } fault) return;
            Interlocked.Increment(ref faults);
            Console.WriteLine(fault);
        });
        Console.WriteLine($"{games.Count} games, {faults} faults");
        return faults == 0 ? 0 : 1;
    }

    private static string? FindFaultIn(string file)
    {
        var (level, number) = LevelStore.Open(file);
        return RandomGame.FindFault($"level {number}", level, number, (ulong)number);
    }
}
