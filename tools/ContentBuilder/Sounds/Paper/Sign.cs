namespace Lumo.ContentBuilder.Sounds.Paper;

/// <summary>A note, a chord or a rest as it is written. Lengths are counted in quarters of an eighth note.</summary>
/// <param name="Pitches">None for a rest.</param>
/// <param name="Tied">Whether it goes on in the next sign.</param>
public sealed record Sign(int Start, int Length, IReadOnlyList<int> Pitches, bool Tied)
{
    public const int Eighth = 4, Quarter = 8, Half = 16, Whole = 32;

    /// <summary>Lengths that one sign can have, with and without a dot.</summary>
    private static readonly int[] Lengths = [Whole, 24, Half, 12, Quarter, 6, Eighth, 3, 2, 1];

    public int End => Start + Length;
    public bool IsRest => Pitches.Count == 0;
    public bool IsDotted => Length % 3 == 0;
    public int Flags => Length >= Quarter ? 0 : Length >= Eighth ? 1 : 2;

    /// <summary>The signs of one bar of one part.</summary>
    public static IReadOnlyList<Sign> Write(IEnumerable<Section.Strike> strikes, int bar, Metre metre)
    {
        var full = metre.Count * (metre.Unit == 8 ? Eighth : Quarter);
        int Place(double bars) => (int)Math.Round((bars - bar) * full);

        var signs = new List<Sign>();
        var at = 0;
        foreach (var strike in strikes.Where(strike => strike.Start < bar + 1 && strike.End > bar).OrderBy(strike => strike.Start))
        {
            int start = Math.Max(at, Place(strike.Start)), end = Math.Min(full, Place(strike.End));
            if (end <= start) continue;
            Split(at, start, [], false);
            Split(start, end, strike.Pitches, Place(strike.End) > full);
            at = end;
        }
        if (signs.Count == 0) return [new Sign(0, full, [], false)];
        Split(at, full, [], false);
        return signs;

        // What one sign can't show, or would hide the middle of the bar, is written as several.
        void Split(int from, int to, IReadOnlyList<int> pitches, bool tied)
        {
            while (from < to)
            {
                var room = to - from;
                var beat = metre.InThrees ? 12 : Quarter;
                var middle = metre.InThrees ? 12 : full == Whole ? Half : full;
                if (from % middle != 0) room = Math.Min(room, middle - from % middle);
                else if (metre.InThrees && room > middle) room -= room % middle;
                if (pitches.Count == 0 && from % beat != 0) room = Math.Min(room, beat - from % beat);
                var length = Lengths.First(length => length <= room && (pitches.Count > 0 || length % 3 != 0 || (metre.InThrees && length >= beat)));
                signs.Add(new Sign(from, length, pitches, pitches.Count > 0 && (tied || from + length < to)));
                from += length;
            }
        }
    }
}
