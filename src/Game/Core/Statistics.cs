namespace Lumo.Game.Core;

/// <summary>Prepares weights for <see cref="Randomness.PickWeighted"/>.</summary>
public static class Statistics
{
    /// <summary>Each weight with all before it.</summary>
    public static int[] ConvertToWeightedArray(IEnumerable<int> weights)
    {
        var sum = 0;
        return [.. weights.Select(weight => sum += weight)];
    }
}
