namespace Lumo.Game.Gameplay;

/// <summary>
/// Stands in its cell for good. Each hit makes it send something out, as long as the level needs that; all of a kind work
/// for the same goal.
/// </summary>
public abstract class DispenserItem : AnimatedItem
{
    /// <summary>What all of its kind together still have to send.</summary>
    protected abstract int Needed { get; }

    protected abstract void Send(Hit hit);

    public override bool CanFall() => false;
    public override bool CanBeInsideBubble() => false;
    public override bool CanExplodeDueToExplodeInNeigbour(MatchType sourceType) => true;
    public override int GetLayerCount() => Needed;

    public override bool TryExplode(Hit hit)
    {
        if (!base.TryExplode(hit)) return false;
        if (Needed > 0) Send(hit);
        else Play(ItemClips.Jolt);
        return false;
    }

    /// <summary>Those of its kind that stand open on the board, itself included.</summary>
    protected IEnumerable<DispenserItem> AllOfKind() => CurrentLevel!.CurrentGrid.WalkOnExistings()
        .Select(static cell => cell.CurrentItem).OfType<DispenserItem>().Where(item => item.GetItemType() == GetItemType());

    /// <summary>Rockets to any of them are enough for all.</summary>
    public override int GetFireworksPriority() => AllOfKind().Sum(static item => item.IncomingFireworksRocketCount) < Needed ? 0 : -1;

    /// <summary>What it sends comes out of its top, in front of the row above.</summary>
    public override Sorting UsualSorting => Sorting.AboveRows(CurrentCell!.Y);
}
