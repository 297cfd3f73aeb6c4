using Lumo.LevelWorkshop.Play;
using Lumo.LevelWorkshop.Review;
using Lumo.LevelWorkshop.Sheets;

const string Help = """
    Helps to make levels. LEVEL is a number, a range such as 401-420, or a file.

    sheet OUT.png LEVEL...
        Draws levels side by side, as the player sees them at first.

    play LEVEL [--seed N] --taps "3,0 4,2..."
        Plays a level by hand: prints what each tap (column from the left, row from the bottom) has changed, and the board.

    play LEVEL [--seed N] [--do ACTION]...
        The same for programs, with boosters. ACTION is "tap 2,0", "hammer 2,0", "anvil 2,0", "glove 2,0" or "dice", and
        "continue" or "decline" when more moves are offered. Prints a line of JSON, at first and after each action.

    paint LEVEL y=yo r=rp...
        Paints the yellow areas of a picture in patches of yellow and orange, the red ones in red and purple...

    tune LEVEL...
        Lets two players play levels, an average and a keen one, and writes into them the moves with which they are won as
        often as the curve asks, and the scores of the stars. Says which boards no number of moves can help.

    check LEVEL... [--seed N]
        Prints all that keeps levels from being played or won, for which the build refuses them, and what makes them dull.
        Plays other games than tune, and with a seed others again.

    measure [LEVEL...]
        Prints how both players fare, for each level, hundred and episode; without a level, for all. What was played once
        is remembered.

    soak N
    soak FROM-TO...
        Plays N made-up levels by chance, or the packaged ones of a range, and looks for games that break, hang, or go another
        way when they are watched or begun anew in the middle of a move.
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
        case ["measure", ..]:
            return MeasureCommand.Run(args[1..]);
        case ["check", _, ..]:
            return CheckCommand.Run(args[1..]);
        case ["tune", _, ..]:
            return TuneCommand.Run(args[1..]);
        case ["paint", var level, _, ..]:
            return PaintCommand.Run(level, args[2..]);
        case ["sheet", var output, _, ..]:
            return SheetCommand.Run(output, args[2..]);
        case ["soak", _, ..]:
            return SoakCommand.Run(args[1..]);
        default:
            Console.Error.WriteLine(Help);
            return 2;
    }
}
