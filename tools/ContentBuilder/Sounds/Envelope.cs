namespace Lumo.ContentBuilder.Sounds;

/// <summary>How the loudness of a note rises, falls and ends, in seconds. Falls are given down to a thousandth.</summary>
/// <param name="Ring">How long the note lasts by itself, or 0 if it goes on for as long as it is held.</param>
/// <param name="Release">How long it lasts after it was let go, or 0 if that changes nothing.</param>
public readonly record struct Envelope(double Attack, double Ring, double Release)
{
    public const double Silence = 0.001;

    /// <summary>The factor from one sample to the next that falls to a thousandth in this time; 0 seconds means no fall.</summary>
    public static float Fall(double seconds) => seconds <= 0 ? 1 : (float)Math.Exp(Math.Log(Silence) / (seconds * Stereo.Rate));

    /// <summary>Samples until a note held for this long can no longer be heard.</summary>
    public int Length(double held)
    {
        var alone = Ring <= 0 ? double.PositiveInfinity : Attack + Ring;
        var released = Release <= 0 ? double.PositiveInfinity : held + Release;
        return Stereo.Samples(Math.Min(alone, released)) + 1;
    }

    /// <summary>The loudness at each sample of a note.</summary>
    public void Fill(Span<float> loudness, double held)
    {
        var attack = Math.Max(1, Stereo.Samples(Attack));
        var release = Stereo.Samples(held);
        float ring = Fall(Ring), end = Fall(Release), level = 1;
        for (var i = 0; i < loudness.Length; i++)
        {
            var rise = i < attack ? (float)i / attack : 1;
            loudness[i] = level * rise * rise * (3 - 2 * rise);
            if (i >= attack) level *= ring;
            if (i >= release) level *= end;
        }
    }
}
