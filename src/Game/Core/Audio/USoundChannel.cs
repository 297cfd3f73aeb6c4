namespace Lumo.Game.Core.Audio;

/// <summary>A track for music: a phrase may lead into what loops on it. It fades and pauses as a whole.</summary>
public sealed class USoundChannel : Component, IUpdated
{
    private readonly AudioSource _audio = new() { Loop = true };
    private USoundChannelMode _modePrevPause;
    private float _fadeDuration;

    public USoundChannel() => _ = new SceneObject("Channel") { this, _audio };

    public USoundChannelMode Mode { get; private set; }

    /// <summary>What it repeats, now or after the phrase.</summary>
    public Sound? Loop { get; private set; }

    public bool IsPlaying => _audio.IsPlaying;

    /// <summary>How loud it is now, from 0 to 1.</summary>
    public float Volume => IsPlaying ? _audio.Volume : 0;

    /// <summary>Plays one or both, in place of what was there.</summary>
    /// <param name="delay">Seconds until it begins.</param>
    public void Play(Sound? intro, Sound? loop, float delay = 0)
    {
        Loop = loop;
        (_audio.Clip, _audio.Next, _audio.Loop) = intro == null ? (loop, null, true) : (intro, loop, loop != null);
        _audio.Volume = 1;
        _audio.Play(delay);
        Mode = USoundChannelMode.Playing;
    }

    public void FadeOut(float seconds)
    {
        if (Mode is not (USoundChannelMode.Playing or USoundChannelMode.FadingOut)) return;
        _fadeDuration = seconds;
        Mode = USoundChannelMode.FadingOut;
    }

    public void Pause()
    {
        if (Mode is USoundChannelMode.Idle or USoundChannelMode.Paused) return;
        _modePrevPause = Mode;
        _audio.Paused = true;
        Mode = USoundChannelMode.Paused;
    }

    public void Resume()
    {
        if (Mode != USoundChannelMode.Paused) return;
        _audio.Paused = false;
        Mode = _modePrevPause;
    }

    public void Stop()
    {
        _audio.Stop();
        Loop = null;
        Mode = USoundChannelMode.Idle;
    }

    public void Update()
    {
        if (Mode == USoundChannelMode.FadingOut) _audio.Volume = Math.Max(0, _audio.Volume - Time.RealDelta / _fadeDuration);
        if (Mode == USoundChannelMode.FadingOut && _audio.Volume == 0 || Mode == USoundChannelMode.Playing && !_audio.IsPlaying) Stop();
    }
}
