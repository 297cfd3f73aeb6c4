namespace Lumo.ContentBuilder.Sounds;

/// <summary>A sound or a song that can be made from what a text file says.</summary>
public abstract class Recipe
{
    /// <summary>Raise this when the same recipes come to sound different, so that everything is made anew.</summary>
    private const int Version = 8;

    protected Recipe(Block block)
    {
        Text = block.Text;
        Name = block.Head.Take("a name");
    }

    public string Name { get; }
    public string Text { get; }

    public abstract IEnumerable<Instrument> Instruments { get; }

    public string Fingerprint => string.Join('\n', Instruments.Select(instrument => instrument.Text).Distinct().Prepend(Text).Prepend($"{Version}"));

    public abstract Stereo Render();
}
