namespace Lumo.LevelWorkshop.Review;

/// <summary>Hears when hard and easy levels come in a beat that the player will know by heart.</summary>
internal static class Rhythm
{
    private const int Shortest = 3, Longest = 20, Repeats = 4;

    /// <summary>How much of the ups and downs a beat may explain.</summary>
    private const double Most = 0.4;

    /// <param name="wins">The shares of wins of levels in a row.</param>
    public static IEnumerable<string> AdviceFor(double[] wins)
    {
        var mean = wins.DefaultIfEmpty().Average();
        var all = wins.Sum(share => Math.Pow(share - mean, 2));
        for (var beat = Shortest; beat <= Longest && beat * Repeats <= wins.Length; beat++)
        {
            var same = Enumerable.Range(0, wins.Length - beat).Sum(i => (wins[i] - mean) * (wins[i + beat] - mean)) / all;
            if (same > Most) yield return $"easy and hard levels repeat every {beat}: {same:0%} of the curve is that beat";
        }
    }
}
