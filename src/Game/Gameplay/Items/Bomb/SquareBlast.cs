namespace Lumo.Game.Gameplay;

/// <summary>
/// A blast that hits all cells of a square in one frame. From then on they are closed to falls, until it is disposed of.
/// </summary>
internal sealed class SquareBlast(SpecialItem bomb, Cell middle, int reach) : IDisposable
{
    private readonly List<Cell> _closedCells = [];

    /// <summary>Hits everything, and returns the points for it.</summary>
    public int Explode()
    {
        var score = 0;
        var robust = new List<ICanExplodeAtLeast2>();
        foreach (var cell in middle.CurrentGrid.WalkOnExistings())
        {
            if (Math.Abs(cell.X - middle.X) > reach || Math.Abs(cell.Y - middle.Y) > reach) continue;
            cell.RejectsFallInside();
            _closedCells.Add(cell);
            var isCovered = cell.HasCellItem();
            score += bomb.Blast(cell, countsThoseThatLeave: score > 0);
            if (isCovered || cell is not { HasItem: true, CurrentItem: ICanExplodeAtLeast2 item }) continue;
            item.MarkShouldExplodeAtLeast2();
            robust.Add(item);
        }
        foreach (var item in robust) item.CheckIfExtraExplodeNeeded();
        return score;
    }

    public void Dispose()
    {
        foreach (var cell in _closedCells) cell.AcceptsFallInside();
        _closedCells.Clear();
    }
}
