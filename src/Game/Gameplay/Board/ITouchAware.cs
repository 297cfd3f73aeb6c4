namespace Lumo.Game.Gameplay;

/// <summary>An item that wants to hear of each move; boosters are none.</summary>
public interface ITouchAware
{
    void TouchOccured();
}
