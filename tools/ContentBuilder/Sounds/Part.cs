namespace Lumo.ContentBuilder.Sounds;

/// <summary>A player in a song, and where that player sits.</summary>
/// <param name="Lowest">Where the chord's notes are counted from.</param>
/// <param name="Room">How much the player is heard through the room; 1 is usual.</param>
/// <param name="Strum">Seconds from one note of a chord to the next.</param>
public sealed record Part(string Name, Instrument Instrument, int Lowest, double Gain, double Pan, double Room, double Strum)
{
    private const double Accent = 1.2, Soft = 0.7;

    public static Part Read(RecipeLine line, Func<RecipeLine, Instrument> instruments)
    {
        var name = line.Take("the part's name");
        if (name is "part" or "section" or "play" or Section.Chords) throw line.Error($"a part can't be called \"{name}\"");
        var instrument = instruments(line);
        var lowest = line.TakePitches();
        if (lowest.Count != 1) throw line.Error("the part's lowest note, such as C4, is missing");
        var part = new Part(name, instrument, lowest[0],
            line.Setting("gain", 1), line.Setting("pan", 0), line.Setting("room", 1), line.Setting("strum", 0));
        line.End();
        return part;
    }

    /// <summary>
    /// Reads what is struck together at one step: notes by name, "x" for the part's lowest note, "1" to "9" for the chord's notes
    /// upwards, "r", "f" and "o" for the bass note, its fifth and its octave; "+" joins them, "!" and "," at the end play louder and softer.
    /// </summary>
    public (IReadOnlyList<int> Pitches, double Loud) Read(string word, Chord chord, RecipeLine line)
    {
        var loud = word[^1] switch { '!' => Accent, ',' => Soft, _ => 1 };
        var names = loud == 1 ? word : word[..^1];
        var pitches = names.Split('+').Select(name => Find(name, chord, line)).ToList();
        // Where a chord's own notes would rub, a half tone apart, the lower one says enough, and the next one up keeps the chord full.
        if (char.IsAsciiDigit(names[0]) && pitches.RemoveAll(pitch => pitches.Contains(pitch - 1)) > 0)
            pitches.Add(chord.Tone(1, pitches.Max() + 2));
        return (pitches, loud);
    }

    private int Find(string name, Chord chord, RecipeLine line) => name switch
    {
        "x" => Lowest,
        "r" => chord.BassNote(Lowest),
        "f" => chord.OtherBassNote(Lowest),
        "o" => chord.BassNote(Lowest) + 12,
        [>= '1' and <= '9'] => chord.Tone(name[0] - '0', Lowest),
        _ => Pitch.TryRead(name, out var pitch) ? pitch : throw line.Error($"\"{name}\" is no note"),
    };
}
