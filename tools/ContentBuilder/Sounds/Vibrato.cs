namespace Lumo.ContentBuilder.Sounds;

/// <summary>How a player lets a held tone sway up and down: so many hundredths of a half tone, so many times a second.</summary>
public readonly record struct Vibrato(double Cents, double Speed)
{
    /// <summary>The factor of the frequency at a sample. The swaying grows during its first two turns.</summary>
    /// <param name="begin">Where in its turn it begins, from 0 to 1.</param>
    public double At(int sample, double begin)
    {
        if (Cents == 0) return 1;
        var turns = Speed * sample / Stereo.Rate;
        return Math.Pow(2, Cents / 1200 * Math.Min(1, turns / 2) * Math.Sin(2 * Math.PI * (turns + begin)));
    }
}
