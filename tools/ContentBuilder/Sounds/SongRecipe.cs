namespace Lumo.ContentBuilder.Sounds;

/// <summary>Written music: parts that play sections in turn. A song loops, a jingle plays once.</summary>
public sealed class SongRecipe : Recipe
{
    /// <summary>Seconds that the last notes may ring on.</summary>
    private const double Ring = 5;

    private const double Longest = 600;

    private readonly List<Part> _parts = [];
    private readonly List<Section.Strike> _strikes = [];
    private readonly Finish _finish;
    private readonly double _bar, _swing;
    private readonly int _beats, _bars;
    private readonly bool _loops;

    public SongRecipe(Block block, Func<RecipeLine, Instrument> instruments) : base(block)
    {
        _loops = block.Kind == "song";
        _beats = (int)block.Head.Positive("beats", 4);
        _bar = _beats * 60 / block.Head.Positive("tempo", 100);
        _swing = block.Head.Setting("swing", 0.5);
        _finish = Finish.Read(block.Head, Longest);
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
            _strikes.AddRange(section.Play(_parts).Select(strike => strike with { Start = strike.Start + _bars, End = strike.End + _bars }));
            _bars += section.Bars;
        }
        if (_strikes.Count == 0) throw block.Head.Error($"{Name} has no notes");
    }

    public override IEnumerable<Instrument> Instruments => _parts.Select(part => part.Instrument);

    public override Stereo Render()
    {
        var chance = new Chance(Name);
        var length = Stereo.Samples(_bars * _bar);
        Stereo mix = new(Math.Min(length + Stereo.Samples(Ring), Stereo.Samples(_finish.Length))), toRoom = new(mix.Length);
        foreach (var part in _parts)
        {
            var played = new Stereo(mix.Length);
            var player = new Player(part, chance);
            foreach (var strike in _strikes.Where(strike => strike.Part == part))
                foreach (var note in player.Play(strike, Seconds(strike.Start), Seconds(strike.End), Weight(strike.Start)))
                    part.Instrument.Play(note, played, chance);
            mix.Add(played, part.Gain);
            toRoom.Add(played, part.Gain * part.Room);
        }
        return _loops
            ? _finish.Apply(mix.Wrap(length), toRoom.Wrap(length), loops: true)
            : _finish.Apply(mix, toRoom, loops: false);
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
        var beat = place % 1 * _beats;
        var nearest = Math.Round(beat);
        if (Math.Abs(beat - nearest) > 0.01) return 0.86;
        return nearest % _beats == 0 ? 1 : 0.94;
    }

    /// <summary>Swing makes the first half of each beat longer than the second.</summary>
    private double Seconds(double place)
    {
        var beat = place * _beats;
        var whole = Math.Floor(beat + 1e-6);
        var part = beat - whole;
        var bent = part < 0.5 ? part * 2 * _swing : _swing + (part - 0.5) * 2 * (1 - _swing);
        return (whole + bent) / _beats * _bar;
    }
}
