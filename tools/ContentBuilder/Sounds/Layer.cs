namespace Lumo.ContentBuilder.Sounds;

/// <summary>A part of an instrument's sound. All layers of an instrument play each of its notes together.</summary>
public abstract class Layer
{
    /// <summary>Adds a note to the mix. The gain already holds how loud the note is; the layer only colours its tone by that.</summary>
    public abstract void Play(Note note, double gain, Stereo mix, Chance chance);

    /// <summary>Left and right gain that keep a sound equally loud on its way across.</summary>
    protected static (float Left, float Right) Pan(double gain, double pan)
    {
        var angle = (Math.Clamp(pan, -1, 1) + 1) * Math.PI / 4;
        return ((float)(gain * Math.Cos(angle)), (float)(gain * Math.Sin(angle)));
    }
}
