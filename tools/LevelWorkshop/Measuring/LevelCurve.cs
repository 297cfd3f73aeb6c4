using System.Text.Json;
using Lumo.Game.Data;

namespace Lumo.LevelWorkshop.Measuring;

/// <summary>How often levels should be won. See content/levels/README.md.</summary>
public sealed class LevelCurve
{
    private static readonly Lazy<LevelCurve> FromFolder = new(static () =>
        JsonSerializer.Deserialize<LevelCurve>(File.ReadAllText(Path.Combine(LevelStore.Folder, "curve.json")), JsonSerializerOptions.Web)!);

    /// <summary>No level is won less often.</summary>
    private const double Least = 0.37, Most = 0.99;

    public static LevelCurve Current => FromFolder.Value;

    /// <summary>Mean share of wins in percent, at some levels; between them it changes evenly.</summary>
    public required SortedDictionary<int, double> Wins { get; init; }

    /// <summary>How much of the steps is felt, at some levels.</summary>
    public required SortedDictionary<int, double> Swing { get; init; }

    /// <summary>Points above or below the mean, from a present (0) to the hardest level (5).</summary>
    public required double[] Steps { get; init; }

    /// <summary>Phrases of steps. Each episode has an opening, some middles and an ending.</summary>
    public required string[] Openings { get; init; }

    public required string[] Middles { get; init; }
    public required string[] Endings { get; init; }

    /// <summary>The share of wins that a level should have, as the mean of both players.</summary>
    public double WinsOf(int level)
    {
        var (first, last) = Episodes.LevelsOf(Episodes.OfLevel(level));
        var steps = StepsOf(Episodes.OfLevel(level), last - first + 1).Select(step => Steps[step - '0']).ToList();
        var wins = At(Wins, level) + (steps[level - first] - steps.Average()) * At(Swing, level);
        return Math.Clamp(wins / 100, Least, Most);
    }

    /// <summary>The numbers of openings, middles and endings have no common divisor, so that each episode has a shape of its own.</summary>
    private string StepsOf(int episode, int length)
    {
        var ending = Endings[episode % Endings.Length];
        var steps = Openings[episode % Openings.Length];
        for (var phrase = episode * 4; steps.Length + ending.Length < length; phrase++) steps += Middles[phrase % Middles.Length];
        return steps[..(length - ending.Length)] + ending;
    }

    private static double At(SortedDictionary<int, double> marks, int level)
    {
        var (below, above) = (marks.Last(mark => mark.Key <= level), marks.FirstOrDefault(mark => mark.Key > level));
        return above.Key == 0 ? below.Value : double.Lerp(below.Value, above.Value, (level - below.Key) / (double)(above.Key - below.Key));
    }
}
