using System.Collections.Concurrent;

namespace Lumo.Engine;

/// <summary>
/// Mixes the voices of a world as players hear them. It may run on a thread of its own, so that the sound goes on
/// while the game is busy.
/// </summary>
public sealed class Mixer : IDisposable
{
    /// <summary>Frames a second, each with a sample for the left and one for the right.</summary>
    public const int Rate = 44100;

    /// <summary>In seconds. Longer sounds are decoded while they play.</summary>
    private const float LongestKept = 6;

    /// <summary>The sounds are made with room above them; here the whole comes up to the loudness of other games.</summary>
    private const float Gain = 2.25f;

    private readonly World _world;
    private readonly ConcurrentQueue<Voice> _new = new();
    private readonly List<Track> _tracks = [];
    private readonly Dictionary<Sound, float[]> _kept = [];
    private readonly Limiter _limiter = new();
    private float[] _scratch = [];

    /// <summary>To be made on the world's own thread.</summary>
    public Mixer(World world)
    {
        _world = world;
        foreach (var voice in world.Voices.Playing) _new.Enqueue(voice);
        world.Voices.Started += _new.Enqueue;
    }

    /// <summary>Fills a stretch with what is to be heard next, left and right in turn.</summary>
    public void Mix(Span<float> stereo)
    {
        if (_scratch.Length < stereo.Length) _scratch = new float[stereo.Length];
        stereo.Clear();
        while (_new.TryDequeue(out var voice)) _tracks.Add(Open(voice));
        for (var i = _tracks.Count - 1; i >= 0; i--)
        {
            if (_tracks[i].AddTo(stereo, _scratch.AsSpan(0, stereo.Length))) continue;
            _tracks[i].Dispose();
            _tracks.RemoveAt(i);
        }
        foreach (ref var sample in stereo) sample *= Gain;
        _limiter.Pass(stereo);
    }

    public void Dispose()
    {
        _world.Voices.Started -= _new.Enqueue;
        foreach (var track in _tracks) track.Dispose();
        _tracks.Clear();
    }

    private Track Open(Voice voice)
    {
        var sound = voice.Sound;
        if (voice.Loop || sound.Seconds > LongestKept) return new StreamedTrack(voice, new SoundFile(_world.Files, sound.File));
        if (!_kept.TryGetValue(sound, out var kept)) _kept[sound] = kept = SoundFile.ReadAll(_world.Files, sound.File);
        return new KeptTrack(voice, kept);
    }
}
