namespace Lumo.Game.Gameplay;

/// <summary>A rocket that clears its column.</summary>
public sealed class VerticalRocketItem : HorizontalRocketItem
{
    protected override Direction[] Ways { get; } = [Direction.Up, Direction.Down];

    public override bool CanCastShadow() => true;

    protected override bool IsOnLine(Cell cell, Cell start) => cell.X == start.X;
}
