namespace Lumo.Engine;

/// <summary>One sound that is being played. Its time runs whether or not there is a loudspeaker.</summary>
public sealed class Voice
{
    internal Voice(Sound sound, float volume, bool loop, double started)
    {
        Sound = sound;
        Volume = volume;
        Loop = loop;
        Started = started;
    }

    public Sound Sound { get; }

    /// <summary>0 to 1.</summary>
    public float Volume { get; set; }

    public bool Loop { get; }

    /// <summary>Running time of the device at its start.</summary>
    public double Started { get; }

    public bool Stopped { get; private set; }

    public void Stop() => Stopped = true;

    internal bool IsOver(double now) => Stopped || !Loop && now >= Started + Sound.Seconds;
}
