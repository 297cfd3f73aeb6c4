namespace Lumo.ContentBuilder.Sounds;

/// <summary>Layers that sound together as one instrument.</summary>
/// <param name="Text">What it was read from.</param>
public sealed record Instrument(string Name, string Text, IReadOnlyList<Layer> Layers)
{
    public void Play(Note note, Stereo mix, Chance chance)
    {
        foreach (var layer in Layers) layer.Play(note, mix, chance);
    }
}
