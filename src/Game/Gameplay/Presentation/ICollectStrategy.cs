namespace Lumo.Game.Gameplay;

/// <summary>How icons of a kind fly to their goal. One instance serves all flights.</summary>
public interface ICollectStrategy
{
    void StartAnimation(CollectAnimation master);

    /// <summary>The icon has arrived, and the goal counts it.</summary>
    void MoveCompleted(CollectAnimation master) => master.Land();
}
