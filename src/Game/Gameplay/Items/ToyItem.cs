namespace Lumo.Game.Gameplay;

/// <summary>Something to be rescued. It leaves the board where its column ends.</summary>
public abstract class ToyItem : SafeItem, IUpdated
{
    private bool _isRescued;

    public virtual int UpdateOrder => 0;

    public sealed override bool HasToComeDown() => true;
    public sealed override bool IsLeaving => _isRescued;

    /// <summary>It stands where it can leave.</summary>
    protected virtual bool IsAtExit => IsExit(CurrentCell);

    /// <summary>What it does between its rescue and its flight to the goal.</summary>
    protected virtual IEnumerator<Wait> Celebrate()
    {
        yield break;
    }

    protected static bool IsExit(Cell? cell) => cell is { Exists: true, IsFloor: true } && !cell.HasCellItem();

    public virtual void Update()
    {
        if (_isRescued || SlowCheckTime.ShouldPass || IsFalling || FilledNewly || !IsAtExit) return;
        _isRescued = true;
        Run(Leave());
    }

    private IEnumerator<Wait> Leave()
    {
        using (CurrentLevel!.Falls.HoldProgress()) yield return Wait.For(Celebrate());
        CurrentCell?.CurrentGrid.ExplodeCell(CurrentCell);
    }

    public override bool CanBeTapped() => false;
    public override bool CanBeCollectedWithAnimation() => true;
    public override bool CanCastShadow() => true;
    public override int GetScore() => 2500;

    /// <summary>A blaster flies past, and only takes the bubble around it.</summary>
    public override void ExplodeByBlasterItem() => CurrentCell?.RemoveBubble();
}
