using Lumo.LevelWorkshop.Measuring;

namespace Lumo.LevelWorkshop.Review;

/// <summary>Prints what keeps levels from being played or won, and then what would make them dull.</summary>
internal static class CheckCommand
{
    /// <summary>How far the share of wins may be from the curve.</summary>
    private const double Tolerance = 0.12;

    /// <summary>The first game, unless another is asked for. No level was tuned by it, nor by those that follow.</summary>
    private const int FirstGame = 1000;

    public static int Run(string[] names)
    {
        var first = FirstGame;
        if (names is [.., "--seed", var seed])
        {
            first = int.Parse(seed);
            names = names[..^2];
        }
        var (faults, advice) = (0, 0);
        var collection = new Collection();
        var wins = new SortedDictionary<int, double>();
        foreach (var file in LevelStore.FilesOf(names))
        {
            var level = LevelStore.Read(file);
            var found = LevelRules.FindFaults(level).ToList();
            // a level that breaks the rules can't be looked at any closer
            if (found.Count == 0) found.AddRange(LevelReview.FindFaults(level));
            foreach (var fault in found) Console.WriteLine($"{file}: {fault}");
            faults += found.Count;
            if (found.Count > 0) continue;

            var number = int.Parse(level.Name!.Split('_')[0]);
            var measurement = Measurement.Of(level, number, first);
            // what chance may have made of a hundred games, more of them settle
            if (AdviceOnWins(number, measurement).Any()) measurement = Measurement.Of(level, number, first, Measurement.ManyGames);
            wins[number] = measurement.Wins;
            foreach (var hint in BoardAdvice.Of(level, number).Concat(collection.AdviceFor(number)).Concat(AdviceOnWins(number, measurement))) Advise($"{number:0000} {hint}");
        }
        if (wins.Count > 1)
            foreach (var hint in collection.AdviceFor(wins.Keys.First(), wins.Keys.Last()).Concat(Rhythm.AdviceFor([.. wins.Values]))) Advise(hint);
        Console.WriteLine($"{faults} faults, {advice} pieces of advice");
        return faults == 0 ? 0 : 1;

        void Advise(string hint)
        {
            Console.WriteLine(hint);
            advice++;
        }
    }

    private static IEnumerable<string> AdviceOnWins(int number, Measurement measurement)
    {
        var wanted = LevelCurve.Current.WinsOf(number);
        if (Math.Abs(measurement.Wins - wanted) > Tolerance) yield return $"it is won {measurement.Wins:0%} of the time, and the curve asks for {wanted:0%}: tune it";
        if (measurement.AverageWins < Measurement.FewestWins) yield return $"the average player wins it only {measurement.AverageWins:0%} of the time: tune it";
        if (measurement.FindLuck(measurement.Level.MoveCount) is { } luck) yield return luck;
    }
}
