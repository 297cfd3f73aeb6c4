using System.Globalization;

namespace Lumo.Levels;

/// <summary>
/// What a level must hold to be played at all. Whether it is a good one, or can be won, is another question.
/// Places are told as "column,row", from the lower left.
/// </summary>
public sealed class LevelRules
{
    private const int MostCells = 9, MostGoals = 4, MostCollectors = 10, StarCount = 3;

    private readonly LevelMetaData _level;
    private readonly int _height;
    private readonly HashSet<int> _groups = [];
    private readonly HashSet<(int X, int Y)> _taken = [];

    private LevelRules(LevelMetaData level)
    {
        _level = level;
        _height = HeightOf(level);
    }

    /// <summary>Says what is wrong with a level, or nothing.</summary>
    public static IEnumerable<string> FindFaults(LevelMetaData level)
    {
        if (level.Width is < 1 or > MostCells) return [$"the board is {level.Width} cells wide, not 1 to {MostCells}"];
        if (level.Height < 1 || level.CellList.Count != (long)level.Width * level.Height)
            return [$"{level.Width} x {level.Height} cells are announced, but there are {level.CellList.Count}"];
        if (level.CellList.FindIndex(static cell => cell.TiledObject == null) is var place and >= 0)
            return [$"cell {place % level.Width},{level.Height - 1 - place / level.Width} has no tile"];
        var rules = new LevelRules(level);
        if (rules._height is < 1 or > MostCells) return [$"the board is {rules._height} cells high, not 1 to {MostCells}"];
        return rules.CheckGroups().Concat(rules.CheckTiles()).Concat(rules.CheckCollectors()).Concat(rules.CheckNumbers());
    }

    /// <summary>The rows of the board: those below the lowest separator row.</summary>
    public static int HeightOf(LevelMetaData level)
    {
        for (var y = 0; y < level.Height; y++)
            if (level.CellAt(0, y).TiledObject!.Id == (int)TiledEditorId.Seperator)
                return y;
        return level.Height;
    }

    private IEnumerable<string> CheckGroups()
    {
        foreach (var group in _level.GroupList)
        {
            if (group.Name is not { Length: > 5 } name || !int.TryParse(name[5..], NumberStyles.None, null, out var number) || number is < 1 or > 11)
            {
                yield return $"\"{group.Name}\" is no name of a group: \"group1\" to \"group11\" are";
                continue;
            }
            _groups.Add(number);
            foreach (var item in group.Items)
            {
                var kind = ItemKinds.Of((TiledEditorId)item.Id);
                if (kind.Type is ItemType.None or ItemType.Ivy) yield return $"{name} holds the tile {item.Id}, which gives no item";
                else if (kind.Size > 1) yield return $"{name} holds {kind.Type}, which needs more than one cell";
                if (item.Ratio < 0) yield return $"{name} has a weight below 0";
                if (FindMalformed(item) is { } malformed) yield return $"{name}: {malformed}";
            }
            if (FindMalformed(group) is { } wrong) yield return $"{name}: {wrong}";
        }
        var fills = _level.GroupList.FindAll(static group => group is { UseForDrop: 1, DropInterval: <= 0 });
        if (fills.Count > 1 && fills.TrueForAll(static group => group.Ratio <= 0)) yield return "all groups that fill the board weigh 0";
    }

    private IEnumerable<string> CheckTiles()
    {
        for (var y = 0; y < _level.Height; y++)
            for (var x = 0; x < _level.Width; x++)
            {
                var cell = _level.CellAt(x, y);
                var tile = (TiledEditorId)cell.TiledObject!.Id;
                if (y == _height) continue;
                if (cell.CellItemId is not 0 and not (int)TiledEditorId.IvyItem) yield return $"cell {x},{y} is covered by the unknown tile {cell.CellItemId}";
                if (tile is TiledEditorId.None or TiledEditorId.Empty) continue;
                var type = tile.AsItemType();
                if (tile.AsGroupId() != GroupId.None)
                {
                    if (!_groups.Contains(tile - TiledEditorId.Group1 + 1)) yield return $"cell {x},{y} draws from group {tile - TiledEditorId.Group1 + 1}, which is missing";
                }
                else if (type is ItemType.None or ItemType.Ivy) yield return $"cell {x},{y} has the unknown tile {cell.TiledObject.Id}";
                else if (y < _height && FindOverlap(x, y, cell.TiledObject) is { } overlap) yield return $"{type} at {x},{y} has no room: {overlap}";
            }
    }

    /// <summary>Looks at the other cells that a large item takes: they must be there, and marked as empty.</summary>
    private string? FindOverlap(int x, int y, TiledObjectMetaData tile)
    {
        foreach (var (otherX, otherY) in FurtherCells(x, y, tile))
        {
            if (otherX >= _level.Width || otherY >= _height) return "the board ends there";
            var isFree = _level.CellAt(otherX, otherY).TiledObject!.Id == (int)TiledEditorId.Empty && _taken.Add((otherX, otherY));
            if (!isFree) return $"cell {otherX},{otherY} is not empty";
        }
        return null;
    }

    private static (int X, int Y)[] FurtherCells(int x, int y, TiledObjectMetaData tile)
    {
        var kind = ItemKinds.Of((TiledEditorId)tile.Id);
        if (kind.IsLarge) return [(x + 1, y), (x, y + 1), (x + 1, y + 1)];
        if (kind.Size == 1 || FindMalformed(tile) != null) return [];
        return new ItemProperties(tile.Properties).Direction is Direction.Up or Direction.Down ? [(x, y + 1)] : [(x + 1, y)];
    }

    /// <summary>Blasters and walls: what they ask for, and whose turn it is.</summary>
    private IEnumerable<string> CheckCollectors()
    {
        var turns = new Dictionary<(bool IsWall, MatchType Color, int Order), string>();
        for (var y = 0; y < _height; y++)
            for (var x = 0; x < _level.Width; x++)
            {
                var tile = _level.CellAt(x, y).TiledObject!;
                if (FindMalformed(tile) is { } malformed)
                {
                    yield return $"cell {x},{y}: {malformed}";
                    continue;
                }
                var properties = new ItemProperties(tile.Properties);
                var isBlaster = ((TiledEditorId)tile.Id).AsItemType() == ItemType.Voverez;
                if (isBlaster && properties.Direction is not (Direction.Up or Direction.Down or Direction.Left or Direction.Right))
                    yield return $"the blaster at {x},{y} aims nowhere";
                if (isBlaster && properties.MatchType is not (>= MatchType.Yellow and < MatchType.Orange))
                    yield return $"the blaster at {x},{y} has no colour";
                if (properties.WallGroup != null && properties.MatchType is not (>= MatchType.Yellow and <= MatchType.Orange))
                    yield return $"the wall at {x},{y} has no colour";
                if (FurtherCells(x, y, tile).Any() && (properties.HasFrame || properties.WallGroup != null))
                    yield return $"no cage or wall holds what stands at {x},{y}";
                if (isBlaster) Take(isWall: false, $"{x},{y}");
                if (properties.WallGroup is { } wall) Take(isWall: true, wall);

                void Take(bool isWall, string name)
                {
                    var turn = (isWall, properties.MatchType, properties.Order);
                    if (!turns.TryAdd(turn, name) && turns[turn] != name) turns[turn] = "";
                }
            }
        if (turns.ContainsValue("")) yield return "two blasters or walls of a colour have the same order";
        if (turns.Count > MostCollectors) yield return $"there are more than {MostCollectors} blasters and walls";
    }

    private IEnumerable<string> CheckNumbers()
    {
        if (_level.MoveCount < 1) yield return "there are no moves";
        if (_level.Stars.Count != StarCount || _level.Stars[^1] < 1 || !_level.Stars.SequenceEqual(_level.Stars.Order()))
            yield return $"there must be {StarCount} scores for the stars, the lowest first";

        // the game passes over goals that it doesn't know yet
        var goals = _level.GoalList.Select(static goal => (goal.Name, goal.Count, ItemKinds.OfGoal(goal.Name).Type)).Where(static goal => goal.Type != ItemType.None).ToList();
        foreach (var goal in goals)
        {
            if (goal.Count < 0) yield return $"the goal \"{goal.Name}\" is below 0";
        }
        var kinds = goals.Select(static goal => goal.Type).ToHashSet();
        if (kinds.Count < goals.Count) yield return "a goal is there twice";
        // soap brings bubbles, which become a goal of their own
        if (kinds.Contains(ItemType.Soap)) kinds.Add(ItemType.Bubble);
        if (kinds.Count is < 1 or > MostGoals) yield return $"there are {kinds.Count} goals, not 1 to {MostGoals}";
    }

    private static string? FindMalformed(TiledObjectMetaData tile) => Try(() => _ = new ItemProperties(tile.Properties));

    private static string? FindMalformed(GroupMetaData group) => Try(() =>
    {
        foreach (var condition in group.Conditions) GroupCondition.Read(condition);
        _ = BarrelWeights.Read(group.BarrelWeights).Count();
    });

    private static string? Try(Action read)
    {
        try
        {
            read();
            return null;
        }
        catch (Exception e) when (e is FormatException or OverflowException)
        {
            return e.Message;
        }
    }
}
