namespace Lumo.Game.Gameplay;

/// <summary>Opens at a hit, and the next one takes it. After a move that doesn't hit it, it closes again.</summary>
public abstract class ShyItem() : LayeredItem(layers: 2), IExplodeAware
{
    private int _movesLeftAtHit;

    protected abstract Reaction Closing { get; }

    public override bool TryExplode(Hit hit)
    {
        _movesLeftAtHit = CurrentLevel!.MovesLeft;
        return base.TryExplode(hit);
    }

    public void ExplosionOccured(int movesLeft)
    {
        if (LayerCount == 2 || movesLeft == _movesLeftAtHit) return;
        LayerCount = 2;
        React(Closing);
    }
}
