namespace Lumo.Game.Gameplay;

/// <summary>
/// A small ufo that wants up: after each move it changes places with what is above it. So it has to come down faster than it
/// climbs to be rescued.
/// </summary>
public sealed class UfoItem : ToyItem, ITouchAware
{
    private const float SwapDelay = 0.15f, SwapSeconds = 0.25f;

    private bool _wantsUp;

    /// <summary>Decides when the falls of the frame are clear.</summary>
    public override int UpdateOrder => BoardOrder.Controllers;

    protected override Clip? Idle => UfoLook.Idle;

    public void TouchOccured() => _wantsUp = true;

    /// <summary>It goes down after all.</summary>
    public override void OnFallUpdated() => _wantsUp = false;

    public override void Update()
    {
        if (_wantsUp && !SlowCheckTime.ShouldPass && !IsAtExit && !CurrentLevel!.Falls.AreThereMechanicAnimations() && !IsColumnFalling()) Climb();
        base.Update();
    }

    private bool IsColumnFalling()
    {
        for (var cell = CurrentCell; cell is not null; cell = cell.CurrentGrid.GetCellWithDirection(cell, Direction.Down))
            if (cell is { HasItem: true, CurrentItem.IsFalling: true })
                return true;
        return false;
    }

    /// <summary>Changes places with what is above, waits for what still comes down, or gives up for this move.</summary>
    private void Climb()
    {
        var above = CurrentCell?.CurrentGrid.GetCellWithDirection(CurrentCell, Direction.Up);
        _wantsUp = above is { Exists: true, ReservedForGeneratorItem: false };
        if (!_wantsUp) return;
        var next = above;
        while (next is { HasItem: false }) next = next.CurrentGrid.GetCellWithDirection(next, Direction.Up);
        if (next is null) return;
        var item = next.CurrentItem!;
        _wantsUp = item.CanFall() && item is not (UfoItem or GiantDuckItem);
        if (!_wantsUp || item.IsFalling || item.FilledNewly || next != above) return;
        _wantsUp = false;
        SwapWith(item);
    }

    /// <summary>Both are in their new cells at once; only their pictures take a moment to follow.</summary>
    private void SwapWith(Item other)
    {
        var (from, to) = (CurrentCell!, other.CurrentCell!);
        CurrentCell = null;
        Move(other, from);
        Move(this, to);
        React(UfoLook.Swap);

        static void Move(Item item, Cell cell)
        {
            var way = item.Object.LocalPosition - cell.GetFrozenLocalPosition();
            ItemFactory.Place(item, cell);
            item.RelativeContainer.LocalPosition += way;
            item.RelativeContainer.LocalMoveTo(Vector3.Zero, SwapSeconds).After(SwapDelay);
        }
    }

    public override void PlayExplodeAudio() => Resources.Hits[0].PlaySound();
    public override void PlayOnExplodeStartedAnimation() => PlayEffect(Resources.Hits[0]);
}
