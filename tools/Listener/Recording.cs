/*
 * Mixes one step's worth of sound at each end of a frame, measures it, appends it to a 16-bit
 * stereo WAV file and keeps track of time and of stretches without music. The header holds sizes
 * that are known only at the end, so the constructor reserves its room and Dispose fills it in.
 * Without Dispose the file has no valid header.
 */
using Lumo.ContentBuilder.Sounds;
using Lumo.Engine;

namespace Lumo.Listener;

/// <summary>Writes down what a world sounds like, frame by frame, and measures it.</summary>
internal sealed class Recording : IDisposable
{
    private const int Header = 44;

    private readonly World _world;
    private readonly Mixer _mixer;
    private readonly BinaryWriter _file;
    /// <summary>
    /// Left and right samples for one step, filled anew in each frame.
    /// </summary>
    private readonly float[] _samples = new float[2 * Mixer.Rate / World.StepsPerSecond];
    private int _quiet;

    public Recording(World world, string file)
    {
        _world = world;
        _mixer = new Mixer(world);
        _file = new BinaryWriter(File.Create(file));
        _file.Write(new byte[Header]);
        world.FrameEnded += Listen;
    }

    public Loudness Loudness { get; } = new();

    public double Seconds { get; private set; }

    /// <summary>Told when neither a song nor a phrase has been heard for a while, with the beginning and the end of that.</summary>
    public event Action<double, double>? WasQuiet;

    public void Dispose()
    {
        _world.FrameEnded -= Listen;
        _mixer.Dispose();
        var size = (int)_file.BaseStream.Length;
        _file.Seek(0, SeekOrigin.Begin);
        _file.Write("RIFF"u8);
        // RIFF counts neither its own name nor this number, which are 8 bytes together.
        _file.Write(size - 8);
        _file.Write("WAVEfmt "u8);
        _file.Write(16);
        _file.Write((short)1);
        _file.Write((short)2);
        _file.Write(Mixer.Rate);
        // Bytes per second: two channels of two bytes each.
        _file.Write(Mixer.Rate * 4);
        _file.Write((short)4);
        _file.Write((short)16);
        _file.Write("data"u8);
        _file.Write(size - Header);
        _file.Dispose();
    }

    private void Listen()
    {
        _mixer.Mix(_samples);
        Loudness.Add(_samples);
        // Only the file gets clamped samples; the loudness was given them as mixed, so louder
        // peaks still show there.
        foreach (var sample in _samples) _file.Write((short)Math.Round(Math.Clamp(sample, -1, 1) * short.MaxValue));
        Seconds += 1.0 / World.StepsPerSecond;
        if (!HasMusic())
        {
            _quiet++;
            return;
        }
        // Told once music is back, and only after more than a full second; a pause of exactly one
        // second is passed over.
        if (_quiet > World.StepsPerSecond) WasQuiet?.Invoke(Seconds - (double)_quiet / World.StepsPerSecond, Seconds);
        _quiet = 0;
    }

    private bool HasMusic()
    {
        foreach (var voice in _world.Voices.Playing)
            if (voice.Volume > 0.05f && (voice.Sound.Name.StartsWith("Musics/", StringComparison.Ordinal) || voice.Sound.Name.StartsWith("Stinger", StringComparison.Ordinal)))
                return true;
        return false;
    }
}
