namespace Lumo.ContentBuilder.Sounds;

/// <summary>A short sound: a few phrases close together, timed in seconds.</summary>
public sealed class EffectRecipe : Recipe
{
    private const double Longest = 6;

    private readonly List<Phrase> _phrases = [];

    public EffectRecipe(Block block, Func<RecipeLine, Instrument> instruments) : base(block)
    {
        Finish = Finish.Read(block.Head, Longest);
        block.Head.End();
        foreach (var line in block.Lines) _phrases.Add(Phrase.Read(line, instruments));
        if (_phrases.Count == 0) throw block.Head.Error($"{Name} has no notes");
        if (Notes(new Chance(Name)).Any(played => played.Note.Start >= Finish.Length))
            throw block.Head.Error($"{Name} is over before its last note begins");
    }

    public override Finish Finish { get; }
    public override IEnumerable<Instrument> Instruments => _phrases.Select(phrase => phrase.Instrument);

    public override Stereo Render()
    {
        var chance = new Chance(Name);
        var mix = new Stereo(Stereo.Samples(Finish.Length));
        foreach (var (instrument, note) in Notes(chance)) instrument.Play(note, mix, chance);
        return Finish.Apply(mix, mix, loops: false);
    }

    private IEnumerable<(Instrument Instrument, Note Note)> Notes(Chance chance) =>
        _phrases.SelectMany(phrase => phrase.Notes(chance).Select(note => (phrase.Instrument, note)));
}
