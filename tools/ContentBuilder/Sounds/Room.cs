namespace Lumo.ContentBuilder.Sounds;

/// <summary>
/// The room around the instruments: echoes that run through sixteen delays at once, each fed from all the others,
/// and lose their high notes first, as between real walls.
/// </summary>
public sealed class Room
{
    private const int Lines = 16;
    private const double HallSeconds = 1.8, Brightest = 5200, Deepest = 200;

    // Samples in a hall. No two have a common divisor, so that echoes never fall together and ring.
    private static readonly int[] Delays = [887, 971, 1061, 1163, 1277, 1399, 1523, 1657, 1787, 1933, 2089, 2239, 2411, 2591, 2767, 2971];

    private readonly float[][] lines = new float[Lines][];
    private readonly int[] places = new int[Lines];
    private readonly float[] falls = new float[Lines], dull = new float[Lines], echoes = new float[Lines];
    private readonly float high = Share(Brightest), low = Share(Deepest);
    private float deepLeft, deepRight;

    /// <param name="seconds">Time until an echo has fallen to a thousandth. A room with short echoes is a small one.</param>
    public Room(double seconds)
    {
        var size = Math.Clamp(seconds / HallSeconds, 0.2, 1);
        for (var i = 0; i < Lines; i++)
        {
            lines[i] = new float[(int)(Delays[i] * size)];
            falls[i] = MathF.Pow(Envelope.Fall(seconds), lines[i].Length);
        }
    }

    /// <summary>The room's answer to a sound, without the sound itself.</summary>
    /// <param name="before">Samples from the sound's end that were heard just before its beginning, because it loops.</param>
    public Stereo Answer(Stereo sound, int before)
    {
        var answer = new Stereo(sound.Length);
        for (var i = sound.Length - Math.Min(before, sound.Length); i < sound.Length; i++) Next(sound.Left[i], sound.Right[i]);
        for (var i = 0; i < sound.Length; i++)
            (answer.Left[i], answer.Right[i]) = Next(sound.Left[i], sound.Right[i]);
        return answer;
    }

    private (float Left, float Right) Next(float left, float right)
    {
        // Deep notes would make the room boom.
        deepLeft += low * (left - deepLeft);
        deepRight += low * (right - deepRight);
        left -= deepLeft;
        right -= deepRight;

        for (var i = 0; i < Lines; i++)
        {
            dull[i] += high * (lines[i][places[i]] - dull[i]);
            echoes[i] = dull[i] * falls[i];
        }
        float toLeft = 0, toRight = 0;
        for (var i = 0; i < Lines; i += 4)
        {
            toLeft += echoes[i] - echoes[i + 2];
            toRight += echoes[i + 1] - echoes[i + 3];
        }
        Mix(echoes);
        for (var i = 0; i < Lines; i++)
        {
            lines[i][places[i]] = echoes[i] + (i % 2 == 0 ? left : right);
            if (++places[i] == lines[i].Length) places[i] = 0;
        }
        return (toLeft, toRight);
    }

    /// <summary>Spreads every echo over all lines without making the whole louder (a Hadamard matrix, step by step).</summary>
    private static void Mix(float[] values)
    {
        for (var half = 1; half < Lines; half *= 2)
        {
            for (var i = 0; i < Lines; i++)
            {
                if ((i & half) != 0) continue;
                float a = values[i], b = values[i + half];
                values[i] = a + b;
                values[i + half] = a - b;
            }
        }
        for (var i = 0; i < Lines; i++) values[i] *= 0.25f;
    }

    /// <summary>How much of a change a filter of one step lets through at once.</summary>
    private static float Share(double hertz) => (float)(1 - Math.Exp(-2 * Math.PI * hertz / Stereo.Rate));
}
