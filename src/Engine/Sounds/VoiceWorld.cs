using System.Runtime.InteropServices;

namespace Lumo.Engine;

/// <summary>All that should be heard at the moment. Whoever has a loudspeaker plays it.</summary>
public sealed class VoiceWorld
{
    private readonly World _world;
    private readonly List<Voice> _voices = [];

    internal VoiceWorld(World world) => _world = world;

    /// <summary>The voices that play now, oldest first.</summary>
    public ReadOnlySpan<Voice> Playing => CollectionsMarshal.AsSpan(_voices);

    internal Voice Start(Sound sound, float volume, bool loop)
    {
        var voice = new Voice(sound, volume, loop, _world.Device.Running);
        _voices.Add(voice);
        return voice;
    }

    internal void Step()
    {
        if (_voices.Count == 0) return;
        var now = _world.Device.Running;
        for (var i = _voices.Count - 1; i >= 0; i--)
            if (_voices[i].IsOver(now))
                _voices.RemoveAt(i);
    }
}
