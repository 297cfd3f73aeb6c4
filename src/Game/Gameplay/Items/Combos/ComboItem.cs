namespace Lumo.Game.Gameplay;

/// <summary>
/// What touching special items become when one of them is tapped. They fly together first. The cells that they leave
/// stay closed to falls until the blast opens them, or until the combo is gone.
/// </summary>
public abstract class ComboItem(int ownScore) : SpecialItem
{
    /// <summary>Combos work above all that stands on the board.</summary>
    public const int Order = 1700;

    private Hold _closedCells;

    /// <summary>Points of the special items that went into it.</summary>
    protected int ComboMergeScores { get; private set; }

    public override int GetScore() => ComboMergeScores + ownScore;

    /// <summary>Takes a group of special items in, and returns the last of their flights.</summary>
    public virtual Tween? Merge(MatchGroup group)
    {
        Tween? lastFlight = null;
        _closedCells = Cell.Close([.. group.AllCells]);
        foreach (var cell in group.AllCells)
        {
            var part = (SpecialItem)cell.CurrentItem!;
            ComboMergeScores += part.GetScore();
            cell.RemoveBubble();
            part.DisplayComboHint(false);
            part.Uncount();
            cell.CurrentItem = null;
            lastFlight = part.MoveToComboItem(group.ClickedCell!);
        }
        Picture.Active = false;
        return lastFlight?.OnDone(Appear);
    }

    /// <summary>Its parts have arrived.</summary>
    private void Appear()
    {
        Picture.Active = true;
        PopUp();
        ParticlePool.PlayParticle(MergeEffects.ComboCreationParticle, this);
    }

    protected void OpenCells()
    {
        _closedCells.Dispose();
        _closedCells = default;
    }

    public override void ChangeSorting(Sorting sorting) => base.ChangeSorting(sorting with { Order = Order });

    public override void OnBeforeRemove()
    {
        OpenCells();
        base.OnBeforeRemove();
    }
}
