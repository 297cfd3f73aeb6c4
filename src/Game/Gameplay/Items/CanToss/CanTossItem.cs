namespace Lumo.Game.Gameplay;

/// <summary>
/// A stall with nine cans. Whatever hits any of its cells knocks one down, as often as it hits, but only as long as the level
/// asks for cans.
/// </summary>
public sealed class CanTossItem(IReadOnlyList<SceneObject> cans) : StockItem(cans.Count), ICanExplodeAtLeast2
{
    /// <summary>A win waits so long for a can to fall.</summary>
    private const float FallSeconds = 0.5f;

    private int _fallen, _hitsOfBomb;

    public override int GetScore() => 250;

    // a rocket of fireworks takes two cans
    public override int GetHitsOfFireworks() => 2;
    public override int GetLayerCount() => (LayerCount + 1) / 2;

    public override bool TryExplode(Hit hit) =>
        CurrentLevel!.CanBeCollected(GetItemType()) && base.TryExplode(hit with { IsForced = true });

    protected override void TakeOne(Hit hit)
    {
        var can = cans[_fallen];
        can.Active = false;
        React(CanTossLook.Knocks[_fallen++ % CanTossLook.Knocks.Length], can.Position);
        Routine.InScene(HoldWin(CurrentLevel!));
    }

    private static IEnumerator<Wait> HoldWin(Level level)
    {
        using (level.HoldWin()) yield return Wait.Seconds(FallSeconds);
    }

    // ---- bombs take two cans, also when they reach only one cell

    public void MarkShouldExplodeAtLeast2() => _hitsOfBomb++;

    public void CheckIfExtraExplodeNeeded()
    {
        if (_hitsOfBomb == 1) CurrentLevel!.CurrentGrid.ExplodeCell(CurrentCell);
        _hitsOfBomb = 0;
    }
}
