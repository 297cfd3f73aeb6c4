namespace Lumo.Game.Gameplay;

/// <summary>Finds touching items: the group around a tapped cell, and all groups of the board for the hints.</summary>
public sealed class MatchFinder(HalyardGrid grid)
{
    private readonly bool[,] _visited = new bool[grid.Width, grid.Height];
    private readonly Stack<MatchGroup> _spare = [];

    /// <summary>The cubes that a tap on a cube clears; none while it falls or is covered.</summary>
    public MatchGroup GetSingleMatch(Cell cell)
    {
        var color = cell.CurrentItem?.GetMatchType() ?? MatchType.None;
        return Search(cell, neighbour => neighbour.CurrentItem is { IsFalling: false } item && item.CanBeMatchable() && item.GetMatchType() == color);
    }

    /// <summary>The special items that a tap on one of them merges.</summary>
    public MatchGroup GetComboMatch(Cell cell) => Search(cell, static neighbour => neighbour.CurrentItem!.IsSpecialItem());

    /// <summary>Adds one group for each set of touching cubes of a colour and of special items; all other cells are alone.</summary>
    public void PopulateAllMatches(List<MatchGroup> container)
    {
        Array.Clear(_visited);
        foreach (var cell in grid.WalkOnExistings())
        {
            if (_visited[cell.X, cell.Y]) continue;
            var group = NewGroup(cell);
            Take(cell, group);
            if (CanJoin(cell)) Follow(cell, group);
            group.Summarize();
            container.Add(group);
        }
    }

    public void Return(List<MatchGroup> groups)
    {
        foreach (var group in groups) _spare.Push(group);
        groups.Clear();
    }

    private MatchGroup NewGroup(Cell cell)
    {
        if (!_spare.TryPop(out var group)) group = new MatchGroup();
        group.Init(cell);
        return group;
    }

    private MatchGroup Search(Cell start, Predicate<Cell> belongs)
    {
        var group = NewGroup(start);
        Array.Clear(_visited);
        Visit(start);
        group.Summarize();
        return group;

        void Visit(Cell cell)
        {
            if (_visited[cell.X, cell.Y]) return;
            _visited[cell.X, cell.Y] = true;
            if (!cell.HasItem || cell.HasCellItem() || !belongs(cell)) return;
            group.AllCells.Add(cell);
            foreach (var neighbour in cell.GetCachedNeigbours(includeCorners: false)) Visit(neighbour);
        }
    }

    private void Follow(Cell cell, MatchGroup group)
    {
        foreach (var neighbour in cell.GetCachedNeigbours(includeCorners: false))
        {
            if (_visited[neighbour.X, neighbour.Y] || !CanJoin(neighbour) || neighbour.CurrentItem!.GetMatchType() != group.MatchType) continue;
            Take(neighbour, group);
            Follow(neighbour, group);
        }
    }

    private void Take(Cell cell, MatchGroup group)
    {
        _visited[cell.X, cell.Y] = true;
        group.AllCells.Add(cell);
    }

    private static bool CanJoin(Cell cell) =>
        cell.HasItem && !cell.HasCellItem() && (cell.CurrentItem!.CanBeMatchable() || cell.CurrentItem is SpecialItem { CanNotJoinToCombo: false });
}
