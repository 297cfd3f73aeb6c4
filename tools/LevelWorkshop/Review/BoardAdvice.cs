using Lumo.Game.Gameplay;
using Lumo.LevelWorkshop.Games;

namespace Lumo.LevelWorkshop.Review;

/// <summary>Looks at a level as it begins, and tells what would make it dull or unfair.</summary>
internal static class BoardAdvice
{
    private const int LargestGroup = 12, FewestTaps = 4, Beginnings = 5, FewestNeighbours = 3, OpenBoard = 45;

    public static IEnumerable<string> Of(LevelMetaData level, int number)
    {
        var beginnings = Enumerable.Range(1, Beginnings).Select(seed => Begin(level, number, (ulong)seed)).ToList();
        var largest = beginnings.Select(static beginning => beginning.Largest).Order().ElementAt(Beginnings / 2);
        var taps = beginnings.Min(static beginning => beginning.Taps);
        if (largest > LargestGroup) yield return $"it begins with {largest} cubes of a colour that touch: the first tap wipes out the picture";
        if (taps < FewestTaps) yield return $"it can begin with only {taps} groups to tap";
        foreach (var flaw in beginnings[0].Flaws) yield return flaw;
    }

    private static (int Largest, int Taps, string[] Flaws) Begin(LevelMetaData level, int number, ulong seed)
    {
        using var game = new LevelGame(level, number, seed);
        var grid = game.Level.CurrentGrid;
        var groups = new List<MatchGroup>();
        grid.PopulateAllMatchesIntoList(groups);
        var sizes = groups.Where(static group => group.MatchType != MatchType.None && group.CanMatchExplode).Select(static group => group.Size).ToList();
        return (sizes.DefaultIfEmpty().Max(), sizes.Count, [.. FindFlaws(grid)]);
    }

    private static IEnumerable<string> FindFlaws(HalyardGrid grid)
    {
        var cells = grid.WalkOnExistings();
        var dry = cells.Where(static cell => cell.CurrentItem is not DispenserItem && !cell.CanBeFilled()).ToList();
        if (dry.Count > 0) yield return $"nothing ever falls into {Places(dry)}, below things that stay for good";
        var seen = new HashSet<Cell>();
        foreach (var cell in cells)
        {
            if (cell.CurrentItem is not DispenserItem item || seen.Contains(cell)) continue;
            // those that touch are hit together
            var family = HalyardGrid.FindShape(cell, next => next.CurrentItem is DispenserItem other && other.GetItemType() == item.GetItemType() ? other : null).Keys.ToList();
            seen.UnionWith(family);
            var free = family.SelectMany(static member => member.GetCachedNeigbours(includeCorners: false)).Distinct().Count(static next => next.CurrentItem is not DispenserItem);
            if (free < FewestNeighbours) yield return $"{item.GetItemType()} at {Places(family)} can be hit from only {free} cells";
        }
        var colors = cells.Select(static cell => cell.CurrentItem?.GetMatchType() ?? MatchType.None).Where(static color => color != MatchType.None).ToList();
        if (colors.Count > OpenBoard && colors.Distinct().Count() < 4) yield return $"{colors.Distinct().Count()} colours on {colors.Count} open cells play themselves";
        foreach (var cell in cells)
            if (cell.CurrentItem is SodaItem soda && Enum.GetValues<MatchType>().Except(colors).Where(soda.CanExplodeDueToExplodeInNeigbour).ToList() is { Count: > 0 } missing)
                yield return $"no {string.Join(" or ", missing).ToLowerInvariant()} cubes come for the soda at {cell.X},{cell.Y}";
    }

    private static string Places(List<Cell> cells) => string.Join(' ', cells.Take(4).Select(static cell => $"{cell.X},{cell.Y}")) + (cells.Count > 4 ? $" and {cells.Count - 4} more" : "");
}
