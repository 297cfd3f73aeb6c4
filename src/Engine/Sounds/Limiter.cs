namespace Lumo.Engine;

/// <summary>
/// Keeps a mix below full scale. It hears a few milliseconds ahead and turns down before a peak comes, which nobody notices,
/// instead of cutting it off, which crackles.
/// </summary>
internal sealed class Limiter
{
    private const int Ahead = 256;

    /// <summary>Peaks above this are turned down, and none gets above the second number.</summary>
    private const float Knee = 0.5f, Ceiling = 0.84f;

    /// <summary>How much of the way back to full loudness it goes with each frame.</summary>
    private const float Release = 1 / (0.2f * Mixer.Rate);

    private readonly float[] _delayed = new float[2 * Ahead], _gains = new float[Ahead];
    private readonly (float Gain, long Frame)[] _lowest = new (float, long)[Ahead + 1];
    private readonly float[] _last = new float[6];
    private double _sum = Ahead;
    private float _held = 1;
    private long _frame;
    private int _first, _count;

    public Limiter() => Array.Fill(_gains, 1);

    public void Pass(Span<float> stereo)
    {
        for (var i = 0; i < stereo.Length; i += 2)
        {
            var gain = Lowest(GainFor(MathF.Max(Peak(stereo[i], 0), Peak(stereo[i + 1], 3))));
            _held = MathF.Min(gain, _held + (1 - _held) * Release);
            // the mean of what the coming frames need glides down to their lowest just in time
            var at = (int)(_frame++ % Ahead);
            _sum += _held - _gains[at];
            _gains[at] = _held;
            var now = (float)(_sum / Ahead);
            (stereo[i], _delayed[2 * at]) = (_delayed[2 * at] * now, stereo[i]);
            (stereo[i + 1], _delayed[2 * at + 1]) = (_delayed[2 * at + 1] * now, stereo[i + 1]);
        }
    }

    /// <summary>How far the wave goes at a sample and half-way to it, where a loudspeaker may swing higher than both.</summary>
    private float Peak(float next, int side)
    {
        var between = (9 * (_last[side] + _last[side + 1]) - _last[side + 2] - next) / 16;
        (_last[side + 2], _last[side + 1], _last[side]) = (_last[side + 1], _last[side], next);
        return MathF.Max(MathF.Abs(next), MathF.Abs(between));
    }

    private static float GainFor(float peak) =>
        peak <= Knee ? 1 : (Knee + (Ceiling - Knee) * MathF.Tanh((peak - Knee) / (Ceiling - Knee))) / peak;

    /// <summary>The lowest gain that any of the last frames needs.</summary>
    private float Lowest(float gain)
    {
        while (_count > 0 && _lowest[(_first + _count - 1) % _lowest.Length].Gain >= gain) _count--;
        if (_count > 0 && _lowest[_first].Frame < _frame - Ahead)
        {
            _first = (_first + 1) % _lowest.Length;
            _count--;
        }
        _lowest[(_first + _count++) % _lowest.Length] = (gain, _frame);
        return _lowest[_first].Gain;
    }
}
