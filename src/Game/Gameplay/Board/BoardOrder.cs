namespace Lumo.Game.Gameplay;

/// <summary>
/// Who comes after whom in a frame. A game runs the same each time only because this order is fixed: falls first, then
/// whatever items do by themselves (0), then those who watch over them, and the player's finger last.
/// </summary>
public static class BoardOrder
{
    public const int Falls = -100;
    public const int Controllers = 100;

    /// <summary>After the falls, so that fresh gaps are filled before the board is judged, and before the next tap.</summary>
    public const int Hints = 200;

    public const int Taps = 300;
}
