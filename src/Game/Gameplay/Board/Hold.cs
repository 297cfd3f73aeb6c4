namespace Lumo.Game.Gameplay;

/// <summary>
/// Something that the board has to wait for. It begins here and ends with the <c>using</c> that it stands in, however that
/// is left; a counter that stayed up would stop the game. The default value holds nothing.
/// </summary>
public readonly struct Hold : IDisposable
{
    private readonly Action? _end;

    public Hold(Action begin, Action end)
    {
        begin();
        _end = end;
    }

    public void Dispose() => _end?.Invoke();
}
