using System.Numerics;

namespace Lumo.ContentBuilder.Sounds;

/// <summary>One way in which a struck thing swings.</summary>
/// <param name="Ring">Seconds until it has died away, for a note in the middle of the keyboard; higher notes are shorter.</param>
public readonly record struct Mode(Tuning Tuning, double Gain, double Ring);

/// <summary>
/// What rings after a blow: wood, metal, glass, strings. Each mode is a sine that dies away.
/// A soft or slow mallet leaves the high modes out, as a real one does.
/// </summary>
public sealed class Bars(IEnumerable<Mode> modes, double mallet, double width, double release) : Layer
{
    private const double Highest = Stereo.Rate * 0.42;

    // The longest first: modes are worked out side by side, and those that end together stand together.
    private readonly Mode[] _modes = [.. modes.OrderByDescending(mode => mode.Ring)];

    public override void Play(Note note, double gain, Stereo mix, Chance chance)
    {
        var contact = mallet / 1000 * (1.5 - note.Loud);
        var shorter = Math.Pow(2, (Pitch.Middle - note.Pitch) / 20);
        var bank = new Bank();
        for (var i = 0; i < _modes.Length; i++)
        {
            var mode = _modes[i];
            var hertz = mode.Tuning.Hertz(note.Pitch);
            var damping = 1.5 * hertz * contact;
            var level = gain * mode.Gain * (1 + 0.12 * chance.Next()) / (1 + damping * damping);
            var pan = note.Pan + (i % 2 == 0 ? width : -width) * (i + 1) / _modes.Length;
            if (hertz < Highest) bank.Add(hertz, mode.Ring * (mode.Tuning.Fixed ? 1 : shorter), Pan(level, pan));
            if (bank.IsFull || i == _modes.Length - 1) bank.Play(note, release, mix);
        }
    }

    /// <summary>As many modes as the processor can work out at once.</summary>
    private sealed class Bank
    {
        private readonly float[] _cos = new float[Vector<float>.Count], _sin = new float[Vector<float>.Count];
        private readonly float[] _left = new float[Vector<float>.Count], _right = new float[Vector<float>.Count];
        private double _longest;
        private int _count;

        public bool IsFull => _count == Vector<float>.Count;

        public void Add(double hertz, double ring, (float Left, float Right) gain)
        {
            var angle = 2 * Math.PI * hertz / Stereo.Rate;
            var fall = Envelope.Fall(ring);
            _cos[_count] = (float)(fall * Math.Cos(angle));
            _sin[_count] = (float)(fall * Math.Sin(angle));
            (_left[_count], _right[_count]) = gain;
            _longest = Math.Max(_longest, ring);
            _count++;
        }

        /// <summary>Adds the modes to the mix and makes room for the next ones.</summary>
        public void Play(Note note, double release, Stereo mix)
        {
            var start = Stereo.Samples(note.Start);
            var held = release > 0 ? Stereo.Samples(note.Held) : int.MaxValue;
            var end = Math.Min(mix.Length - start, Stereo.Samples(release > 0 ? Math.Min(_longest, note.Held + release) : _longest));
            Vector<float> cos = new(_cos), sin = new(_sin), left = new(_left), right = new(_right);
            Vector<float> x = Vector<float>.One, y = default;
            float damp = Envelope.Fall(release), hand = 1;
            for (var i = 0; i < end; i++)
            {
                if (i >= held) hand *= damp;
                mix.Left[start + i] += Vector.Sum(y * left) * hand;
                mix.Right[start + i] += Vector.Sum(y * right) * hand;
                (x, y) = (x * cos - y * sin, x * sin + y * cos);
            }
            Array.Clear(_left);
            Array.Clear(_right);
            (_longest, _count) = (0, 0);
        }
    }
}
