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
    private bool _isSameHit;

    public static (int X, int Y)[] TwoByTwo { get; } = [(1, 0), (0, 1), (1, 1)];

    protected sealed override (int X, int Y)[] FurtherCells => TwoByTwo;

    public override bool CanFall() => false;
    public override bool CanBeInsideBubble() => false;

    /// <summary>A special item counts once a second; boosters and rockets of fireworks come as strokes.</summary>
    public override void InformToBeExplodedBySpecialItem(SpecialItem? specialItem, Direction comingFrom)
    {
        if (specialItem is null)
        {
            _isSameHit = Time.Seconds < _lastStroke + StrokeSeconds;
            _lastStroke = Time.Seconds;
        }
        else
        {
            _isSameHit = _blasts.TryGetValue(specialItem, out var last) && Time.Seconds < last + BlastSeconds;
            _blasts[specialItem] = Time.Seconds;
        }
    }

    public override void InformToBeExplodedByNeighbour(MatchType sourceType) => _isSameHit = false;

    public override bool TryExplode(bool forceSameFrame)
    {
        var isSameHit = _isSameHit;
        _isSameHit = false;
        return (!isSameHit || forceSameFrame) && base.TryExplode(forceSameFrame);
    }
}
