using System.Numerics;

namespace Lumo.ContentBuilder.Sounds;

/// <summary>One way in which a struck thing swings.</summary>
/// <param name="Ring">Seconds until it has died away, for a note in the middle of the keyboard; higher notes are shorter.</param>
/// <param name="Rise">Seconds in which it comes up, where the blow wakes something else first: the air in a tube, the skin around a note.</param>
public readonly record struct Mode(Tuning Tuning, double Gain, double Ring, double Rise = 0);

/// <summary>
/// What rings after a blow: wood, metal, glass, strings. Each mode is a sine that dies away.
/// A soft or slow mallet leaves the high modes out, as a real one does, and it never hits quite the same spot twice.
/// </summary>
public sealed class Bars(IReadOnlyList<Mode> modes, double mallet, double width, double release, Body body) : Layer
{
    private const double Highest = Stereo.Rate * 0.42;

    /// <summary>How much one blow differs from the next: in its hardness, in how loud a mode is, and in how long the whole rings.</summary>
    private const double Hardness = 0.15, Spot = 0.15, Grip = 0.06;

    public override void Play(Note note, double gain, Stereo mix, Chance chance)
    {
        var contact = mallet / 1000 * (1.5 - note.Loud) * (1 + Hardness * chance.Stray());
        var shorter = Math.Pow(2, (Pitch.Middle - note.Pitch) / 20) * (1 + Grip * chance.Stray());
        for (var i = 0; i < modes.Count; i++)
        {
            var mode = modes[i];
            var hertz = mode.Tuning.Hertz(note.Pitch);
            var damping = 1.5 * hertz * contact;
            var level = gain * mode.Gain * (1 + Spot * chance.Next()) / (1 + damping * damping) * body.Colour(hertz, Pitch.Hertz(note.Pitch));
            if (hertz >= Highest) continue;
            var scale = mode.Tuning.Fixed ? 1 : shorter;
            var (left, right) = Pan(level, note.Pan + (i % 2 == 0 ? width : -width) * (i + 1) / modes.Count);
            Ring(note, hertz, mode.Ring * scale, left, right, mix);
            // What is still to come up is missing at first.
            if (mode.Rise > 0) Ring(note, hertz, mode.Rise * 2 * scale, -left, -right, mix);
        }
    }

    private void Ring(Note note, double hertz, double ring, float left, float right, Stereo mix)
    {
        var start = Stereo.Samples(note.Start);
        var end = Math.Min(mix.Length, start + Stereo.Samples(ring));
        var letGo = release > 0 ? Math.Min(end, start + Stereo.Samples(note.Held)) : end;
        var turn = 2 * Math.PI * hertz / Stereo.Rate;
        double fall = Math.Log(Envelope.Silence) / (ring * Stereo.Rate), hand = Math.Log(Envelope.Silence) / (release * Stereo.Rate);
        Swing(start, letGo, Complex.One, new Complex(fall, turn), left, right, mix);
        if (letGo == end) return;
        var rest = Complex.Exp(new Complex(fall, turn) * (letGo - start));
        end = Math.Min(end, letGo + Stereo.Samples(release));
        Swing(letGo, end, rest, new Complex(fall + hand, turn), left, right, mix);
    }

    /// <summary>Adds a sine that dies away, as many samples at once as the processor can work out.</summary>
    /// <param name="first">Where the swing stands at the first sample.</param>
    /// <param name="each">How it changes from one sample to the next: the logarithm of its fall, and its turn.</param>
    private static void Swing(int from, int to, Complex first, Complex each, float left, float right, Stereo mix)
    {
        var count = Vector<float>.Count;
        var steps = Enumerable.Range(0, count).Select(i => first * Complex.Exp(each * i)).ToArray();
        Vector<float> x = new([.. steps.Select(step => (float)step.Real)]), y = new([.. steps.Select(step => (float)step.Imaginary)]);
        var stride = Complex.Exp(each * count);
        float cos = (float)stride.Real, sin = (float)stride.Imaginary;
        var at = from;
        for (; at + count <= to; at += count)
        {
            (new Vector<float>(mix.Left, at) + y * left).CopyTo(mix.Left, at);
            (new Vector<float>(mix.Right, at) + y * right).CopyTo(mix.Right, at);
            (x, y) = (x * cos - y * sin, x * sin + y * cos);
        }
        for (var i = 0; at < to; i++, at++)
        {
            mix.Left[at] += y[i] * left;
            mix.Right[at] += y[i] * right;
        }
    }
}
