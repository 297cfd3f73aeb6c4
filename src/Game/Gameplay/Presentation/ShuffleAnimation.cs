namespace Lumo.Game.Gameplay;

/// <summary>The flight of an item to its new cell when the board is shuffled. Taps and falls wait for it.</summary>
public sealed class ShuffleAnimation : Component
{
    private const float Pause = 0.3f, Flight = 1, SortingTime = 0.5f, Overshoot = 1.56f;

    private Hold? _hold;

    public void ShuffleWith(Item item, Cell target)
    {
        _hold ??= item.CurrentLevel!.Falls.HoldBoard();
        new Sequence().Of(Object)
            .Interval(Pause)
            .Append(Object.LocalMoveTo(target.GetFrozenLocalPosition(), Flight).Ease(Ease.InOutBack, Overshoot))
            .CallAt(SortingTime, () =>
            {
                AudioManager.Play(AudioTag.BoosterDice);
                item.ChangeSorting(Sorting.OfRow(target.Y));
            })
            .OnDone(Destroy);
    }

    protected override void OnDisabled()
    {
        _hold?.Dispose();
        _hold = null;
    }
}
