namespace Lumo.Game.Gameplay;

/// <summary>Listens while the player makes moves.</summary>
public sealed class TapListener : AbstractTapListener
{
    private static readonly WorldValue<TapListener?> _instance = new();

    public static TapListener? Instance => _instance.Value.OrNull();

    /// <summary>Lets nobody make a move.</summary>
    public static Hold HoldTaps() => new(static () => Instance?.IncreaseBlockRequests(), static () => Instance?.DecreaseBlockRequests());

    protected override void OnWake() => _instance.Value = this;

    protected override void Answer(Cell? cell) => CurrentGrid!.UserPerfomedTouchOnCell(cell);
}
