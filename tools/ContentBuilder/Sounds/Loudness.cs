namespace Lumo.ContentBuilder.Sounds;

/// <summary>
/// Measures a long mix as broadcasters do (ITU-R BS.1770): its loudness without the quiet stretches, and how far the wave
/// swings, also between the samples.
/// </summary>
public sealed class Loudness
{
    /// <summary>Loudness is taken four times in each stretch of 0.4 seconds.</summary>
    private const int Step = Stereo.Rate / 10, Steps = 4;

    /// <summary>In LUFS: what is softer than this, and then what is this much softer than the rest, does not count.</summary>
    private const double Quiet = -70, Softer = -10;

    private const int Reach = 12, Between = 4;

    // a wave through the samples (a windowed sinc), at each quarter of the way between two
    private static readonly double[][] Curves = [.. Enumerable.Range(1, Between - 1).Select(part =>
        Enumerable.Range(0, 2 * Reach).Select(at => Curve(at - Reach + 1 - (double)part / Between)).ToArray())];

    private readonly Ear.Weighting[] _weightings = [new(), new()];
    private readonly double[][] _last = [new double[2 * Reach], new double[2 * Reach]];
    private readonly List<double> _steps = [];
    private double _energy, _peak;
    private long _frames;

    /// <summary>In decibels below full scale, so 0 at most in a sound file.</summary>
    public double Peak => 20 * Math.Log10(_peak + 1e-12);

    /// <summary>In LUFS.</summary>
    public double Whole
    {
        get
        {
            var stretches = Enumerable.Range(0, Math.Max(0, _steps.Count - Steps + 1)).Select(at => _steps.Skip(at).Take(Steps).Average()).ToList();
            var heard = stretches.Where(static energy => Ear.Decibels(energy) > Quiet).ToList();
            if (heard.Count == 0) return Quiet;
            var threshold = Ear.Decibels(heard.Average()) + Softer;
            return Ear.Decibels(heard.Where(energy => Ear.Decibels(energy) > threshold).Average());
        }
    }

    /// <param name="samples">Left and right in turn.</param>
    public void Add(ReadOnlySpan<float> samples)
    {
        for (var i = 0; i < samples.Length; i++)
        {
            var side = i % 2;
            var heard = _weightings[side].Next(samples[i]);
            _energy += heard * heard;
            Swing(_last[side], samples[i]);
            if (side == 0 || ++_frames % Step != 0) continue;
            _steps.Add(_energy / Step);
            _energy = 0;
        }
    }

    private void Swing(double[] last, double next)
    {
        Array.Copy(last, 1, last, 0, last.Length - 1);
        last[^1] = next;
        _peak = Math.Max(_peak, Math.Abs(next));
        // only where it is high can it get higher than before
        if (Math.Abs(last[Reach - 1]) + Math.Abs(last[Reach]) < _peak) return;
        foreach (var curve in Curves)
        {
            var value = 0.0;
            for (var i = 0; i < last.Length; i++) value += last[i] * curve[i];
            _peak = Math.Max(_peak, Math.Abs(value));
        }
    }

    private static double Curve(double at) => Math.Sin(Math.PI * at) / (Math.PI * at) * (0.5 + 0.5 * Math.Cos(Math.PI * at / Reach));
}
