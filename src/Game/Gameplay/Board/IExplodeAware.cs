namespace Lumo.Game.Gameplay;

/// <summary>An item that wants to hear of the end of each turn's explosions.</summary>
public interface IExplodeAware
{
    void ExplosionOccured(int movesLeft);
}
