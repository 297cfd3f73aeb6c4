namespace Lumo.Engine;

/// <summary>
/// A place where sounds come from: one clip that can be started, stopped and looped, and any number of
/// single sounds beside it. Everything it plays ends when it is switched off.
/// </summary>
public sealed class AudioSource : Component
{
    private readonly List<Voice> _singles = [];
    private Voice? _main;
    private float _volume = 1;

    /// <summary>What <see cref="Play"/> starts.</summary>
    public Sound? Clip { get; set; }

    public bool Loop { get; set; }

    /// <summary>Of the clip; single sounds have their own on top of it.</summary>
    public float Volume
    {
        get => _volume;
        set
        {
            _volume = value;
            if (_main != null) _main.Volume = value;
        }
    }

    /// <summary>True while the clip plays.</summary>
    public bool IsPlaying => _main is { IsOver: false };

    public void Play()
    {
        Stop();
        if (Clip != null && Working) _main = World.Current.Voices.Start(Clip, _volume, Loop);
    }

    public void Stop()
    {
        _main?.Stop();
        _main = null;
    }

    /// <param name="pitch">Factor of the sound's frequency.</param>
    public void PlayOnce(Sound sound, float volume = 1, float pitch = 1)
    {
        if (!Working) return;
        _singles.RemoveAll(static voice => voice.IsOver);
        _singles.Add(World.Current.Voices.Start(sound, volume * _volume, pitch: pitch));
    }

    /// <summary>Cuts all single sounds off; the clip goes on.</summary>
    public void StopSingles()
    {
        foreach (var voice in _singles) voice.Stop();
        _singles.Clear();
    }

    protected override void OnDisabled()
    {
        Stop();
        StopSingles();
    }
}
