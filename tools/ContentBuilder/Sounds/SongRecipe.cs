namespace Lumo.ContentBuilder.Sounds;

/// <summary>Written music: parts that play sections in turn. A song loops, a jingle plays once.</summary>
public sealed class SongRecipe : Recipe
{
    /// <summary>Seconds that the last notes may ring on.</summary>
    private const double Ring = 5;

    private const double Longest = 600;

    private readonly List<Part> _parts = [];
    private readonly List<Section.Strike> _strikes = [];
    private readonly List<Passage> _passages = [];
    private readonly double _bar, _swing;

    public SongRecipe(Block block, Func<RecipeLine, Instrument> instruments) : base(block)
    {
        Loops = block.Kind == "song";
        Metre = Metre.Read(block.Head);
        _bar = Metre.Beats * 60 / block.Head.Positive("tempo", 100);
        _swing = block.Head.Setting("swing", 0.5);
        Finish = Finish.Read(block.Head, Longest);
        block.Head.End();

        var sections = new Dictionary<string, Section>();
        Section? current = null;
        RecipeLine? play = null;
        foreach (var line in block.Lines)
        {
            var word = line.Take("a part");
            if (word == "part") _parts.Add(Part.Read(line, instruments));
            else if (word == "play") play = line;
            else if (word == "section") current = ReadSection(line, sections);
            else if (current == null) throw line.Error("notes belong to a section");
            else if (word != Section.Chords && _parts.All(part => part.Name != word)) throw line.Error($"there is no part \"{word}\"");
            else current.Add(word, line);
        }

        if (play == null) throw block.Head.Error($"{Name} has no line \"play\" with the order of its sections");
        foreach (var name in play.TakeAll())
        {
            var section = sections.GetValueOrDefault(name) ?? throw play.Error($"there is no section \"{name}\"");
            _passages.Add(new Passage(name, Bars, section.Bars, section.Harmony()));
            _strikes.AddRange(section.Play(_parts).Select(strike => strike with { Start = strike.Start + Bars, End = strike.End + Bars }));
            Bars += section.Bars;
        }
        if (_strikes.Count == 0) throw block.Head.Error($"{Name} has no notes");
    }

    /// <summary>A section where it is played, with its chords by their place in it.</summary>
    public sealed record Passage(string Name, int Start, int Bars, IReadOnlyList<(double Start, string Chord)> Harmony);

    /// <summary>A jingle plays once.</summary>
    public bool Loops { get; }

    public Metre Metre { get; }
    public int Bars { get; }

    /// <summary>Seconds until it begins again.</summary>
    public double Length => Bars * _bar;

    public IReadOnlyList<Part> Parts => _parts;
    public IReadOnlyList<Section.Strike> Strikes => _strikes;
    public IReadOnlyList<Passage> Passages => _passages;

    public override Finish Finish { get; }
    public override IEnumerable<Instrument> Instruments => _parts.Select(part => part.Instrument);

    public override Stereo Render()
    {
        var length = Stereo.Samples(Length);
        Stereo mix = new(Math.Min(length + Stereo.Samples(Ring), Stereo.Samples(Finish.Length))), toRoom = new(mix.Length);
        foreach (var part in _parts)
        {
            var played = Perform(part, mix.Length);
            mix.Add(played, part.Gain);
            toRoom.Add(played, part.Gain * part.Room);
        }
        return Loops
            ? Finish.Apply(mix.Wrap(length), toRoom.Wrap(length), loops: true)
            : Finish.Apply(mix, toRoom, loops: false);
    }

    /// <summary>One part alone, as if its gain were 1.</summary>
    public Stereo Perform(Part part, int length)
    {
        var chance = new Chance(Name + part.Name);
        var player = new Player(part, chance);
        var played = new Stereo(length);
        foreach (var strike in _strikes.Where(strike => strike.Part == part))
            foreach (var note in player.Play(strike, Seconds(strike.Start), Seconds(strike.End), Weight(strike.Start)))
                part.Instrument.Play(note, played, chance);
        return played;
    }

    private static Section ReadSection(RecipeLine line, Dictionary<string, Section> sections)
    {
        var name = line.Take("the section's name");
        Section? like = null;
        if (!line.IsEmpty)
        {
            if (line.Take("\"like\"") != "like") throw line.Error("after a section's name only \"like\" and another section can stand");
            var other = line.Take("the other section's name");
            like = sections.GetValueOrDefault(other) ?? throw line.Error($"there is no section \"{other}\" above");
        }
        line.End();
        return sections[name] = new Section(like);
    }

    /// <summary>Players lean on the first beat, a little on the others, and pass lightly over what lies between.</summary>
    private double Weight(double place)
    {
        var beat = place % 1 * Metre.Beats;
        var nearest = Math.Round(beat);
        if (Math.Abs(beat - nearest) > 0.01) return Player.Offbeat;
        return nearest % Metre.Beats == 0 ? 1 : 0.94;
    }

    /// <summary>Swing makes the first half of each beat longer than the second.</summary>
    private double Seconds(double place)
    {
        var beat = place * Metre.Beats;
        var whole = Math.Floor(beat + 1e-6);
        var part = beat - whole;
        var bent = part < 0.5 ? part * 2 * _swing : _swing + (part - 0.5) * 2 * (1 - _swing);
        return (whole + bent) / Metre.Beats * _bar;
    }
}
