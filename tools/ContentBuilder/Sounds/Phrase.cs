namespace Lumo.ContentBuilder.Sounds;

/// <summary>A line of an effect: one note, a run of notes, or notes strewn over a stretch of time.</summary>
public sealed record Phrase(Instrument Instrument, Range Start, IReadOnlyList<int> Pitches, int Times, Range Every, Range Loud, Range Held, Range Pan)
{
    public static Phrase Read(RecipeLine line, Func<RecipeLine, Instrument> instruments)
    {
        var start = line.Range(line.Take("a time"));
        var instrument = instruments(line);
        var pitches = line.TakePitches();
        if (pitches.Count == 0) pitches.Add(Pitch.Middle);
        var phrase = new Phrase(instrument, start, pitches,
            (int)line.Positive("times", pitches.Count),
            line.Setting("every", new Range(0, 0)),
            line.Setting("loud", new Range(0.7, 0.7)),
            line.Setting("for", new Range(0.1, 0.1)),
            line.Setting("pan", new Range(0, 0)));
        line.End();
        return phrase;
    }

    public IEnumerable<Note> Notes(Chance chance)
    {
        var strewn = Start.From != Start.To;
        var start = Start.From;
        for (var i = 0; i < Times; i++)
        {
            var share = Times == 1 ? 0 : (double)i / (Times - 1);
            var pitch = strewn ? (int)(chance.Share() * 0.999 * Pitches.Count) : i % Pitches.Count;
            yield return new Note(start, Pitches[pitch], Loud.At(share), Held.At(share), Pan.At(strewn ? chance.Share() : share));
            start = strewn ? Start.At((i + 1 + chance.Share()) / Times) : start + Every.At(share);
        }
    }
}
