namespace Lumo.ContentBuilder.Sounds;

/// <summary>A sound or a song that can be made from what a text file says.</summary>
public abstract class Recipe
{
    /// <summary>Raise this when the same recipes come to sound different, so that everything is made anew.</summary>
    private const int Version = 11;

    protected Recipe(Block block)
    {
        Text = block.Text;
        Name = block.Head.Take("a name");
    }

    public string Name { get; }
    public string Text { get; }

    /// <summary>Path of the finished sound below the game's content.</summary>
    public string Output => $"sounds/{Name}.ogg";

    public Job Job => new(Output, Fingerprint, () => OggFile.Write(Render()));

    public abstract Finish Finish { get; }
    public abstract IEnumerable<Instrument> Instruments { get; }

    private string Fingerprint => string.Join('\n', Instruments.Select(instrument => instrument.Text).Distinct().Prepend(Text).Prepend($"{Version}"));

    public abstract Stereo Render();
}
