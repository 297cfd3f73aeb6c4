namespace Lumo.Game.Gameplay;

/// <summary>Ivy over a cell. It takes the hits for whatever lies or falls behind it, and keeps that from being tapped.</summary>
public sealed class IvyItem : ProtectingItem
{
    private const float SecondsPerRow = 0.05f;

    /// <summary>Above all rows. Neighbours grow over each other as it comes.</summary>
    private const int LeastOrder = 1350, MostOrder = 1430;

    private Cell _cell = null!;
    private Tween? _rustle;

    public required Sprite Vines { get; init; }
    public required Sprite Leaves { get; init; }
    public required Sprite Top { get; init; }

    protected override Item? Protected => _cell.CurrentItem;
    protected override Clip? Idle => IvyLook.Idle;

    public override Cell? GetMasterCell() => _cell;

    public override void SetMasterCell(Cell masterCell)
    {
        _cell = masterCell;
        IvyLook.Dress(this, masterCell);
        ChangeSorting(new Sorting(Layers.Mechanics, Chance.Looks.Range(LeastOrder, MostOrder + 1)));
    }

    public override bool TryExplode(Hit hit)
    {
        if (CanRaiseScore(hit)) CurrentLevel!.RaiseScore(GetScore());
        CurrentLevel!.DecreaseGoal(ItemType.Ivy);
        StartExplode();
        return true;
    }

    public override void OnBeforeRemove()
    {
        base.OnBeforeRemove();
        _cell.RemoveCellItem();
    }

    public override void PlayWrongMove() => Play(Chance.Looks.Pick(IvyLook.Shakes));

    /// <summary>The lower it hangs, the later it stirs.</summary>
    public override void UpdateOnFallBehind()
    {
        _rustle?.Kill();
        _rustle = new Sequence().Of(Object).CallAt((_cell.CurrentGrid.Height - 1 - _cell.Y) * SecondsPerRow, PlayWrongMove);
    }

    /// <summary>It is above all rows anyway.</summary>
    public override void BringToFront() { }

    public override void SendToBack() { }
}
