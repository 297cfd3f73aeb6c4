using System.Collections.Concurrent;

namespace Lumo.ContentBuilder;

/// <summary>Spreads work over all cores piece by piece: a song takes a thousand times as long as a click.</summary>
public static class SideBySide
{
    public static void Run<T>(IEnumerable<T> items, Action<T> work) =>
        Parallel.ForEach(Partitioner.Create(items, EnumerablePartitionerOptions.NoBuffering), work);

    /// <summary>Results in the order of the items.</summary>
    public static TResult[] Map<T, TResult>(IReadOnlyList<T> items, Func<T, TResult> work)
    {
        var results = new TResult[items.Count];
        Run(Enumerable.Range(0, items.Count), i => results[i] = work(items[i]));
        return results;
    }
}
