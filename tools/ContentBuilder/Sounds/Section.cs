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

    /// <summary>Reads a part's notes; a second line of the same part goes on where the first ended.</summary>
    public void Add(string part, RecipeLine source)
    {
        if (_lines.TryGetValue(part, out var line)) line.Score.Add(source);
        else _lines[part] = new Line(source.Setting("loud", new Range(0.7, 0.7)), new Score(source));
    }

    public IEnumerable<Strike> Play(IEnumerable<Part> parts)
    {
        if (Find(Chords) is not { } chordLine) yield break;
        var chords = chordLine.Score.Fill(Bars).Select(step => (step.Start, Chord: Chord.Read(step.Word, step.Line))).ToList();
        foreach (var part in parts)
        {
            if (Find(part.Name) is not { } line) continue;
            foreach (var step in line.Score.Fill(Bars))
            {
                if (step.Word == ".") continue;
                // What is counted from the chord moves with it, also while it is held.
                var start = step.Start;
                var struck = part.Read(step.Word, chords.Last(chord => chord.Start <= start + Nearly).Chord, step.Line);
                foreach (var change in chords.Where(chord => chord.Start > step.Start + Nearly && chord.Start < step.End - Nearly))
                {
                    var next = part.Read(step.Word, change.Chord, step.Line);
                    if (next.Pitches.SequenceEqual(struck.Pitches)) continue;
                    yield return NewStrike(change.Start);
                    (start, struck) = (change.Start, next);
                }
                yield return NewStrike(step.End);

                Strike NewStrike(double end) => new(part, struck.Pitches, start, end, struck.Loud * line.Loud.At(step.Start / Bars));
            }
        }
    }

    /// <summary>A line of this section, or else of the one that it is like.</summary>
    private Line? Find(string part) => _lines.TryGetValue(part, out var line) ? line : like?.Find(part);
}
