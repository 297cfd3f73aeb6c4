namespace Lumo.Levels;

/// <summary>Finds what would let a level start but never end: goals that can't be met, and columns that run dry.</summary>
public sealed class LevelReview
{
    private readonly LevelMetaData _level;
    private readonly int _height;
    private readonly List<(int X, int Y, CellMetaData Cell, IReadOnlyList<TiledEditorId> Tiles)> _cells = [];
    private readonly HashSet<TiledEditorId> _refills;

    private LevelReview(LevelMetaData level)
    {
        _level = level;
        _height = LevelRules.HeightOf(level);
        for (var y = 0; y < level.Height; y++)
            for (var x = 0; x < level.Width; x++)
                if (y != _height)
                    _cells.Add((x, y, level.CellAt(x, y), TilesOf(level.CellAt(x, y))));
        _refills = [.. level.GroupList.Where(static group => group.UseForDrop == 1).SelectMany(static group => group.Items).Select(static item => (TiledEditorId)item.Id)];
    }

    /// <param name="level">A level that has passed the <see cref="LevelRules"/>.</param>
    public static IEnumerable<string> FindFaults(LevelMetaData level)
    {
        var review = new LevelReview(level);
        return review.CheckGoals().Concat(review.CheckColors()).Concat(review.CheckColumns()).Concat(review.CheckBubblesAndIvy());
    }

    /// <summary>How many of a kind of goal the board holds from the start.</summary>
    public static int CountOf(LevelMetaData level, string goal) => new LevelReview(level).SupplyOf(ItemKinds.OfGoal(goal).Type);

    /// <summary>The tile of a cell, or all that its group may put there.</summary>
    private IReadOnlyList<TiledEditorId> TilesOf(CellMetaData cell)
    {
        var tile = (TiledEditorId)cell.TiledObject!.Id;
        if (tile.AsGroupId() == GroupId.None) return [tile];
        var name = $"group{tile - TiledEditorId.Group1 + 1}";
        return [.. _level.GroupList.Where(group => group.Name == name).SelectMany(static group => group.Items).Select(static item => (TiledEditorId)item.Id).DefaultIfEmpty(TiledEditorId.Empty)];
    }

    private IEnumerable<string> CheckGoals()
    {
        foreach (var goal in _level.GoalList)
        {
            var type = ItemKinds.OfGoal(goal.Name).Type;
            if (type == ItemType.None) yield return $"nobody knows the goal \"{goal.Name}\"";
            if (goal.Count == 0) yield return $"the goal \"{goal.Name}\" asks for nothing";
            if (type == ItemType.None || IsEndless(type)) continue;
            var supply = SupplyOf(type);
            if (supply < goal.Count) yield return $"the goal \"{goal.Name}\" asks for {goal.Count}, but there are only {supply}";
            if (type == ItemType.Jelly && supply != goal.Count) yield return $"all {supply} jellies must be the goal, not {goal.Count}";
        }
        if (_level.GoalList.Count == 0) yield return "there is nothing to collect";
    }

    /// <summary>More of it comes for as long as it is asked for.</summary>
    private bool IsEndless(ItemType type) =>
        _refills.Any(tile => ItemKinds.Of(tile).Gives == type) || _cells.Exists(cell => cell.Tiles.Any(tile => ItemKinds.Of(tile) is { Pieces: 0 } kind && kind.Gives == type));

    private int SupplyOf(ItemType type) => type switch
    {
        ItemType.Bubble => _cells.Count(cell => cell.Y < _height && cell.Cell.BubbleCount > 0),
        ItemType.Ivy => _cells.Count(cell => cell.Y < _height && cell.Cell.CellItemId != 0),
        ItemType.Cage => _cells.Count(static cell => cell.Tiles.Contains(TiledEditorId.Frame) || new ItemProperties(cell.Cell.TiledObject!.Properties).HasFrame),
        _ => _cells.Sum(cell => cell.Tiles.Max(tile => ItemKinds.Of(tile) is var kind && kind.Gives == type ? kind.Pieces : 0)),
    };

    /// <summary>What only cubes of its own colour can hit needs such cubes.</summary>
    private IEnumerable<string> CheckColors()
    {
        var cubes = _refills.Concat(_cells.SelectMany(static cell => cell.Tiles)).Select(static tile => tile.AsItemType().AsMatchType()).ToHashSet();
        return _cells
            .Where(static cell => cell.Tiles.Count == 1)
            .Select(static cell => (cell.X, cell.Y, Color: NeededBy(cell.Tiles[0])))
            .Where(cell => cell.Color != MatchType.None && !cubes.Contains(cell.Color))
            .Select(static cell => $"no {cell.Color.ToString().ToLowerInvariant()} cubes come for what stands at {cell.X},{cell.Y}");
    }

    private static MatchType NeededBy(TiledEditorId tile) => ItemKinds.Of(tile) is { NeedsItsColor: true } kind ? kind.ColorOf(tile) : MatchType.None;

    private IEnumerable<string> CheckColumns()
    {
        for (var x = 0; x < _level.Width; x++)
        {
            var column = _cells.Where(cell => cell.X == x && cell.Y < _height && cell.Tiles[0] != TiledEditorId.None).OrderBy(static cell => cell.Y).ToList();
            if (column.Count > 0 && !_level.GroupList.Exists(group => AlwaysFills(group, x))) yield return $"nothing falls into column {x} for certain";
            var fixedBelow = "";
            foreach (var (_, y, _, tiles) in column)
                foreach (var kind in tiles.Select(ItemKinds.Of))
                    if (kind.StaysForever) fixedBelow = $"{kind.Type} at {x},{y}";
                    else if (kind.NeedsFloor && fixedBelow.Length > 0) yield return $"{kind.Type} at {x},{y} can never fall past {fixedBelow}";
        }
    }

    private static bool AlwaysFills(GroupMetaData group, int column) =>
        group is { UseForDrop: 1, DropInterval: 0, Ratio: > 0, GeneratePerTurn: 0, Conditions.Count: 0, Items.Count: > 0 }
        && (group.DropPosList.Count == 0 || group.DropPosList.Contains(column));

    private IEnumerable<string> CheckBubblesAndIvy()
    {
        foreach (var (x, y, cell, tiles) in _cells)
        {
            if (cell.BubbleCount > 0 && tiles[0] == TiledEditorId.None) yield return $"the bubble at {x},{y} lies in a hole";
            if (cell.CellItemId != 0 && new ItemProperties(cell.TiledObject!.Properties).WallGroup != null) yield return $"ivy at {x},{y} covers a wall";
        }
    }
}
