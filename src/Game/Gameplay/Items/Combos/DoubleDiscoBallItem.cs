namespace Lumo.Game.Gameplay;

/// <summary>Two disco balls or more: it gets dark, then the whole board goes, ring by ring. Special items go without a blast.</summary>
public sealed class DoubleDiscoBallItem() : ComboItem(8000)
{
    private const int Rings = 10;
    private const float DarkSeconds = 1.3f, RingSeconds = 0.11f, LightSeconds = 1.3f;

    protected override IEnumerator<Wait> ExplodeCells()
    {
        var circles = CurrentCell!.CurrentGrid.GetCircles(CurrentCell);
        var score = GetScore();
        AudioManager.Play(AudioTag.ComboDiscoDisco);
        var light = DoubleDiscoLight.Begin(Picture);
        ParticlePool.PlayParticle(DiscoEffects.DoubleDiscoChargeParticle, this);
        Picture.ScaleTo(2.6f, DarkSeconds).Ease(Ease.InOutSine);
        Picture.TurnTo(12, 0.2f).Ease(Ease.InOutSine).Loop(-1, Repeat.BackAndForth);
        yield return Wait.Seconds(DarkSeconds);
        light?.Burst(LightSeconds);
        ParticlePool.PlayParticle(DiscoEffects.DoubleDiscoExplodeParticle, Object.Position);
        CurrentLevel!.CurrentLevelBuilder.Shake(Rings * RingSeconds, 0.15f, 0.15f);
        Picture.Active = false;
        yield return Wait.Every(RingSeconds, ExplodeRing, first: RingSeconds);
        CurrentLevel!.RaiseScore(score);

        bool ExplodeRing(int ring)
        {
            foreach (var cell in circles.GetValueOrDefault(ring, [])) score += Clear(cell);
            return ring < Rings;
        }
    }

    private int Clear(Cell cell)
    {
        var special = cell.CurrentItem as SpecialItem;
        special?.SpecialItemCanOnlyExplodeSelf = true;
        var score = Blast(cell);
        special?.SpecialItemCanOnlyExplodeSelf = false;
        return score;
    }
}
