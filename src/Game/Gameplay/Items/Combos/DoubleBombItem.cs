namespace Lumo.Game.Gameplay;

/// <summary>Two bombs or more: a long fuse, then a square of seven by seven cells.</summary>
public sealed class DoubleBombItem(Sprite glow) : ComboItem(1000)
{
    private const float FuseSeconds = 1.4f, TremorSeconds = 0.9f, ShakeSeconds = 0.4f, PulseSeconds = 0.11f;
    private static readonly Vector3 FuseEnd = new(0.55f, 0.55f, 0);

    protected override IEnumerator<Wait> ExplodeCells()
    {
        var cells = SquareBlast.CellsAround(CurrentCell!, reach: 3);
        AudioManager.Play(AudioTag.ComboBombBomb);
        var sparks = ParticlePool.PlayParticle(BlastEffects.FuseParticle, this);
        sparks?.Object.LocalPosition = FuseEnd;
        RelativeContainer.ScaleTo(1.1f, PulseSeconds).Ease(Ease.InOutSine).Loop(-1, Repeat.BackAndForth);
        Picture.ScaleTo(1.6f, FuseSeconds).Ease(Ease.InOutSine);
        yield return Wait.Seconds(FuseSeconds);
        glow.FadeTo(0.8f, 0.07f).Loop(-1, Repeat.BackAndForth);
        Picture.ScaleTo(2.3f, TremorSeconds).Ease(Ease.InQuad);
        RelativeContainer.Shake(TremorSeconds, 0.08f, 0.08f);
        yield return Wait.Seconds(TremorSeconds);
        sparks?.SoftStop();
        ParticlePool.PlayParticle(BlastEffects.DoubleBombExplodeParticle, Object.Position);
        Picture.Active = false;
        using var closed = Cell.Close(cells);
        CurrentLevel!.RaiseScore(GetScore() + SquareBlast.Explode(this, cells));
        var shake = CurrentLevel!.CurrentLevelBuilder.Shake(ShakeSeconds, 0.2f, 0.2f);
        yield return Wait.Until(() => shake.IsShakedCompleted);
    }
}
