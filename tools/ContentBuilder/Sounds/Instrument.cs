namespace Lumo.ContentBuilder.Sounds;

/// <summary>Layers that sound together as one instrument.</summary>
/// <param name="Text">What it was read from.</param>
public sealed record Instrument(string Name, string Text, IReadOnlyList<Layer> Layers)
{
    private const double UsualLoud = 0.7, UsualLoudness = -18;

    // All instruments seem equally loud at the same "loud", so that a recipe can change one for another.
    private readonly Lazy<double> _balance = new(() =>
    {
        var trial = new Stereo(Stereo.Rate);
        var chance = new Chance(Name);
        foreach (var layer in Layers) layer.Play(new Note(0, Pitch.Middle, UsualLoud, Held: 0.5, Pan: 0), 1, trial, chance);
        return Math.Pow(10, (UsualLoudness - Ear.Loudest(trial)) / 20) / (UsualLoud * UsualLoud);
    });

    public void Play(Note note, Stereo mix, Chance chance)
    {
        // Only what is blown, bowed or sung can go over from one note into the next.
        if (!Layers.Any(layer => layer is Tone)) note = note with { Slurred = false };
        foreach (var layer in Layers) layer.Play(note, _balance.Value * note.Loud * note.Loud, mix, chance);
    }
}
