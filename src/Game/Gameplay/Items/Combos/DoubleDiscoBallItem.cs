using Lumo.Game.Core.Audio;

namespace Lumo.Game.Gameplay;

/// <summary>Two disco balls or more: it gets dark, then the whole board goes, ring by ring. Special items go without a blast.</summary>
public sealed class DoubleDiscoBallItem() : ComboItem(8000)
{
    private const float DarkSeconds = 1.3f, RingSeconds = 0.11f, LightSeconds = 1.3f;

    /// <summary>The greatest squared distance from the middle in each ring.</summary>
    private static readonly int[] Rings = [2, 5, 10, 18, 29, 41, 53, 68, 85, 128];

    public override ItemType GetItemType() => ItemType.DoubleDiscoBall;

    protected override IEnumerator<Wait> ExplodeCells()
    {
        var middle = CurrentCell!;
        var score = GetScore();
        AudioManager.Play(AudioTag.ComboDiscoDisco);
        var light = DoubleDiscoLight.Begin(Picture);
        ParticlePool.PlayParticle(DiscoEffects.DoubleDiscoChargeParticle, this);
        Picture.ScaleTo(2.6f, DarkSeconds).Ease(Ease.InOutSine);
        Picture.TurnTo(12, 0.2f).Ease(Ease.InOutSine).Loop(-1, Repeat.BackAndForth);
        yield return Wait.Seconds(DarkSeconds);
        light?.Burst(LightSeconds);
        ParticlePool.PlayParticle(DiscoEffects.DoubleDiscoExplodeParticle, Object.Position);
        foreach (var panel in CurrentLevel!.CurrentLevelBuilder.ShakePanels) panel.Shake(Rings.Length * RingSeconds, 0.15f, 0.15f);
        Picture.Active = false;
        yield return Wait.Every(RingSeconds, ExplodeRing, first: RingSeconds);
        ScoreManager.RaiseScore(score);
        RemoveSelf();

        bool ExplodeRing(int ring)
        {
            if (ring == Rings.Length) return false;
            foreach (var cell in middle.CurrentGrid.WalkOnExistings())
                if (RingOf(cell, middle) == ring)
                    score += Clear(cell);
            return true;
        }
    }

    private static int RingOf(Cell cell, Cell middle)
    {
        var (x, y) = (cell.X - middle.X, cell.Y - middle.Y);
        return ReferenceEquals(cell, middle) ? -1 : Array.FindIndex(Rings, greatest => x * x + y * y <= greatest);
    }

    private int Clear(Cell cell)
    {
        var special = cell.CurrentItem as SpecialItem;
        if (special is not null) special.SpecialItemCanOnlyExplodeSelf = true;
        var score = Blast(cell);
        if (special is not null) special.SpecialItemCanOnlyExplodeSelf = false;
        return score;
    }
}
