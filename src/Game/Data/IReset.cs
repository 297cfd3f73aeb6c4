namespace Lumo.Game.Data;

/// <summary>Holds something of one player that must be gone when another one takes over.</summary>
public interface IReset
{
    void Reset();
}
