namespace Lumo.Game.Gameplay;

/// <summary>A duck on two by two cells. It falls when both of its columns are free, and one of them leads it out.</summary>
public sealed class GiantDuckItem : DuckItem
{
    protected override (int X, int Y)[] FurtherCells => LargeItem.TwoByTwo;
    protected override float SecondsToCelebrate => 0.51f;
    protected override Clip Landing => GiantDuckLook.Lands;
    protected override Clip? Idle => GiantDuckLook.Idle;
    protected override bool IsAtExit => IsExit(CurrentCell) && !BesideIt!.HasCellItem() || IsExit(BesideIt) && !CurrentCell!.HasCellItem();

    /// <summary>Its lower right cell.</summary>
    private Cell? BesideIt => CurrentCell?.CurrentGrid.GetCellWithDirection(CurrentCell, Direction.Right);

    public override int GetScore() => 10000;
    public override bool CanBeInsideBubble() => false;

    public override bool CanFall()
    {
        if (BesideIt is not { } beside || beside is { Exists: true, IsFloor: true }) return false;
        // where there are holes, the next cell can lie further down on one side
        for (var y = CurrentCell!.FirstExistingBottomCell?.Y ?? beside.Y; y < beside.Y; y++)
            if (beside.CurrentGrid[beside.X, y] is { Exists: true } next && (next.HasItem || !next.CanItemsFallInside()))
                return false;
        return true;
    }

    public override void OnFallEnded()
    {
        base.OnFallEnded();
        ParticlePool.PlayParticle(GiantDuckLook.Dust, Middle);
    }
}
