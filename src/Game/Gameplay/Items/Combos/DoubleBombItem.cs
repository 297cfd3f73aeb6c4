using Lumo.Game.Core.Audio;

namespace Lumo.Game.Gameplay;

/// <summary>Two bombs or more: a long fuse, then a square of seven by seven cells.</summary>
public sealed class DoubleBombItem() : ComboItem(1000)
{
    private const float FuseSeconds = 2.3f, ShakeSeconds = 0.4f;

    public override ItemType GetItemType() => ItemType.DoubleBomb;

    protected override IEnumerator<Wait> ExplodeCells()
    {
        using var blast = new SquareBlast(this, CurrentCell!, 3);
        AudioManager.Play(AudioTag.ComboBombBomb);
        yield return Wait.Seconds(FuseSeconds);
        ScoreManager.RaiseScore(GetScore() + blast.Explode());
        var shakes = CurrentLevel!.CurrentLevelBuilder.ShakePanels.Select(static panel => panel.Shake(ShakeSeconds, 0.2f, 0.2f)).ToList();
        yield return Wait.Until(() => shakes.TrueForAll(static shake => shake.IsShakedCompleted));
        RemoveSelf();
    }
}
