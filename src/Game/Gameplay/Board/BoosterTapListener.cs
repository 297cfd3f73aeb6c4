namespace Lumo.Game.Gameplay;

/// <summary>Listens in place of the <see cref="TapListener"/> while a booster waits for its target.</summary>
public sealed class BoosterTapListener(Level level) : AbstractTapListener(level)
{
    /// <summary>Whoever uses the boosters.</summary>
    public Action<Cell>? CellTapped { get; set; }

    protected override void Answer(Cell? cell)
    {
        if (cell is not null) CellTapped?.Invoke(cell);
    }
}
