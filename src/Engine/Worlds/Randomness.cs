namespace Lumo.Engine;

/// <summary>A stream of random numbers that gives the same series for the same seed on every machine.</summary>
public sealed class Randomness
{
    private ulong _a, _b;

    public Randomness(ulong seed) => Begin(seed);

    /// <summary>Starts the series of a seed.</summary>
    public void Begin(ulong seed)
    {
        // two rounds of a mixing function spread even neighbouring seeds over the whole state
        _a = Mix(seed);
        _b = Mix(_a) | 1;
    }

    /// <summary>At least 0 and below 1.</summary>
    public float Value => (Next() >> 40) * (1f / (1 << 24));

    /// <summary>A whole number from min to max - 1; min when there is no choice.</summary>
    public int Range(int min, int maxExcluded)
    {
        if (maxExcluded <= min) return min;
        var span = (ulong)((long)maxExcluded - min);
        return (int)(min + (long)Math.BigMul(Next(), span, out _));
    }

    /// <summary>A number from min to max, both included.</summary>
    public float Range(float min, float max) => min + (max - min) * ((Next() >> 40) * (1f / ((1 << 24) - 1)));

    public T Pick<T>(IReadOnlyList<T> choices) => choices[Range(0, choices.Count)];

    /// <summary>
    /// An index by weights that are summed up from the first one on; -1 when all are 0.
    /// Where there is only one, nothing is drawn.
    /// </summary>
    public int PickWeighted(ReadOnlySpan<int> sums)
    {
        if (sums.Length == 1) return 0;
        var drawn = Range(0, sums[^1]);
        for (var i = 0; i < sums.Length; i++)
            if (drawn < sums[i])
                return i;
        return -1;
    }

    /// <summary>Shuffles in place, from the last place down.</summary>
    public void Shuffle<T>(IList<T> list)
    {
        for (var i = list.Count - 1; i > 0; i--)
        {
            var other = Range(0, i + 1);
            (list[i], list[other]) = (list[other], list[i]);
        }
    }

    /// <summary>A point on the circle of radius 1.</summary>
    public Vector2 Direction()
    {
        var (sin, cos) = MathF.SinCos(Value * MathF.Tau);
        return new Vector2(cos, sin);
    }

    private ulong Next()
    {
        // xoroshiro128+
        var a = _a;
        var b = _b;
        var result = a + b;
        b ^= a;
        _a = BitOperations.RotateLeft(a, 24) ^ b ^ (b << 16);
        _b = BitOperations.RotateLeft(b, 37);
        return result;
    }

    private static ulong Mix(ulong x)
    {
        x += 0x9E3779B97F4A7C15;
        x = (x ^ (x >> 30)) * 0xBF58476D1CE4E5B9;
        x = (x ^ (x >> 27)) * 0x94D049BB133111EB;
        return x ^ (x >> 31);
    }
}

/// <summary>
/// The two random streams of the current world. What can change the course of a game draws from <see cref="Play"/>;
/// what only shows or sounds draws from <see cref="Looks"/>, so that a game runs the same with and without a screen.
/// </summary>
public static class Chance
{
    public static Randomness Play => World.Current.PlayChance;
    public static Randomness Looks => World.Current.LooksChance;
}
