using System.Text.RegularExpressions;
using Lumo.LevelWorkshop.Measuring;

namespace Lumo.LevelWorkshop.Play;

/// <summary>Writes into levels the moves that the curve asks for, and the scores of the stars. Says which boards no number of moves helps.</summary>
internal static partial class TuneCommand
{
    /// <summary>Fewer moves leave nothing to plan, more are a chore.</summary>
    private const int FewestMoves = 12, MostMoves = 42;

    /// <summary>How far the share of wins may be from the curve.</summary>
    private const double Tolerance = 0.08;

    /// <summary>What is to hold in other games, too, has to hold with room to spare in those by which a level is tuned.</summary>
    private const double Spare = 0.75;

    /// <summary>How far it may leave the curve for that.</summary>
    private const double Detour = 0.03;

    /// <summary>What the average player wins in the games by which a level is tuned, so that it is enough in others.</summary>
    private const double FewestWins = Measurement.FewestWins + 0.04;

    private const int LevelsWithSureStar = 10, LevelsOfNewcomers = 40, PointsOfCube = 10;

    public static int Run(string[] names)
    {
        foreach (var file in LevelStore.FilesOf(names))
            try
            {
                Console.WriteLine(Tune(file));
            }
            catch (LevelFault fault)
            {
                Console.WriteLine(fault.Message);
            }
        return 0;
    }

    private static string Tune(string file)
    {
        var text = File.ReadAllText(file);
        if (!MovesLine().IsMatch(text)) text = BeforeGoals().Replace(text, "moves 20\n", 1);
        if (!StarsLine().IsMatch(text)) text = BeforeGoals().Replace(text, "stars 1 2 3\n", 1);
        var (level, number) = LevelStore.Open(file);
        if (LevelReview.FindFaults(level).FirstOrDefault() is { } fault) throw new LevelFault(file, fault);

        var measurement = Measurement.Of(level, number, games: Measurement.ManyGames);
        var wanted = LevelCurve.Current.WinsOf(number);
        var moves = Enumerable.Range(FewestMoves, MostMoves - FewestMoves + 1)
            .Where(moves => moves == MostMoves || Measurement.WinsOf(measurement.Average, moves) >= FewestWins)
            .MinBy(moves => Math.Abs(measurement.WinsWith(moves) - wanted) + (measurement.FindLuck(moves, Spare) == null ? 0 : Detour));
        text = MovesLine().Replace(text, $"moves {moves}", 1);
        File.WriteAllText(file, StarsLine().Replace(text, $"stars {string.Join(' ', StarsOf(measurement, number, moves))}", 1));
        return $"{number:0000} {level.Name!.Split('_', 2)[1],-30}{moves,3} moves, won {measurement.WinsWith(moves):0%} of {wanted:0%}{FindTrouble(measurement, wanted, moves)}";
    }

    /// <summary>Why the number of moves alone can't make the level what it should be; empty when it can.</summary>
    private static string FindTrouble(Measurement measurement, double wanted, int moves)
    {
        var wins = measurement.WinsWith(moves);
        if (wins < wanted - Tolerance && measurement.WinsWith(Playthrough.MostMoves) < wanted) return $"  <- STUCK: {1 - measurement.WinsWith(Playthrough.MostMoves):0%} of the games can't be won at all. Look for things that nothing reaches";
        if (wins < wanted - Tolerance) return $"  <- TOO MUCH to do, most of all {measurement.SlowestGoal}";
        if (wins > wanted + Tolerance && moves == FewestMoves) return "  <- TOO LITTLE to do: ask for more, or protect it better";
        if (wins > wanted + Tolerance + Detour) return "  <- GAP: with fewer moves only the keen player wins. Make the way plainer, or the goal easier to reach";
        return measurement.FindLuck(moves, Spare) is { } luck ? "  <- " + luck : "";
    }

    /// <summary>Scores for one, two and three stars. The first is within reach of every win, and newcomers soon have more.</summary>
    private static int[] StarsOf(Measurement measurement, int number, int moves)
    {
        var scores = measurement.All.Where(game => game.Moves <= moves).Select(game => game.ScoreWith(moves)).Order().DefaultIfEmpty(3000).ToList();
        var first = number <= LevelsWithSureStar ? measurement.Level.GoalList.Sum(static goal => goal.Count) * PointsOfCube : At(0.02) / 2;
        var practice = Math.Min(1, (double)number / LevelsOfNewcomers);
        return [Round(first), Round(At(double.Lerp(0.08, 0.4, practice))), Round(At(double.Lerp(0.3, 0.75, practice)))];

        int At(double share) => scores[(int)(share * (scores.Count - 1))];
    }

    /// <summary>Leaves two digits: 12,345 becomes 12,000.</summary>
    private static int Round(int score)
    {
        var unit = 1;
        while (score / unit >= 100) unit *= 10;
        return score / unit * unit;
    }

    [GeneratedRegex(@"^moves\b.*$", RegexOptions.Multiline)]
    private static partial Regex MovesLine();

    [GeneratedRegex(@"^stars\b.*$", RegexOptions.Multiline)]
    private static partial Regex StarsLine();

    [GeneratedRegex(@"^(?=goal\b)", RegexOptions.Multiline)]
    private static partial Regex BeforeGoals();
}
