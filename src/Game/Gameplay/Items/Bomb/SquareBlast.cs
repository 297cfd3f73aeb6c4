namespace Lumo.Game.Gameplay;

/// <summary>What bombs hit: all cells of a square, in one frame.</summary>
internal static class SquareBlast
{
    public static Cell[] CellsAround(Cell middle, int reach) =>
        [.. middle.CurrentGrid.WalkOnExistings().Where(cell => Math.Abs(cell.X - middle.X) <= reach && Math.Abs(cell.Y - middle.Y) <= reach)];

    /// <summary>Hits everything, and returns the points for it.</summary>
    public static int Explode(SpecialItem bomb, Cell[] cells)
    {
        var score = 0;
        var robust = new List<ICanExplodeAtLeast2>();
        foreach (var cell in cells)
        {
            var isCovered = cell.HasCellItem();
            score += bomb.Blast(cell, countsThoseThatLeave: score > 0);
            if (isCovered || cell is not { HasItem: true, CurrentItem: ICanExplodeAtLeast2 item }) continue;
            item.MarkShouldExplodeAtLeast2();
            robust.Add(item);
        }
        foreach (var item in robust) item.CheckIfExtraExplodeNeeded();
        return score;
    }
}
