namespace Lumo.Game.Data;

/// <summary>Holds something of one player that must be gone when another one takes over. Whoever implements this and has an <c>Instance</c> is asked then.</summary>
public interface IReset
{
    void Reset();
}
