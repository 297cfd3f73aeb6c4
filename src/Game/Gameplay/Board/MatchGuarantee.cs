namespace Lumo.Game.Gameplay;

/// <summary>
/// Gives a fresh board without any group to tap a pair of cubes. It changes one cube, and only where the level leaves
/// the colours of both to chance.
/// </summary>
public static class MatchGuarantee
{
    public static void Apply(Level level, LevelMetaData file)
    {
        var grid = level.CurrentGrid;
        if (HasMove(grid)) return;
        foreach (var cell in grid.WalkOnExistings())
        {
            if (GroupOf(cell) == GroupId.None || cell.HasCellItem() || cell.CurrentItem is not SolidColorItem cube) continue;
            foreach (var direction in (ReadOnlySpan<Direction>)[Direction.Right, Direction.Up])
            {
                if (grid.GetCellWithDirection(cell, direction) is not { CurrentItem: SolidColorItem other } neighbour) continue;
                if (neighbour.HasCellItem() || GroupOf(neighbour) != GroupOf(cell)) continue;
                other.RemoveSelf();
                level.Factory.CreateItemAtCell(cube.GetItemType(), neighbour);
                return;
            }
        }

        GroupId GroupOf(Cell cell) => ((TiledEditorId)file.CellAt(cell.X, cell.Y).TiledObject!.Id).AsGroupId();
    }

    private static bool HasMove(HalyardGrid grid)
    {
        var groups = new List<MatchGroup>(100);
        grid.PopulateAllMatchesIntoList(groups);
        var found = groups.Exists(static group => group is { CanMatchExplode: true, CanGenerateCombo: false });
        grid.Return(groups);
        return found;
    }
}
