namespace Lumo.Levels;

/// <summary>From a cell to one of its neighbours.</summary>
public enum Direction { None, Up, Down, LeftUp, Left, LeftDown, RightUp, Right, RightDown }

public static class DirectionExtensions
{
    /// <summary>Columns to the right and rows up.</summary>
    public static (int X, int Y) Step(this Direction direction) => direction switch
    {
        Direction.Up => (0, 1),
        Direction.Down => (0, -1),
        Direction.LeftUp => (-1, 1),
        Direction.Left => (-1, 0),
        Direction.LeftDown => (-1, -1),
        Direction.RightUp => (1, 1),
        Direction.Right => (1, 0),
        Direction.RightDown => (1, -1),
        _ => (0, 0),
    };
}
