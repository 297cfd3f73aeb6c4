namespace Lumo.Game.Gameplay;

/// <summary>A bomb clears its cell and the eight around it. One that another bomb sets off goes a little later, so that chains roll over the board.</summary>
public sealed class BombItem(Particles spark) : SpecialItem
{
    private const float ChainDelay = 0.1f, FuseSeconds = 0.1f, RestSeconds = 0.05f, ShakeSeconds = 0.12f;

    private float _explodeDelay;

    public override int GetScore() => 500;
    public override bool CanCastShadow() => true;

    public override void ChangeSorting(Sorting sorting)
    {
        base.ChangeSorting(sorting);
        spark.Sorting = CurrentSpriteRenderer.Sorting with { Order = CurrentSpriteRenderer.Order + 1 };
    }

    public override bool TryExplode(Hit hit)
    {
        _explodeDelay = hit.Blast is BombItem && !ReferenceEquals(hit.Blast, this) ? ChainDelay : 0;
        return base.TryExplode(hit);
    }

    protected override IEnumerator<Wait> ExplodeCells()
    {
        var cells = SquareBlast.CellsAround(CurrentCell!, reach: 1);
        if (_explodeDelay > 0) yield return Wait.Seconds(_explodeDelay);
        AudioManager.Play(AudioTag.ItemSpecialBomb);
        Picture.Active = false;
        ParticlePool.PlayParticle(BlastEffects.BombExplodeParticle, Object.Position);
        yield return Wait.Seconds(FuseSeconds);
        CurrentLevel!.CurrentLevelBuilder.Shake(ShakeSeconds, 0.06f, 0.06f);
        using var closed = Cell.Close(cells);
        CurrentLevel!.RaiseScore(GetScore() + SquareBlast.Explode(this, cells));
        yield return Wait.Seconds(RestSeconds);
    }
}
