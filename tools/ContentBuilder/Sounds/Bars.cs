using System.Numerics;

namespace Lumo.ContentBuilder.Sounds;

/// <summary>One way in which a struck thing swings.</summary>
/// <param name="Ring">Seconds until it has died away, for a note in the middle of the keyboard; higher notes are shorter.</param>
public readonly record struct Mode(Tuning Tuning, double Gain, double Ring);

/// <summary>
/// What rings after a blow: wood, metal, glass, strings. Each mode is a sine that dies away.
/// A soft or slow mallet leaves the high modes out, as a real one does.
/// </summary>
public sealed class Bars(IReadOnlyList<Mode> modes, double mallet, double width, double release) : Layer
{
    public override void Play(Note note, double gain, Stereo mix, Chance chance)
    {
        var lanes = Vector<float>.Count;
        var banks = (modes.Count + lanes - 1) / lanes;
        var size = banks * lanes;
        float[] turnX = new float[size], turnY = new float[size], left = new float[size], right = new float[size];
        var contact = mallet / 1000 * (1.5 - note.Loud);
        var longest = 0.0;
        for (var i = 0; i < modes.Count; i++)
        {
            var hertz = modes[i].Tuning.Hertz(note.Pitch);
            if (hertz > Stereo.Rate * 0.42) continue;
            var ring = modes[i].Ring * (modes[i].Tuning.Fixed ? 1 : Math.Pow(2, (Pitch.Middle - note.Pitch) / 20));
            var damping = 1.5 * hertz * contact;
            var level = gain * modes[i].Gain * (1 + 0.12 * chance.Next()) / (1 + damping * damping);
            var fall = Envelope.Fall(ring);
            var angle = 2 * Math.PI * hertz / Stereo.Rate;
            turnX[i] = (float)(fall * Math.Cos(angle));
            turnY[i] = (float)(fall * Math.Sin(angle));
            (left[i], right[i]) = Pan(level, note.Pan + (i % 2 == 0 ? width : -width) * (i + 1) / modes.Count);
            longest = Math.Max(longest, ring);
        }

        var start = Stereo.Samples(note.Start);
        var end = Math.Min(mix.Length - start, Stereo.Samples(release > 0 ? Math.Min(longest, note.Held + release) : longest));
        var held = release > 0 ? Stereo.Samples(note.Held) : end;
        float damp = Envelope.Fall(release), hand = 1;
        Span<Vector<float>> x = stackalloc Vector<float>[banks], y = stackalloc Vector<float>[banks];
        x.Fill(Vector<float>.One);
        for (var i = 0; i < end; i++)
        {
            Vector<float> sumLeft = default, sumRight = default;
            for (var bank = 0; bank < banks; bank++)
            {
                var at = bank * lanes;
                Vector<float> cos = new(turnX, at), sin = new(turnY, at);
                var across = x[bank] * cos - y[bank] * sin;
                y[bank] = x[bank] * sin + y[bank] * cos;
                x[bank] = across;
                sumLeft += y[bank] * new Vector<float>(left, at);
                sumRight += y[bank] * new Vector<float>(right, at);
            }
            if (i >= held) hand *= damp;
            mix.Left[start + i] += Vector.Sum(sumLeft) * hand;
            mix.Right[start + i] += Vector.Sum(sumRight) * hand;
        }
    }
}
