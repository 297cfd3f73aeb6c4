namespace Lumo.ContentBuilder.Sounds;

/// <summary>How a player lets a held tone sway up and down: so many hundredths of a half tone, so many times a second.</summary>
public readonly record struct Vibrato(double Cents, double Speed)
{
    /// <summary>Where it stands at a sample, from -1 to 1. The swaying grows during its first two turns.</summary>
    /// <param name="begin">Where in its turn it begins, from 0 to 1.</param>
    /// <param name="pace">How much faster than usual this one is.</param>
    public double At(int sample, double begin, double pace)
    {
        if (Cents == 0) return 0;
        var turns = Speed * pace * sample / Stereo.Rate;
        return Math.Min(1, turns / 2) * Math.Sin(2 * Math.PI * (turns + begin));
    }
}
