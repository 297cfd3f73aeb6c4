using Lumo.Engine;
using Lumo.Game.Gameplay;

namespace Lumo.LevelWorkshop.Games;

/// <summary>
/// Plays as many people do: it takes what brings the goals nearest at once, likes large groups and special items, looks
/// no further ahead, and often doesn't see the best move.
/// </summary>
public sealed class Bot(ulong seed)
{
    private const float WorthOfFreeingToys = 4, WorthOfFillingCollectors = 2, WorthOfHelpers = 3;

    /// <summary>Taps whatever can be tapped. Levels that it wins too often leave the player nothing to do.</summary>
    public bool IsCareless { get; init; }

    private readonly Randomness _chance = new(seed);
    private readonly List<MatchGroup> _groups = [];

    /// <summary>The next cell to tap, or null when there is no move.</summary>
    public Cell? Choose(Level level)
    {
        var grid = level.CurrentGrid;
        grid.PopulateAllMatchesIntoList(_groups);
        var best = _groups
            .Where(static group => group.CanMatchExplode || group.ClickedCell is { HasItem: true, CurrentItem: SpecialItem } cell && !cell.HasCellItem())
            .MaxBy(group => IsCareless ? _chance.Value : ValueOf(group, level) * _chance.Range(0.7f, 1))?.ClickedCell;
        grid.Return(_groups);
        return best;
    }

    private static float ValueOf(MatchGroup group, Level level)
    {
        if (group.ClickedCell!.CurrentItem is SpecialItem special)
        {
            var touched = BlastOf(special, level.CurrentGrid).Sum(cell => WorthOf(cell, level));
            return group.CanGenerateCombo ? 25 + touched : touched;
        }
        var value = (float)group.Size;
        if (group.CanGenerateSpecialItem) value += group.SpecialItemType switch { ItemType.Rocket => 14, ItemType.Bomb => 25, _ => 40 };
        foreach (var cell in group.AllCells)
        {
            value += WorthOf(cell, level);
            foreach (var neighbour in cell.GetCachedNeigbours(includeCorners: false))
                if (neighbour.CurrentItem is { } item and not SolidColorItem && item.CanExplodeDueToExplodeInNeigbour(group.MatchType))
                    value += WorthOf(neighbour, level);
        }
        return value;
    }

    private static IEnumerable<Cell> BlastOf(SpecialItem special, HalyardGrid grid)
    {
        var place = special.CurrentCell!;
        return special.GetItemType() switch
        {
            ItemType.Bomb => place.GetCachedNeigbours(includeCorners: true),
            ItemType.DiscoBall => grid.WalkOnExistings().Where(cell => cell.CurrentItem is SolidColorItem cube && cube.GetMatchType() == special.GetMatchType()),
            _ => grid.WalkOnExistings().Where(cell => cell.X == place.X || cell.Y == place.Y),
        };
    }

    /// <summary>How much it helps to hit a cell.</summary>
    private static float WorthOf(Cell cell, Level level)
    {
        var worth = cell.HasBubble ? WorthOf(ItemType.Bubble, level) : 0;
        if (cell.CellItem is { } cover) return worth + 1 + WorthOf(cover.GetItemType(), level);
        if (!cell.HasItem) return worth;
        if (cell.CurrentItem is SolidColorItem cube)
        {
            if (cube.IsUnderToy()) worth += WorthOfFreeingToys;
            if (level.Collectors.Want(cube.GetMatchType())) worth += WorthOfFillingCollectors;
        }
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
