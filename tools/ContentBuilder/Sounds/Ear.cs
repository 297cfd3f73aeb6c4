namespace Lumo.ContentBuilder.Sounds;

/// <summary>
/// Measures how loud a sound seems, in decibels: weighted as in broadcasting (ITU-R BS.1770), where highs count more than lows.
/// </summary>
public static class Ear
{
    /// <summary>The ear adds up what it hears for about this long, so a tick seems softer than a note with the same peak.</summary>
    private const double Memory = 0.125;

    /// <summary>The loudest moment of an effect.</summary>
    public static double Loudest(Stereo sound)
    {
        var energy = Energy(sound);
        var window = Stereo.Samples(Memory);
        double sum = 0, most = 0;
        for (var i = 0; i < energy.Length; i++)
        {
            sum += energy[i] - (i < window ? 0 : energy[i - window]);
            most = Math.Max(most, sum);
        }
        return Decibels(most / window);
    }

    /// <summary>The mean loudness of a song.</summary>
    public static double Mean(Stereo sound) => Decibels(Energy(sound).Average());

    public static double Decibels(double energy) => -0.691 + 10 * Math.Log10(energy + 1e-12);

    private static double[] Energy(Stereo sound)
    {
        var energy = new double[sound.Length];
        foreach (var side in (float[][])[sound.Left, sound.Right])
        {
            var weighting = new Weighting();
            for (var i = 0; i < energy.Length; i++)
            {
                var heard = weighting.Next(side[i]);
                energy[i] += heard * heard;
            }
        }
        return energy;
    }

    /// <summary>Lets each frequency through as loud as it seems.</summary>
    public sealed class Weighting
    {
        private readonly Filter _shelf = new(1.53084123005, -2.65097999515, 1.16907907992, -1.66365511326, 0.71259542807);
        private readonly Filter _highPass = new(1, -2, 1, -1.98916967363, 0.98919903579);

        public double Next(double value) => _highPass.Next(_shelf.Next(value));
    }

    /// <summary>The usual filter of second order.</summary>
    private sealed class Filter(double b0, double b1, double b2, double a1, double a2)
    {
        private double _first, _second;

        public double Next(double value)
        {
            var result = b0 * value + _first;
            _first = b1 * value - a1 * result + _second;
            _second = b2 * value - a2 * result;
            return result;
        }
    }
}
