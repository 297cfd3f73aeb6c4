namespace Lumo.Game.Gameplay;

/// <summary>
/// An obstacle on two by two cells; its own is the lower left one. A blast that reaches it in several cells, or in several
/// waves, is one hit.
/// </summary>
public abstract class LargeItem(int layers) : LayeredItem(layers)
{
    private const float BlastSeconds = 1, StrokeSeconds = 0.2f;

    private readonly Dictionary<SpecialItem, float> _blasts = [];
    private float _lastStroke = float.MinValue;

    public static (int X, int Y)[] TwoByTwo { get; } = [(1, 0), (0, 1), (1, 1)];

    protected sealed override (int X, int Y)[] FurtherCells => TwoByTwo;

    public override bool CanFall() => false;
    public override bool CanBeInsideBubble() => false;

    public override bool TryExplode(Hit hit) => (!IsSameBlast(hit) || hit.IsForced) && base.TryExplode(hit);

    /// <summary>A special item counts once a second; boosters and rockets of fireworks come as strokes.</summary>
    private bool IsSameBlast(Hit hit)
    {
        if (hit.Blast is { } special)
        {
            var isSame = _blasts.TryGetValue(special, out var last) && Time.Seconds < last + BlastSeconds;
            _blasts[special] = Time.Seconds;
            return isSame;
        }
        if (hit.Reason == ExplodeReason.None) return false;
        var isSameStroke = Time.Seconds < _lastStroke + StrokeSeconds;
        _lastStroke = Time.Seconds;
        return isSameStroke;
    }
}
