namespace Lumo.Engine;

/// <summary>One voice in the mix. Its loudness never jumps, so nothing that is stopped or turned down clicks.</summary>
internal abstract class Track(Voice voice) : IDisposable
{
    /// <summary>From one sample to the next: from full loudness to silence in a twentieth of a second.</summary>
    private const float Steepest = 1 / (0.05f * Mixer.Rate);

    private float _volume = voice.Volume * voice.Sound.Volume;
    private int _wait = (int)(voice.Delay * Mixer.Rate);

    protected Voice Voice { get; } = voice;

    /// <summary>Adds the next stretch of the voice to the mix. False once it has come to its end.</summary>
    /// <param name="mix">Left and right in turn.</param>
    /// <param name="scratch">As long as the mix, for any use.</param>
    public bool AddTo(Span<float> mix, Span<float> scratch)
    {
        var goal = Voice.Stopped || Voice.Paused ? 0 : Voice.Volume * Voice.Sound.Volume;
        if (_volume == 0 && goal == 0 && (Voice.Stopped || Voice.Paused)) return !Voice.Stopped;
        var silent = Math.Min(_wait * 2, mix.Length);
        _wait -= silent / 2;
        if (_wait > 0) return !Voice.Stopped;

        var count = Read(scratch[silent..]);
        for (var i = 0; i < count; i += 2)
        {
            _volume += Math.Clamp(goal - _volume, -Steepest, Steepest);
            mix[silent + i] += scratch[silent + i] * _volume;
            mix[silent + i + 1] += scratch[silent + i + 1] * _volume;
        }
        return silent + count == mix.Length;
    }

    public virtual void Dispose() { }

    /// <summary>Gives the next samples. Fewer than there is room for are the last.</summary>
    protected abstract int Read(Span<float> samples);
}

/// <summary>A short sound. Any number of voices share its samples.</summary>
internal sealed class KeptTrack(Voice voice, float[] sound) : Track(voice)
{
    private double _at;

    protected override int Read(Span<float> samples)
    {
        for (var i = 0; i < samples.Length; i += 2)
        {
            var whole = (int)_at;
            if (whole * 2 >= sound.Length) return i;
            var part = (float)(_at - whole);
            samples[i] = Between(whole * 2, part);
            samples[i + 1] = Between(whole * 2 + 1, part);
            _at += Voice.Pitch;
        }
        return samples.Length;
    }

    /// <summary>A smooth curve through the samples around a place.</summary>
    private float Between(int at, float part)
    {
        var b = sound[at];
        if (part == 0) return b;
        float a = At(at - 2), c = At(at + 2), d = At(at + 4);
        return b + part * 0.5f * (c - a + part * (2 * a - 5 * b + 4 * c - d + part * (3 * (b - c) + d - a)));
    }

    private float At(int at) => at >= 0 && at < sound.Length ? sound[at] : 0;
}

/// <summary>A song or another long sound, decoded bit by bit. It keeps its own pitch.</summary>
internal sealed class StreamedTrack(Voice voice, SoundFile file) : Track(voice)
{
    public override void Dispose() => file.Dispose();

    protected override int Read(Span<float> samples) => file.Read(samples, Voice.Loop);
}
