namespace Lumo.Game.Gameplay;

/// <summary>Finds touching items: the group around a tapped cell, and all groups of the board for the hints.</summary>
public sealed class MatchFinder(HalyardGrid grid)
{
    private readonly bool[,] _visited = new bool[grid.Width, grid.Height];
    private readonly Stack<MatchGroup> _spare = [];

    /// <summary>The cubes that a tap on a cube clears; none while it falls or is covered.</summary>
    public MatchGroup GetSingleMatch(Cell cell) =>
        Search(cell, static (group, item) => !item.IsFalling && item.CanBeMatchable() && item.GetMatchType() == group.MatchType);

    /// <summary>The special items that a tap on one of them merges.</summary>
    public MatchGroup GetComboMatch(Cell cell) => Search(cell, static (_, item) => item.IsSpecialItem());

    /// <summary>Adds one group for each set of touching cubes of a colour and of special items; all other cells are alone.</summary>
    public void PopulateAllMatches(List<MatchGroup> container)
    {
        Array.Clear(_visited);
        foreach (var cell in grid.WalkOnExistings())
        {
            if (_visited[cell.X, cell.Y]) continue;
            var group = NewGroup(cell);
            Follow(cell, group, static (group, item) => item.GetMatchType() == group.MatchType && (item.CanBeMatchable() || item is SpecialItem { CanNotJoinToCombo: false }));
            if (group.AllCells.Count == 0) group.AllCells.Add(cell);
            group.Summarize();
            container.Add(group);
        }
    }

    public void Return(List<MatchGroup> groups)
    {
        foreach (var group in groups) _spare.Push(group);
        groups.Clear();
    }

    private MatchGroup Search(Cell start, Func<MatchGroup, Item, bool> belongs)
    {
        Array.Clear(_visited);
        var group = NewGroup(start);
        Follow(start, group, belongs);
        group.Summarize();
        return group;
    }

    private MatchGroup NewGroup(Cell cell)
    {
        if (!_spare.TryPop(out var group)) group = new MatchGroup();
        group.Init(cell);
        return group;
    }

    /// <summary>Takes a cell and all that belongs to the group from there on.</summary>
    private void Follow(Cell cell, MatchGroup group, Func<MatchGroup, Item, bool> belongs)
    {
        if (_visited[cell.X, cell.Y] || !cell.HasItem || cell.HasCellItem() || !belongs(group, cell.CurrentItem!)) return;
        _visited[cell.X, cell.Y] = true;
        group.AllCells.Add(cell);
        foreach (var neighbour in cell.GetCachedNeigbours(includeCorners: false)) Follow(neighbour, group, belongs);
    }
}
