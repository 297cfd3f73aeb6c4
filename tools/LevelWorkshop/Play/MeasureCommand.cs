using Lumo.Game.Data;
using Lumo.LevelWorkshop.Measuring;

namespace Lumo.LevelWorkshop.Play;

/// <summary>Lets both players play levels many times and tells how hard they are, for each level, hundred and episode.</summary>
internal static class MeasureCommand
{
    private const string Head = "won  wanted  average  keen  moves left  hopeless  special taps  first star  last goal";

    public static int Run(string[] names)
    {
        var measured = new List<(int Number, Measurement Measurement)>();
        Console.WriteLine($"{"level",-34}{Head}");
        foreach (var file in LevelStore.FilesOf(names))
        {
            var (level, number) = LevelStore.Open(file);
            var measurement = Measurement.Of(level, number);
            measured.Add((number, measurement));
            var (goal, share) = measurement.LastGoal;
            Print($"{number:0000} {level.Name!.Split('_', 2)[1]}", [(number, measurement)], goal == ItemType.None ? "several" : $"{goal} {share:0%}");
            foreach (var failure in measurement.All.SelectMany(static game => game.Failures).Distinct().Take(5)) Console.WriteLine("  " + failure);
        }
        if (measured.Count < 2) return 0;
        PrintGroups(measured, static number => (number - 1) / 100, static hundred => $"{hundred * 100 + 1}-{hundred * 100 + 100}");
        PrintGroups(measured, Episodes.OfLevel, static episode => $"episode {episode}, to {Episodes.LevelsOf(episode).Last}");
        PrintGroups(measured, static number => number % 10, static digit => $"last digit {digit}");
        return 0;
    }

    private static void PrintGroups(List<(int Number, Measurement Measurement)> measured, Func<int, int> groupOf, Func<int, string> nameOf)
    {
        Console.WriteLine($"\n{"",-34}{Head}");
        foreach (var group in measured.GroupBy(level => groupOf(level.Number)).OrderBy(static group => group.Key))
        {
            var several = group.Where(static level => level.Measurement.Level.GoalList.Count > 1).ToList();
            Print(nameOf(group.Key), [.. group], several.Count == 0 ? "" : $"cubes {several.Average(static level => level.Measurement.CountingLast):0%}");
        }
    }

    private static void Print(string name, List<(int Number, Measurement Measurement)> levels, string lastGoal)
    {
        Console.WriteLine($"{name,-33}{Mean(static level => level.Wins),4:0%}{levels.Average(static level => LevelCurve.Current.WinsOf(level.Number)),8:0%}{Mean(static level => level.AverageWins),9:0%}" +
            $"{Mean(static level => Measurement.WinsOf(level.Keen, level.Level.MoveCount)),6:0%}{Mean(static level => level.MovesLeft),12:0.0}{Mean(static level => level.Hopeless),10:0%}{Mean(static level => level.SpecialTaps),14:0%}{Mean(static level => level.FirstStar),12:0%}  {lastGoal}");

        double Mean(Func<Measurement, double> of) => levels.Average(level => of(level.Measurement));
    }
}
