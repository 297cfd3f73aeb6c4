namespace Lumo.ContentBuilder.Sounds;

/// <summary>How a held tone lives.</summary>
/// <param name="Sway">Decibels by which its loudness wanders and sways with the vibrato. The overtones go further.</param>
/// <param name="Swell">Decibels by which a long note has died away when it is let go. It is loudest after a third of its time.</param>
/// <param name="Bloom">Seconds in which the overtones come in after the tone itself.</param>
/// <param name="Drift">Hundredths of a half tone by which each voice strays.</param>
public readonly record struct Life(double Sway, double Swell, double Bloom, double Drift, Vibrato Vibrato);

/// <summary>
/// A held tone made of overtones, for what is blown, bowed or hummed, and for drops and drums that glide.
/// Several voices, a little out of tune with each other and spread from left to right, make it wide and warm.
/// </summary>
public sealed class Tone(Tuning tuning, Envelope envelope, double share, IReadOnlyList<double> overtones, int voices, Life life, Body body) : Layer
{
    private const int TableBits = 11, TableSize = 1 << TableBits, PartBits = 32 - TableBits;
    private const double Turn = 1L << 32, Brightest = 15000;

    /// <summary>How much the overtones of one note differ from those of the next, and how fast a player wavers.</summary>
    private const double Uneven = 0.15, Wavering = 4;

    /// <summary>Where in a held note it is loudest, as a share of its time.</summary>
    private const double Crest = 0.35;

    private static readonly float[] Sine = [.. Enumerable.Range(0, TableSize).Select(i => (float)Math.Sin(2 * Math.PI * i / TableSize))];

    public override void Play(Note note, double gain, Stereo mix, Chance chance)
    {
        // Where one note goes over into the next, the air flows on, and only the first is scooped up from below.
        var (shape, glide) = note.Slurred
            ? (envelope with { Attack = envelope.Attack * 0.6 }, tuning with { Bend = tuning.Bend * 0.3 })
            : (envelope, tuning);
        var start = Stereo.Samples(note.Start);
        var loudness = new float[Math.Clamp(shape.Length(note.Held), 0, mix.Length - start)];
        shape.Fill(loudness, note.Held);
        var hertz = tuning.Hertz(note.Pitch);
        var levels = Levels(hertz, note.Loud, chance);
        float[] dull = Wave([.. levels.Select((level, i) => level / (i + 1))]), bright = Wave(levels);
        const double tick = (double)Tuning.Step / Stereo.Rate;
        // Short notes have no time for it.
        double swell = life.Swell * Math.Min(1, note.Held), held = Math.Max(1, note.Held * Stereo.Rate);

        for (var voice = 0; voice < voices; voice++)
        {
            var side = voices == 1 ? 0 : 2.0 * voice / (voices - 1) - 1;
            var (left, right) = Pan(gain * share / Math.Sqrt(voices), note.Pan + side * 0.8);
            // One voice starts at 0 and so without a click; several would add up to a blow if they started together.
            // The place in the wave is a whole number whose overflow is the next turn.
            var at = voices == 1 ? 0 : (uint)(chance.Share() * (Turn - 1));
            double begin = chance.Share(), pace = 1 + 0.08 * chance.Stray();
            Wander breath = new(chance, Wavering), pitch = new(chance, Wavering / 2);
            uint step = 0;
            float shine = 0, level = 0, shineStep = 0, levelStep = 0;
            for (var i = 0; i < loudness.Length; i++)
            {
                if (i % Tuning.Step == 0)
                {
                    var sway = life.Vibrato.At(i, begin, pace);
                    var cents = life.Vibrato.Cents * sway + life.Drift * (side + pitch.Next(tick)) / (voices == 1 ? 1 : 2);
                    step = (uint)(hertz / Stereo.Rate * glide.Glide(i) * Math.Pow(2, cents / 1200) * Turn);
                    var live = 0.7 * breath.Next(tick) + 0.5 * sway;
                    var open = life.Bloom == 0 ? 1 : 1 - Math.Exp(-i / (life.Bloom * Stereo.Rate));
                    var nextShine = (float)(life.Sway == 0 ? open : open * (0.8 + 0.2 * live));
                    var away = (Math.Min(1, i / held) - Crest) / (1 - Crest);
                    var nextLevel = (float)Math.Pow(10, (life.Sway * live - swell * away * away) / 20);
                    if (i == 0) (shine, level) = (nextShine, nextLevel);
                    shineStep = (nextShine - shine) / Tuning.Step;
                    levelStep = (nextLevel - level) / Tuning.Step;
                }
                shine += shineStep;
                level += levelStep;
                var index = (int)(at >> PartBits);
                var part = (at & ((1u << PartBits) - 1)) * (1f / (1u << PartBits));
                var low = dull[index] + (dull[index + 1] - dull[index]) * part;
                var high = bright[index] + (bright[index + 1] - bright[index]) * part;
                var value = (low + (high - low) * shine) * level * loudness[i];
                mix.Left[start + i] += value * left;
                mix.Right[start + i] += value * right;
                at += step;
            }
        }
    }

    /// <summary>How loud each overtone is. Soft notes have weaker ones, and none may reach above what the rate can hold.</summary>
    private double[] Levels(double hertz, double loud, Chance chance) =>
    [
        .. Enumerable.Range(1, overtones.Count).TakeWhile(n => n == 1 || n * hertz < Brightest).Select(n =>
            overtones[n - 1] * Math.Pow(n, loud - 1) * body.Colour(n * hertz, hertz) * (n == 1 ? 1 : 1 + Uneven * chance.Next())),
    ];

    /// <summary>One turn of the tone.</summary>
    private static float[] Wave(double[] levels)
    {
        var wave = new float[TableSize + 1];
        for (var n = 1; n <= levels.Length; n++)
        {
            var level = (float)levels[n - 1];
            for (var i = 0; i <= TableSize; i++) wave[i] += level * Sine[n * i % TableSize];
        }
        return wave;
    }
}
