namespace Lumo.Game.Gameplay;

/// <summary>Listens in place of the <see cref="TapListener"/> while a booster waits for its target.</summary>
public sealed class BoosterTapListener : AbstractTapListener
{
    private static readonly WorldValue<BoosterTapListener?> _instance = new();

    public static BoosterTapListener? Instance => _instance.Value.OrNull();

    /// <summary>Whoever uses the boosters.</summary>
    public Action<Cell>? CellTapped { get; set; }

    protected override void OnWake() => _instance.Value = this;

    protected override void Answer(Cell? cell)
    {
        if (cell is not null) CellTapped?.Invoke(cell);
    }
}
