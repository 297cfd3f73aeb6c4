using System.Collections.Immutable;

namespace Lumo.Game.Gameplay;

/// <summary>The board: its cells, what touches what, and what a tap or any other hit does to them.</summary>
public sealed partial class HalyardGrid
{
    private static readonly Direction[] Around =
    [
        Direction.Left, Direction.LeftUp, Direction.Up, Direction.RightUp,
        Direction.Right, Direction.RightDown, Direction.Down, Direction.LeftDown,
    ];

    private readonly Cell[,] _cells;
    private readonly ImmutableArray<Cell> _existing;
    private readonly MatchFinder _matchFinder;

    public HalyardGrid(Cell[,] cells)
    {
        _cells = cells;
        Width = cells.GetLength(0);
        Height = cells.GetLength(1);
        foreach (var cell in cells) cell.CurrentGrid = this;
        _existing = [.. cells.Cast<Cell>().Where(static cell => cell.Exists)];
        _matchFinder = new MatchFinder(this);
    }

    public int Width { get; }
    public int Height { get; }
    public int LongestSideLength => Math.Max(Width, Height);

    public Level CurrentLevel { get; set; } = null!;

    /// <summary>Bubbles that have come onto the board so far, those on their way included.</summary>
    public int BubbleCount { get; set; }

    /// <summary>Grows with every change that could make or break a group of touching items.</summary>
    public int Changes { get; private set; }

    public void Touch() => Changes++;

    /// <summary>The cell in a column, counted from the left, and a row, counted from the bottom; holes too.</summary>
    public Cell this[int x, int y] => _cells[x, y];

    /// <summary>All cells but the holes: column by column from the left, each from the bottom up. This is the order of everything on the board.</summary>
    public ImmutableArray<Cell> WalkOnExistings() => _existing;

    /// <summary>All places in the same order, holes included.</summary>
    public IEnumerable<Cell> WalkOnAll() => _cells.Cast<Cell>();

    /// <summary>
    /// Where items stand for a place in the world, as long as the board is at rest. While it trembles only this finds
    /// places that stay right.
    /// </summary>
    public Vector3 ToItemPlace(Vector3 world) => world - _cells[0, 0].GetFrozenPosition() + _cells[0, 0].GetFrozenLocalPosition();

    /// <summary>The whole board has moved, because the screen has another shape.</summary>
    public void FollowBoard(Vector3 by)
    {
        foreach (var cell in WalkOnAll()) cell.MoveFrozenPosition(by);
    }

    /// <summary>The place next to another, maybe a hole; null beyond the edge.</summary>
    public Cell? GetCellWithDirection(Cell? source, Direction direction)
    {
        if (source is null || direction == Direction.None) return null;
        var (x, y) = direction.Step();
        return CellAt(source.X + x, source.Y + y);
    }

    /// <summary>The same as the indexer, but null beyond the edge.</summary>
    public Cell? CellAt(int x, int y) => x >= 0 && x < Width && y >= 0 && y < Height ? _cells[x, y] : null;

    /// <summary>For the cells, which remember the answer.</summary>
    public Cell[] FindNeighbours(Cell cell, bool includeCorners) =>
    [
        .. Around
            .Where(direction => includeCorners || direction is Direction.Left or Direction.Up or Direction.Right or Direction.Down)
            .Select(direction => GetCellWithDirection(cell, direction))
            .OfType<Cell>()
            .Where(static neighbour => neighbour.Exists),
    ];

    /// <summary>Follows a thing that takes several cells, from neighbour to neighbour.</summary>
    /// <param name="start">One of its cells.</param>
    /// <param name="find">The piece of it in a cell, or null.</param>
    public static Dictionary<Cell, T> FindShape<T>(Cell start, Func<Cell, T?> find) where T : class
    {
        var shape = new Dictionary<Cell, T>();
        Visit(start);
        return shape;

        void Visit(Cell cell)
        {
            if (shape.ContainsKey(cell) || find(cell) is not { } piece) return;
            shape[cell] = piece;
            foreach (var neighbour in cell.GetCachedNeigbours(includeCorners: false)) Visit(neighbour);
        }
    }

    /// <summary>What a tap on a cell would set off; null for an empty one.</summary>
    public MatchGroup? GetMatch(Cell? cell) => cell?.CurrentItem switch
    {
        null => null,
        var item when item.IsSpecialItem() => _matchFinder.GetComboMatch(cell),
        _ => _matchFinder.GetSingleMatch(cell),
    };

    /// <summary>Parts the whole board into groups of touching items of a kind. Give the groups back with <see cref="Return"/>.</summary>
    public void PopulateAllMatchesIntoList(List<MatchGroup> container) => _matchFinder.PopulateAllMatches(container);

    /// <summary>Takes groups back that nobody needs any more.</summary>
    public void Return(List<MatchGroup> groups) => _matchFinder.Return(groups);
}
