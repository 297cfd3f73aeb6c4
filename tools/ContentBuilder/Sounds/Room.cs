namespace Lumo.ContentBuilder.Sounds;

/// <summary>
/// The room around the instruments: echoes that run through sixteen delays at once, each fed from all the others,
/// and lose their high notes first, as between real walls.
/// </summary>
public sealed class Room
{
    private const int Lines = 16;
    private const double HallSeconds = 1.8, Brightest = 6500, Deepest = 200;

    /// <summary>Makes the answer about as loud as the sound.</summary>
    private const float Loudness = 0.45f;

    // Samples in a hall. No two have a common divisor, so that echoes never fall together and ring.
    private static readonly int[] Delays = [887, 971, 1061, 1163, 1277, 1399, 1523, 1657, 1787, 1933, 2089, 2239, 2411, 2591, 2767, 2971];

    // What goes in is smeared first, so that a knock does not come back as a row of knocks.
    private readonly Smear[] _toLeft = [new(113), new(241), new(337)], _toRight = [new(127), new(223), new(359)];

    private readonly float[][] _lines = new float[Lines][];
    private readonly int[] _places = new int[Lines];
    private readonly float[] _falls = new float[Lines], _dull = new float[Lines], _echoes = new float[Lines];
    private readonly float _high = Share(Brightest), _low = Share(Deepest);
    private float _deepLeft, _deepRight;

    /// <param name="seconds">Time until an echo has fallen to a thousandth. A room with short echoes is a small one.</param>
    public Room(double seconds)
    {
        var size = Math.Clamp(seconds / HallSeconds, 0.2, 1);
        for (var i = 0; i < Lines; i++)
        {
            _lines[i] = new float[(int)(Delays[i] * size)];
            _falls[i] = MathF.Pow(Envelope.Fall(seconds), _lines[i].Length);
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
        _deepLeft += _low * (left - _deepLeft);
        _deepRight += _low * (right - _deepRight);
        left -= _deepLeft;
        right -= _deepRight;
        foreach (var smear in _toLeft) left = smear.Next(left);
        foreach (var smear in _toRight) right = smear.Next(right);

        for (var i = 0; i < Lines; i++)
        {
            _dull[i] += _high * (_lines[i][_places[i]] - _dull[i]);
            _echoes[i] = _dull[i] * _falls[i];
        }
        float toLeft = 0, toRight = 0;
        for (var i = 0; i < Lines; i += 4)
        {
            toLeft += _echoes[i] - _echoes[i + 2];
            toRight += _echoes[i + 1] - _echoes[i + 3];
        }
        Mix(_echoes);
        for (var i = 0; i < Lines; i++)
        {
            _lines[i][_places[i]] = _echoes[i] + (i % 2 == 0 ? left : right);
            if (++_places[i] == _lines[i].Length) _places[i] = 0;
        }
        return (toLeft * Loudness, toRight * Loudness);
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

    /// <summary>Spreads a sound over a few milliseconds and leaves its colour as it is.</summary>
    private sealed class Smear(int length)
    {
        private const float Amount = 0.62f;

        private readonly float[] _line = new float[length];
        private int _place;

        public float Next(float value)
        {
            var before = _line[_place];
            var fed = value + Amount * before;
            _line[_place] = fed;
            if (++_place == length) _place = 0;
            return before - Amount * fed;
        }
    }
}
