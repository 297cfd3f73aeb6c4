namespace Lumo.Engine;

/// <summary>
/// A place where sounds come from: one clip that can be started, stopped and looped, and any number of
/// single sounds beside it. Everything it plays ends when it is switched off.
/// </summary>
public sealed class AudioSource : Component
{
    /// <summary>In seconds. A clip that leads into another has died away by its end, so the other comes in a little earlier.</summary>
    private const float Overlap = 0.25f;

    private readonly List<Voice> _singles = [];
    private Voice? _main, _next;

    /// <summary>What <see cref="Play"/> starts.</summary>
    public Sound? Clip { get; set; }

    /// <summary>What follows the clip, if anything does, in time to the sample.</summary>
    public Sound? Next { get; set; }

    /// <summary>Repeats what comes last.</summary>
    public bool Loop { get; set; }

    /// <summary>Of the clip and what follows it; single sounds have their own on top of it.</summary>
    public float Volume
    {
        get;
        set
        {
            field = value;
            _main?.Volume = value;
            _next?.Volume = value;
        }
    } = 1;

    public bool Paused
    {
        get => _main is { Paused: true };
        set
        {
            _main?.Paused = value;
            _next?.Paused = value;
        }
    }

    /// <summary>True while the clip plays, or what follows it.</summary>
    public bool IsPlaying => _main is { IsOver: false } || _next is { IsOver: false };

    /// <param name="delay">Seconds until it begins.</param>
    public void Play(float delay = 0)
    {
        Stop();
        if (Clip == null || !Working) return;
        var voices = World.Current.Voices;
        _main = voices.Start(Clip, Volume, Loop && Next == null, delay);
        if (Next != null) _next = voices.Start(Next, Volume, Loop, delay + Math.Max(0, Clip.Seconds - Overlap));
    }

    public void Stop()
    {
        _main?.Stop();
        _next?.Stop();
        _main = _next = null;
    }

    /// <param name="pitch">Factor of the sound's frequency.</param>
    public void PlayOnce(Sound sound, float volume = 1, float pitch = 1)
    {
        if (!Working) return;
        _singles.RemoveAll(static voice => voice.IsOver);
        _singles.Add(World.Current.Voices.Start(sound, volume * Volume, pitch: pitch));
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
