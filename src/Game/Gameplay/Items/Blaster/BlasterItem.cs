namespace Lumo.Game.Gameplay;

/// <summary>
/// A rocket ship on two cells, fuelled by cubes. With a full tank it shoots off the way that it points, and takes all that
/// stands there along.
/// </summary>
public sealed class BlasterItem(SceneObject ship, SceneObject gauge, Action<MatchType> paint) : CollectorItem
{
    /// <summary>Beyond any screen.</summary>
    private const float Way = 18;

    private const float CountdownSeconds = 0.52f, FillDelay = 0.2f, FillSeconds = 0.6f;

    private static readonly (int X, int Y)[] Above = [(0, 1)], Beside = [(1, 0)];

    private Direction _way;
    private int _score;

    protected override (int X, int Y)[] FurtherCells => _way is Direction.Up or Direction.Down ? Above : Beside;
    protected override float SecondsToGetReady => FillDelay + FillSeconds;
    protected override Clip? Idle => BlasterLook.Idle;

    /// <summary>The foot of its tank. The hull around that bobs, and no flight may depend on how.</summary>
    public override Vector3 CollectTarget => new(ship.ToWorld(new(0, gauge.LocalPosition.Y)), 0);
    public override bool CanCastShadow() => true;

    public override void SetUp(ItemFactory factory)
    {
        _way = Properties.Direction;
        paint(Color);
        ship.LocalAngle = _way switch { Direction.Up => 0, Direction.Left => 90, Direction.Down => 180, _ => 270 };
        gauge.LocalScale = new Vector3(1, 0, 1);
        factory.Level.Collectors.Register(this);
    }

    protected override void ShowArrival(bool isFirst, bool isLast)
    {
        if (isFirst) BlasterLook.Fills.PlaySound();
        PlayEffect(BlasterLook.Fills, CollectTarget);
        Play(BlasterLook.Fills.Clip);
        if (isLast) gauge.ScaleYTo(1 - (float)Missing / Capacity, FillSeconds).Ease(Ease.OutBounce).After(FillDelay);
    }

    protected override IEnumerator<Wait> GoOff()
    {
        React(BlasterLook.Launches);
        CurrentLevel!.CurrentLevelBuilder.Shake(CountdownSeconds, 0.1f, 0.1f);
        yield return Wait.Seconds(CountdownSeconds);
        var (x, y) = _way.Step();
        // the cell at its tip
        var start = CurrentCell!.CurrentGrid.CellAt(CurrentCell.X + Math.Max(0, x), CurrentCell.Y + Math.Max(0, y))!;
        Uncount();
        CurrentCell = null;
        Object.LocalMoveBy(new Vector2(x, y) * Way, Way * RocketFlight.SecondsPerCell).Ease(Ease.Linear).OnDone(RemoveSelf);
        yield return RocketFlight.Sweep(start, [_way], Take);
        CurrentLevel!.RaiseScore(_score);
    }

    /// <summary>Takes all that is in a cell, whatever layers it has, and pays for it.</summary>
    private void Take(Cell cell)
    {
        if (!cell.Exists) return;
        if (cell.HasCellItem()) cell.ExplodeCellItemWithBlaster();
        if (cell is { HasItem: true, CurrentItem: { } item })
        {
            item.PreventRaiseScore();
            _score += item.GetScore();
            if (item.GetItemType() == ItemType.Cage) _score += item.GetSubItem()?.GetScore() ?? 0;
            item.ExplodeByBlasterItem();
        }
        cell.RemoveBubble();
    }
}
