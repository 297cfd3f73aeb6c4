namespace Lumo.Game.Gameplay;

/// <summary>How icons of a kind fly to their goal. One instance serves all flights.</summary>
public interface ICollectStrategy
{
    /// <summary>Lets an icon fly. At the end of its way <see cref="CollectAnimation.MoveCompleted"/> has to follow.</summary>
    void StartAnimation(CollectAnimation master);
}
