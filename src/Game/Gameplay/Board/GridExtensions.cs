namespace Lumo.Game.Gameplay;

/// <summary>Gathers the cells around a cell in rings, for what spreads over the board.</summary>
public static class GridExtensions
{
    /// <summary>The square of the distance up to which each ring reaches: as round as square cells allow.</summary>
    private static readonly int[] Reach = [2, 5, 10, 18, 29, 41, 53, 68, 85, int.MaxValue];

    /// <summary>The rings by number, the innermost being 0; one that lies wholly outside the board is not there. Holes are included.</summary>
    public static IReadOnlyDictionary<int, List<Cell>> GetCircles(this HalyardGrid grid, Cell centerPoint)
    {
        var circles = new Dictionary<int, List<Cell>>();
        foreach (var cell in grid.WalkOnAll())
        {
            var (x, y) = (cell.X - centerPoint.X, cell.Y - centerPoint.Y);
            if ((x, y) == (0, 0)) continue;
            var ring = Array.FindIndex(Reach, reach => x * x + y * y <= reach);
            if (!circles.TryGetValue(ring, out var cells)) circles[ring] = cells = [];
            cells.Add(cell);
        }
        return circles;
    }
}
