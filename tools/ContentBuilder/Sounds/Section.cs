namespace Lumo.ContentBuilder.Sounds;

/// <summary>A stretch of a song: its chords, and what each part plays over them.</summary>
public sealed class Section(Section? like = null)
{
    public const string Chords = "chords";

    /// <summary>Places in a bar that differ by less are the same; thirds of a bar are never exact.</summary>
    private const double Nearly = 1e-6;

    private readonly Dictionary<string, Line> _lines = [];

    private sealed record Line(Range Loud, Score Score);

    /// <summary>Notes struck together, with their place in bars.</summary>
    public readonly record struct Strike(Part Part, IReadOnlyList<int> Pitches, double Start, double End, double Loud);

    public int Bars => Find(Chords)?.Score.Bars ?? 0;

    /// <summary>The chords as they are written, each with its place in bars.</summary>
    public IReadOnlyList<(double Start, string Chord)> Harmony() =>
        [.. (Find(Chords)?.Score.Fill(Bars) ?? []).Select(step => (step.Start, step.Word))];

    /// <summary>Reads a part's notes; a second line of the same part goes on where the first ended.</summary>
    public void Add(string part, RecipeLine source)
    {
        if (_lines.TryGetValue(part, out var line)) line.Score.Add(source);
        else _lines[part] = new Line(source.Setting("loud", new Range(0.7, 0.7)), new Score(source));
    }

    public IEnumerable<Strike> Play(IEnumerable<Part> parts)
    {
        if (Find(Chords) is not { } chordLine) return [];
        var chords = chordLine.Score.Fill(Bars).Select(step => (step.Start, Chord: Chord.Read(step.Word, step.Line))).ToList();
        return
            from part in parts
            let line = Find(part.Name)
            where line != null
            from step in line.Score.Fill(Bars)
            where step.Word != "."
            from strike in Play(part, step, chords)
            select strike with { Loud = strike.Loud * line.Loud.At(step.Start / Bars) };
    }

    /// <summary>Plays one step. What is counted from the chord moves with it, also while it is held.</summary>
    private static IEnumerable<Strike> Play(Part part, Score.Step step, List<(double Start, Chord Chord)> chords)
    {
        Strike? held = null;
        for (var i = chords.FindLastIndex(chord => chord.Start <= step.Start + Nearly); i < chords.Count && chords[i].Start < step.End - Nearly; i++)
        {
            var (pitches, loud) = part.Read(step.Word, chords[i].Chord, step.Line);
            var start = Math.Max(step.Start, chords[i].Start);
            if (held is { } before)
            {
                if (before.Pitches.SequenceEqual(pitches)) continue;
                yield return before with { End = start };
            }
            held = new Strike(part, pitches, start, step.End, loud);
        }
        if (held is { } last) yield return last;
    }

    /// <summary>A line of this section, or else of the one that it is like.</summary>
    private Line? Find(string part) => _lines.TryGetValue(part, out var line) ? line : like?.Find(part);
}
