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
    private readonly bool _waits;
    private readonly ConcurrentQueue<Task<Track>> _new = new();
    private readonly List<Track> _tracks = [];
    private readonly ConcurrentDictionary<Sound, float[]> _kept = new();
    private readonly Limiter _limiter = new();
    private float[] _scratch = [];

    /// <summary>To be made on the world's own thread.</summary>
    /// <param name="waits">Whether every sound begins in its own frame, however long it takes to decode. Who plays to a loudspeaker can't wait.</param>
    public Mixer(World world, bool waits = true)
    {
        _world = world;
        _waits = waits;
        foreach (var voice in world.Voices.Playing) Prepare(voice);
        world.Voices.Started += Prepare;
    }

    /// <summary>Fills a stretch with what is to be heard next, left and right in turn.</summary>
    public void Mix(Span<float> stereo)
    {
        if (_scratch.Length < stereo.Length) _scratch = new float[stereo.Length];
        stereo.Clear();
        // all at once, so that voices that start together keep their distance; who comes meanwhile has the next turn
        var coming = _new.Count;
        if (_waits || _new.Take(coming).All(static track => track.IsCompleted))
            for (; coming > 0 && _new.TryDequeue(out var track); coming--) _tracks.Add(track.GetAwaiter().GetResult());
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
        _world.Voices.Started -= Prepare;
        foreach (var track in _tracks) track.Dispose();
        _tracks.Clear();
    }

    private void Prepare(Voice voice) => _new.Enqueue(Task.Run(() => Open(voice)));

    private Track Open(Voice voice)
    {
        var sound = voice.Sound;
        if (voice.Loop || sound.Seconds > LongestKept) return new StreamedTrack(voice, new SoundFile(_world.Files, sound.File));
        return new KeptTrack(voice, _kept.GetOrAdd(sound, _ => SoundFile.ReadAll(_world.Files, sound.File)));
    }
}
