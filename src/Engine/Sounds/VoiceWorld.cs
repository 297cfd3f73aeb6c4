using System.Runtime.InteropServices;

namespace Lumo.Engine;

/// <summary>All that should be heard at the moment. A <see cref="Mixer"/> turns it into sound.</summary>
public sealed class VoiceWorld
{
    /// <summary>After a longer halt of the game, the voices are where they were.</summary>
    private const double MostSecondsAtOnce = 0.1;

    private readonly World _world;
    private readonly List<Voice> _voices = [];
    private double _now;

    internal VoiceWorld(World world)
    {
        _world = world;
        _now = world.Device.Running;
    }

    /// <summary>Told of every voice at its start.</summary>
    public event Action<Voice>? Started;

    /// <summary>The voices that play now, oldest first.</summary>
    public ReadOnlySpan<Voice> Playing => CollectionsMarshal.AsSpan(_voices);

    internal Voice Start(Sound sound, float volume, bool loop = false, float delay = 0, float pitch = 1)
    {
        var voice = new Voice(sound, volume, loop, delay, pitch);
        _voices.Add(voice);
        Started?.Invoke(voice);
        return voice;
    }

    internal void Step()
    {
        var passed = Math.Min(_world.Device.Running - _now, MostSecondsAtOnce);
        _now = _world.Device.Running;
        for (var i = _voices.Count - 1; i >= 0; i--)
        {
            if (!_voices[i].Paused) _voices[i].Heard += passed;
            if (_voices[i].IsOver) _voices.RemoveAt(i);
        }
    }
}
