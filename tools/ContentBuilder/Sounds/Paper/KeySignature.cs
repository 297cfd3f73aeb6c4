namespace Lumo.ContentBuilder.Sounds.Paper;

/// <summary>The sharps or flats at the head of a line, and how notes are spelt under them.</summary>
/// <param name="Sharps">Below 0 are flats.</param>
public readonly record struct KeySignature(int Sharps)
{
    private static readonly int[] Naturals = [0, 2, 4, 5, 7, 9, 11], SharpOrder = [3, 0, 4, 1, 5, 2, 6];

    /// <summary>Letters, from C as 0, that the key changes.</summary>
    public IEnumerable<int> Letters => Sharps >= 0 ? SharpOrder.Take(Sharps) : SharpOrder.Reverse().Take(-Sharps);

    /// <summary>The key in which the fewest notes need a sign of their own.</summary>
    public static KeySignature Of(IReadOnlyCollection<int> pitches) =>
        Enumerable.Range(-6, 13).OrderBy(Math.Abs).Select(sharps => new KeySignature(sharps)).MinBy(key => pitches.Count(pitch => key.Spell(pitch).Change != key.Change(key.Spell(pitch).Step)));

    /// <summary>What the key does to a letter: 1 raises it, -1 lowers it.</summary>
    public int Change(int step) => Letters.Contains(((step % 7) + 7) % 7) ? Math.Sign(Sharps) : 0;

    /// <summary>The step, counted in letters from C0, and how it is raised or lowered.</summary>
    public (int Step, int Change) Spell(int pitch)
    {
        for (var letter = 0; letter < 7; letter++)
        {
            var change = Change(letter);
            if ((Naturals[letter] + change + 12) % 12 == pitch % 12) return Step(letter, change);
        }
        // C sharp, E flat, F sharp, G sharp, B flat: what one meets most.
        var (name, by) = (pitch % 12) switch { 1 => (0, 1), 3 => (2, -1), 6 => (3, 1), 8 => (4, 1), 10 => (6, -1), var white => (Array.IndexOf(Naturals, white), 0) };
        return Step(name, by);

        (int, int) Step(int letter, int change) => ((pitch - change) / 12 * 7 - 7 + letter, change);
    }
}
