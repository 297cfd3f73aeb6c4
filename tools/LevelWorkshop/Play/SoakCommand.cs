using Lumo.LevelWorkshop.Games;

namespace Lumo.LevelWorkshop.Play;

/// <summary>Plays many made-up levels by chance, side by side, and tells what goes wrong.</summary>
internal static class SoakCommand
{
    public static int Run(string games)
    {
        var count = int.Parse(games);
        var faults = 0;
        Parallel.For(1, count + 1, seed =>
        {
            if (RandomGame.FindFault((ulong)seed) is not { } fault) return;
            Interlocked.Increment(ref faults);
            Console.WriteLine(fault);
        });
        Console.WriteLine($"{count} games, {faults} faults");
        return faults == 0 ? 0 : 1;
    }
}
