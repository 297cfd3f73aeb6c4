using NVorbis;

namespace Lumo.Engine;

/// <summary>Decodes a packaged sound: samples for left and right in turn.</summary>
internal sealed class SoundFile : IDisposable
{
    private readonly string _name;
    private readonly byte[] _file;
    private VorbisReader _reader;

    public SoundFile(GameFiles files, string name)
    {
        _name = name;
        _file = files.Read(name);
        _reader = Open();
    }

    /// <summary>All of a short sound.</summary>
    public static float[] ReadAll(GameFiles files, string name)
    {
        using var file = new SoundFile(files, name);
        var samples = new float[file._reader.TotalSamples * 2];
        file.Read(samples, loops: false);
        return samples;
    }

    /// <summary>Goes on decoding, from the beginning again if it loops. Less than was asked for is the end.</summary>
    public int Read(Span<float> samples, bool loops)
    {
        var done = 0;
        while (done < samples.Length)
        {
            var read = _reader.ReadSamples(samples[done..]);
            done += read;
            if (read > 0) continue;
            if (!loops || _reader.TotalSamples == 0) break;
            // looking for the beginning in an open file loses its first frames
            _reader.Dispose();
            _reader = Open();
        }
        return done;
    }

    public void Dispose() => _reader.Dispose();

    private VorbisReader Open()
    {
        try
        {
            var reader = new VorbisReader(new MemoryStream(_file));
            if (reader is { Channels: 2, SampleRate: Mixer.Rate }) return reader;
            reader.Dispose();
        }
        catch (Exception e) when (e is InvalidDataException or ArgumentException)
        {
            throw new ContentException(_name, "is damaged", e);
        }
        throw new ContentException(_name, "is no sound that the game can play");
    }
}
