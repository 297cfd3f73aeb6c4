namespace Lumo.Engine;

/// <summary>A free curve through key points with tangents, as artists draw them.</summary>
public sealed class Curve
{
    private readonly Key[] _keys;

    public Curve(params Key[] keys)
    {
        if (keys.Length == 0) throw new ArgumentException("A curve needs at least one key.");
        _keys = keys;
    }

    public static Curve Flat(float value) => new(new Key(0, value));

    public float At(float time)
    {
        if (time <= _keys[0].Time) return _keys[0].Value;
        for (var i = 1; i < _keys.Length; i++)
        {
            var (from, to) = (_keys[i - 1], _keys[i]);
            if (time > to.Time) continue;
            var length = to.Time - from.Time;
            var x = (time - from.Time) / length;
            var (x2, x3) = (x * x, x * x * x);
            return (2 * x3 - 3 * x2 + 1) * from.Value + (x3 - 2 * x2 + x) * length * from.Out
                 + (3 * x2 - 2 * x3) * to.Value + (x3 - x2) * length * to.In;
        }
        return _keys[^1].Value;
    }

    /// <param name="Time">Place along the curve.</param>
    /// <param name="Value">Height there.</param>
    /// <param name="In">Slope with which the curve arrives.</param>
    /// <param name="Out">Slope with which it leaves.</param>
    public readonly record struct Key(float Time, float Value, float In = 0, float Out = 0);
}
