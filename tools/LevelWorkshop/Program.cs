using Lumo.LevelWorkshop;
using Lumo.LevelWorkshop.Play;

const string Help = """
    Plays levels without a window.

    play LEVEL [--seed N] [--do ACTION]...
        LEVEL is the number of a packaged level or a file. ACTION is "tap 2,0" (column from the left, row from the bottom),
        "hammer 2,0", "anvil 2,0", "glove 2,0" or "dice", and "continue" or "decline" when more moves are offered.
        Prints how the game stands, at first and after each action.

    check LEVEL...
        Prints all that keeps levels from being played or won. The build refuses them for the same reasons.

    measure [--games N] LEVEL...
        Plays levels many times as people would, and prints how often they are won, by careless players too, how many moves
        that takes, and what they score.

    soak N
        Plays N made-up levels by chance and looks for games that break, hang, or go another way when they are watched.
    """;

try
{
    return Run(args);
}
catch (Exception fault) when (fault is LevelFault or IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(fault.Message);
    return 2;
}

static int Run(string[] args)
{
    switch (args)
    {
        case ["--help" or "-h"]:
            Console.WriteLine(Help);
            return 0;
        case ["play", var level, .. var options]:
            PlayCommand.Run(level, options, Console.Out);
            return 0;
        case ["measure", _, ..]:
            return MeasureCommand.Run(args[1..]);
        case ["check", _, ..]:
            return CheckCommand.Run(args[1..]);
        case ["soak", var games]:
            return SoakCommand.Run(games);
        default:
            Console.Error.WriteLine(Help);
            return 2;
    }
}
