namespace Lumo.Game.Gameplay;

/// <summary>
/// The flight of an item into the one that it becomes a part of. Taps and falls wait for it until the item has left
/// the board; that is also when it gives the counters back, so nothing can keep them.
/// </summary>
public sealed class MoveToSpecialItemAnimation(Item master)
{
    public const float MoveDuration = 0.3f;
    private const float Overshoot = 3.03f;

    private Hold? _hold;

    public Tween MoveTo(Cell targetCell)
    {
        _hold ??= master.CurrentLevel!.Falls.HoldBoard();
        var from = master.CurrentCell;
        return master.Object.LocalMoveTo(targetCell.GetFrozenLocalPosition(), MoveDuration).Ease(Ease.InBack, Overshoot).OnDone(Arrive);

        void Arrive()
        {
            if (from is null || !master.CurrentLevel!.Collectors.TryCollect(master, from, hasMerged: true)) master.RemoveSelf();
        }
    }

    /// <summary>To be called when the item leaves the board.</summary>
    public void ResetMe()
    {
        _hold?.Dispose();
        _hold = null;
    }
}
