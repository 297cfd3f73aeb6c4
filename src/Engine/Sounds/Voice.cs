namespace Lumo.Engine;

/// <summary>One sound that is being played. Its time runs whether or not there is a loudspeaker.</summary>
public sealed class Voice
{
    internal Voice(Sound sound, float volume, bool loop, float delay, float pitch)
    {
        Sound = sound;
        Volume = volume;
        Loop = loop;
        Delay = delay;
        Pitch = pitch;
        Heard = -delay;
    }

    public Sound Sound { get; }

    /// <summary>0 to 1.</summary>
    public float Volume { get; set; }

    public bool Loop { get; }

    /// <summary>Seconds until it begins. Voices that start in one frame keep their distance to the sample.</summary>
    public float Delay { get; }

    /// <summary>Factor of its frequency, and so of its pace.</summary>
    public float Pitch { get; }

    public bool Paused { get; set; }
    public bool Stopped { get; private set; }

    /// <summary>Seconds that have been played, below 0 until it begins.</summary>
    public double Heard { get; internal set; }

    internal bool IsOver => Stopped || !Loop && Heard * Pitch >= Sound.Seconds;

    public void Stop() => Stopped = true;
}
