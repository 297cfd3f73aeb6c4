namespace Lumo.Game.Gameplay;

/// <summary>Turns taps on the screen into taps on cells, as long as nothing holds the board.</summary>
public abstract class AbstractTapListener(Level level) : Component, IUpdated
{
    public const string CellTag = "Cell";

    public int UpdateOrder => BoardOrder.Taps;

    public HalyardGrid CurrentGrid => level.CurrentGrid;

    /// <summary>Told after each tap, with the cell or null. For tutorials.</summary>
    public event Action<Cell?>? Tapped;

    /// <summary>Whether a tap would be heard at this moment.</summary>
    public bool IsOpen => level.AcceptsTaps && !level.Falls.AreThereMechanicAnimations()
        && !DialogManager.Instance.AreThereActiveDialogs && !InputRules.All.Any(static rule => rule.BlocksAll);

    public void Update()
    {
        if (World.Current.Input.Touch is { Phase: TouchPhase.Ended } touch && IsOpen && SpriteButtonListener.Instance is not { IsMeantForWhatWasThere: true } && Camera.Main is { } camera)
            Tap(CellAt(Collider.At(camera.ToWorld(touch.Position))));
    }

    /// <summary>The player has tapped a cell, or something else.</summary>
    public void Tap(Cell? cell)
    {
        Answer(cell);
        Tapped?.Invoke(cell);
    }

    protected abstract void Answer(Cell? cell);

    private static Cell? CellAt(Collider? hit) => hit?.Object is { Tag: CellTag } cell ? cell.Get<Cell>() : null;
}
