namespace Lumo.Game.Gameplay;

/// <summary>What the lessons of some levels ask of the board, so that it looks as they say.</summary>
public static class Lessons
{
    /// <summary>Cells that a lesson points at. No special item takes the place of what lies there.</summary>
    public static bool Needs(int levelNo, Cell cell) => (levelNo, cell.X, cell.Y) is (10, 4, 0) or (15, >= 1 and <= 5, >= 1 and <= 5);

    /// <summary>Which way a rocket has to fly that cubes leave in a cell; None where chance decides.</summary>
    public static Direction WayOfRocket(Level level, Cell cell) => (level.LevelNo, cell.X, cell.Y) switch
    {
        (2, <= 1, >= 4) or (2, >= 2 and <= 4, >= 3 and <= 6) => Direction.Up,
        (2, >= 5, <= 2) => Direction.Right,
        (11, _, _) when level.GetGoalFromItemType(ItemType.GiantDuck) is { Count: > 0 } => Direction.Up,
        _ => Direction.None,
    };
}
