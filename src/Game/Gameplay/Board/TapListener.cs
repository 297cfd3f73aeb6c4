namespace Lumo.Game.Gameplay;

/// <summary>Listens while the player makes moves.</summary>
public sealed class TapListener(Level level) : AbstractTapListener(level)
{
    /// <summary>That of the level being played.</summary>
    public static TapListener? Instance => LevelBuilder.ActiveLevel?.Taps;

    protected override void Answer(Cell? cell) => CurrentGrid.UserPerfomedTouchOnCell(cell);
}
