namespace Lumo.Game.Gameplay;

/// <summary>Gives the cubes of a board new places, so that at least two of a colour touch.</summary>
public static class ShuffleManager
{
    /// <summary>Hints come back a little before the cubes have arrived.</summary>
    private const float HintsOffSeconds = 0.8f;

    /// <summary>False, and nothing moves, when there is no colour twice or no two cubes touch.</summary>
    public static bool TryShuffle(HalyardGrid grid)
    {
        var cells = grid.WalkOnExistings().Where(HoldsCube).ToList();
        var items = cells.Select(static cell => (Item: cell.CurrentItem!, From: cell)).ToList();
        var colors = items.GroupBy(static entry => entry.Item.GetMatchType()).Where(static color => color.Count() >= 2).Select(static color => color.Key).ToList();
        if (colors.Count == 0) return false;
        var chosen = Chance.Play.Pick(colors);

        Chance.Play.Shuffle(cells);
        if (FindPair(cells) is not { } pair) return false;
        Place(pair.A);
        Place(pair.B);
        cells.Remove(pair.A);
        cells.Remove(pair.B);

        Chance.Play.Shuffle(items);
        for (var i = 0; i < cells.Count; i++)
        {
            if (cells.Count < 2 || !ReferenceEquals(items[i].From, cells[i])) continue;
            // nobody stays where it is
            var other = i == 0 ? 1 : i - 1;
            (cells[i], cells[other]) = (cells[other], cells[i]);
        }
        for (var i = 0; i < cells.Count; i++) items[i].Item.DoShuffleAnimation(cells[i], items[i].From);

        var hints = grid.CurrentLevel.Hints;
        new Sequence().CallAt(HintsOffSeconds, hints.EnableHints).Of(hints);
        return true;

        void Place(Cell cell)
        {
            var last = items.FindLastIndex(entry => entry.Item.GetMatchType() == chosen);
            items[last].Item.DoShuffleAnimation(cell, items[last].From);
            items.RemoveAt(last);
        }
    }

    private static (Cell A, Cell B)? FindPair(List<Cell> cells)
    {
        foreach (var cell in cells)
            if (Array.Find(cell.GetCachedNeigbours(includeCorners: false), HoldsCube) is { } neighbour)
                return (cell, neighbour);
        return null;
    }

    private static bool HoldsCube(Cell cell) => cell.HasItem && !cell.HasCellItem() && cell.CurrentItem!.CanShuffle();
}
