namespace Lumo.ContentBuilder.Sounds;

/// <summary>The last touch that makes separate sounds belong together: one room, one loudness, soft ends.</summary>
/// <param name="Level">Decibels above or below the usual loudness.</param>
/// <param name="Length">Seconds after which the sound has to be over.</param>
/// <param name="Room">Share of the room's answer.</param>
/// <param name="Echo">Seconds that the room's answer takes to die away.</param>
/// <param name="Covers">Seconds after which the sound only dies away, so that the game lets small sounds be heard over it; 0 for none.</param>
public sealed record Finish(double Level, double Length, double Room, double Echo, double Covers)
{
    private const double EffectLoudness = -19.5, SongLoudness = -25;

    /// <summary>Below this share of its peak a sound is over.</summary>
    private const float Inaudible = 0.0015f;

    private const double LongestFade = 0.25;

    /// <summary>Peaks above this are bent, and none gets above the second number.</summary>
    private const float Knee = 0.5f, Ceiling = 0.8f;

    public static Finish Read(RecipeLine head, double length) => new(
        head.Setting("level", 0), head.Positive("length", length), head.Setting("room", 0.2), head.Positive("echo", 0.7), head.Setting("covers", 0));

    public Stereo Apply(Stereo mix, Stereo toRoom, bool loops)
    {
        mix.Add(new Room(Echo).Answer(toRoom, loops ? Stereo.Samples(Echo * 1.5) : 0), Room);
        if (loops) return Amplify(mix, SongLoudness + Level - Ear.Mean(mix));

        var sound = mix.Take(End(mix));
        var fade = Math.Min(Stereo.Samples(LongestFade), sound.Length / 3f);
        for (var i = 0; i < fade; i++)
        {
            var at = sound.Length - 1 - i;
            var gain = i / fade * (2 - i / fade);
            sound.Left[at] *= gain;
            sound.Right[at] *= gain;
        }
        return Amplify(sound, EffectLoudness + Level - Ear.Loudest(sound));
    }

    /// <summary>Samples up to the last one that can be heard.</summary>
    private static int End(Stereo sound)
    {
        var threshold = Inaudible * Math.Max(sound.Left.Max(Math.Abs), sound.Right.Max(Math.Abs));
        var end = sound.Length;
        while (end > 1 && Math.Abs(sound.Left[end - 1]) < threshold && Math.Abs(sound.Right[end - 1]) < threshold) end--;
        return end;
    }

    private static Stereo Amplify(Stereo sound, double decibels)
    {
        var gain = (float)Math.Pow(10, decibels / 20);
        foreach (var side in (float[][])[sound.Left, sound.Right])
            for (var i = 0; i < side.Length; i++) side[i] = Bend(side[i] * gain);
        return sound;
    }

    private static float Bend(float value)
    {
        var over = Math.Abs(value) - Knee;
        return over <= 0 ? value : Math.Sign(value) * (Knee + (Ceiling - Knee) * MathF.Tanh(over / (Ceiling - Knee)));
    }
}
