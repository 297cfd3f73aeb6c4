namespace Lumo.ContentBuilder.Sounds;

/// <summary>
/// A steady tone made of overtones, for what is blown, bowed or hummed, and for drops and drums that glide.
/// Several voices, a little out of tune with each other and spread from left to right, make it wide and warm.
/// </summary>
public sealed class Tone(Tuning tuning, Envelope envelope, double share, IReadOnlyList<double> overtones, int voices, double detune, Vibrato vibrato) : Layer
{
    private const int TableBits = 11, TableSize = 1 << TableBits, PartBits = 32 - TableBits;
    private const double Turn = 1L << 32, Brightest = 15000;

    public override void Play(Note note, double gain, Stereo mix, Chance chance)
    {
        var start = Stereo.Samples(note.Start);
        var loudness = new float[Math.Clamp(envelope.Length(note.Held), 0, mix.Length - start)];
        envelope.Fill(loudness, note.Held);
        var hertz = tuning.Hertz(note.Pitch);
        var wave = Wave(hertz, note.Loud);

        for (var voice = 0; voice < voices; voice++)
        {
            var side = voices == 1 ? 0 : 2.0 * voice / (voices - 1) - 1;
            var (left, right) = Pan(gain * share / Math.Sqrt(voices), note.Pan + side * 0.8);
            var pace = hertz * Math.Pow(2, side * detune / 1200) / Stereo.Rate;
            // One voice starts at 0 and so without a click; several would add up to a blow if they started together.
            // The place in the wave is a whole number whose overflow is the next turn.
            var at = voices == 1 ? 0 : (uint)(chance.Share() * (Turn - 1));
            var sway = chance.Share();
            var step = 0u;
            for (var i = 0; i < loudness.Length; i++)
            {
                if (i % Tuning.Step == 0) step = (uint)(pace * tuning.Glide(i) * vibrato.At(i, sway) * Turn);
                var index = (int)(at >> PartBits);
                var part = (at & ((1u << PartBits) - 1)) * (1f / (1u << PartBits));
                var value = (wave[index] + (wave[index + 1] - wave[index]) * part) * loudness[i];
                mix.Left[start + i] += value * left;
                mix.Right[start + i] += value * right;
                at += step;
            }
        }
    }

    /// <summary>One turn of the tone. Soft notes have weaker overtones, and none may reach above what the rate can hold.</summary>
    private float[] Wave(double hertz, double loud)
    {
        var wave = new float[TableSize + 1];
        for (var n = 1; n <= overtones.Count && (n == 1 || n * hertz < Brightest); n++)
        {
            var level = overtones[n - 1] * Math.Pow(n, loud - 1);
            for (var i = 0; i <= TableSize; i++) wave[i] += (float)(level * Math.Sin(2 * Math.PI * n * i / TableSize));
        }
        return wave;
    }
}
