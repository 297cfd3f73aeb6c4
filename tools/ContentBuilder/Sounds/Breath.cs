namespace Lumo.ContentBuilder.Sounds;

/// <summary>Air, felt, sand, brushes: noise from a band of frequencies that may glide. Each ear hears partly its own.</summary>
public sealed class Breath(Tuning tuning, Envelope envelope, double share, double octaves) : Layer
{
    private const float Shared = 0.6f;

    /// <summary>What is left of the puff at the beginning of a note when the one before goes over into it.</summary>
    private const double Slur = 0.3;

    public override void Play(Note note, double gain, Stereo mix, Chance chance)
    {
        var start = Stereo.Samples(note.Start);
        var loudness = new float[Math.Clamp(envelope.Length(note.Held), 0, mix.Length - start)];
        envelope.Fill(loudness, note.Held);
        var hertz = tuning.Hertz(note.Pitch);
        // A narrow band holds little of the noise; this brings it back to the same loudness.
        var level = gain * share * 6 / Math.Sqrt(octaves * Math.Max(hertz, 200) / 1000);
        if (note.Slurred && envelope.Ring > 0) level *= Slur;
        var (leftGain, rightGain) = Pan(level, note.Pan);
        var damping = 2 * Math.Sinh(Math.Log(2) / 2 * octaves);
        Band left = new(), right = new();
        for (var i = 0; i < loudness.Length; i++)
        {
            if (i % Tuning.Step == 0)
            {
                var now = Math.Min(hertz * tuning.Glide(i), Stereo.Rate * 0.45);
                left.Tune(now, damping);
                right.Tune(now, damping);
            }
            float both = chance.Next() * Shared, own = 1 - Shared;
            mix.Left[start + i] += left.Next(both + chance.Next() * own) * loudness[i] * leftGain;
            mix.Right[start + i] += right.Next(both + chance.Next() * own) * loudness[i] * rightGain;
        }
    }

    /// <summary>Two band filters in a row that stay calm while they are tuned.</summary>
    private sealed class Band
    {
        private float _tan, _damping, _scale;
        private float _firstA, _firstB, _secondA, _secondB;

        public void Tune(double hertz, double width)
        {
            _tan = (float)Math.Tan(Math.PI * hertz / Stereo.Rate);
            _damping = (float)width;
            _scale = 1 / (1 + _tan * (_tan + _damping));
        }

        public float Next(float value) => Pass(Pass(value, ref _firstA, ref _firstB), ref _secondA, ref _secondB);

        private float Pass(float value, ref float a, ref float b)
        {
            var band = _scale * (_tan * (value - b) + a);
            var low = b + _tan * band;
            a = 2 * band - a;
            b = 2 * low - b;
            return band * _damping;
        }
    }
}
