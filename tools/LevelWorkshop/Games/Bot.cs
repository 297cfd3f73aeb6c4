using Lumo.Game.Gameplay;

namespace Lumo.LevelWorkshop.Games;

/// <summary>
/// Plays as people do: it takes what brings the goals nearest, likes large groups and special items, and knows which of
/// these do most together. How far it looks is a matter of the <see cref="Games.Player"/>.
/// </summary>
public sealed class Bot(ulong seed, Player player = Player.Average)
{
    private const float WorthOfFreeingToys = 4, WorthOfFillingCollectors = 2, WorthOfHelpers = 3;

    /// <summary>How much a good player thinks of special items that touch, and of the largest group that is left.</summary>
    private const float CareForPairs = 0.1f, CareForGroups = 0.2f;

    private readonly Randomness _chance = new(seed);
    private readonly List<MatchGroup> _groups = [];

    /// <summary>How much it helps to hit just any cell. What special items are worth depends on it.</summary>
    private float _worthOfCells;

    /// <summary>The next cell to tap, or null when there is no move.</summary>
    public Cell? Choose(Level level)
    {
        var grid = level.CurrentGrid;
        _worthOfCells = grid.WalkOnExistings().Average(cell => WorthOf(cell, level));
        grid.PopulateAllMatchesIntoList(_groups);
        var moves = _groups.Where(static group => group.CanMatchExplode || group.ClickedCell is { HasItem: true, CurrentItem: SpecialItem } cell && !cell.HasCellItem());
        var best = player == Player.Keen
            ? ChooseWithForesight(moves, level)
            : moves.MaxBy(group => ValueOf(group, group.ClickedCell!, level) * _chance.Range(0.7f, 1))?.ClickedCell;
        grid.Return(_groups);
        return best;
    }

    /// <summary>
    /// Weighs what a move hits, and what it leaves for the next ones. Asks also in which cell of a group a special item is
    /// best left or set off.
    /// </summary>
    private Cell? ChooseWithForesight(IEnumerable<MatchGroup> moves, Level level)
    {
        var foresight = new Foresight(level.CurrentGrid);
        return moves
            .SelectMany(static group => group.CanGenerateCombo || group.CanGenerateSpecialItem ? group.AllCells : [group.ClickedCell!], static (group, cell) => (Group: group, Cell: cell))
            .MaxBy(move => (ValueOf(move.Group, move.Cell, level) + WorthOfWhatIsLeft(foresight, move.Group, move.Cell)) * _chance.Range(0.95f, 1)).Cell;
    }

    private float WorthOfWhatIsLeft(Foresight foresight, MatchGroup group, Cell tapped)
    {
        var isBlast = tapped.CurrentItem is SpecialItem;
        var blast = isBlast ? BlastOf(group, tapped) : default;
        foresight.Imagine(
            cell => isBlast && cell.CurrentItem is SolidColorItem or SpecialItem && blast.Hits(cell) || group.AllCells.Contains(cell),
            group.CanGenerateSpecialItem && !isBlast ? tapped : null, group.SpecialItemType);
        var (largest, gain) = foresight.Judge();
        return (gain * CareForPairs + WorthOfMaking(largest) * CareForGroups) * _worthOfCells;
    }

    private static Blast BlastOf(MatchGroup group, Cell tapped) => group.CanGenerateCombo ? Blast.Of(group, tapped) : Blast.Of((SpecialItem)tapped.CurrentItem!);

    /// <summary>What a group of so many cubes leaves, in cells that it will hit.</summary>
    private static float WorthOfMaking(int cubes) => cubes switch { < 5 => 0, <= 6 => 14, <= 8 => 25, _ => 40 };

    private float ValueOf(MatchGroup group, Cell tapped, Level level) =>
        HitsOf(group, tapped, level) + (group.CanGenerateSpecialItem ? WorthOfMaking(group.Size) * _worthOfCells : 0);

    private static float HitsOf(MatchGroup group, Cell tapped, Level level)
    {
        var value = 0f;
        if (tapped.CurrentItem is SpecialItem)
        {
            var blast = BlastOf(group, tapped);
            foreach (var cell in level.CurrentGrid.WalkOnExistings())
                if (blast.Hits(cell) && cell.CurrentItem?.CanBeExplodedBySpecialItem() != false)
                    value += WorthOf(cell, level);
            return value;
        }
        foreach (var cell in group.AllCells)
        {
            value += 1 + WorthOf(cell, level);
            foreach (var neighbour in cell.GetCachedNeigbours(includeCorners: false))
                if (neighbour.CurrentItem is { } item and not SolidColorItem && item.CanExplodeDueToExplodeInNeigbour(group.MatchType))
                    value += WorthOf(neighbour, level);
        }
        return value;
    }

    /// <summary>How much it helps to hit a cell.</summary>
    private static float WorthOf(Cell cell, Level level)
    {
        var worth = cell.HasBubble ? WorthOf(ItemType.Bubble, level) : 0;
        if (cell.CellItem is { } cover) return worth + 1 + WorthOf(cover.GetItemType(), level);
        if (!cell.HasItem) return worth;
        if (cell.IsUnderToy()) worth += WorthOfFreeingToys;
        if (cell.CurrentItem is SolidColorItem cube && level.Collectors.Want(cube.GetMatchType())) worth += WorthOfFillingCollectors;
        return worth + WorthOf(cell.CurrentItem!.GetItemType(), level) * UrgencyOf(cell.CurrentItem);
    }

    /// <summary>Some hits are lost when no other follows, and some bring nothing.</summary>
    private static float UrgencyOf(Item item) => item switch
    {
        ShyItem { LayerCount: 1 } => 2,
        StoneItem stone => 6 - stone.LayerCount,
        BillboardItem { LayerCount: 0 } => 0,
        _ => 1,
    };

    /// <summary>The last ones of a goal get all the attention.</summary>
    private static float WorthOf(ItemType type, Level level) => type is ItemType.Barrel or ItemType.Fireworks ? WorthOfHelpers
        : level.GetGoalFromItemType(ItemKinds.Of(type).Gives) is not { Count: > 0 } goal ? 0.3f
        : type.IsCube() ? 2
        : 5 + 20f / goal.Count;
}
