/*
 * Moves a carrot from its hat to the goal in a single sequence, and tells the CollectAnimation
 * through MoveCompleted when it is over.
 */
namespace Lumo.Game.Gameplay;

/// <summary>A carrot leaps out of its hat, spins and sails to the goal.</summary>
public sealed class CarrotCollectStrategy : ICollectStrategy
{
    private const float SecondsPerUnit = 0.055f, ThrowSeconds = 0.15f, HopSeconds = 0.65f;

    public void StartAnimation(CollectAnimation master)
    {
        var carrot = master.Object;
        var (middle, seconds) = master.CurveFrom(carrot.Position, master.YDelay + 0.5f, SecondsPerUnit);
        // It has no size at first, because the sequence lets it grow to 1 within ThrowSeconds.
        carrot.LocalScale = default;
        carrot.LocalAngle = Chance.Looks.Range(-40, 40);
        // The full turn takes 0.5 s, so it is over before the turn to 0 starts at HopSeconds; if
        // it took longer, both would set the angle at once.
        new Sequence().Of(carrot).After(ThrowSeconds)
            .Append(carrot.Hop(2.2f, HopSeconds))
            .Insert(0, carrot.ScaleTo(1, ThrowSeconds))
            .Insert(0, carrot.TurnBy(Chance.Looks.Value < 0.6f ? 360 : -360, 0.5f).Ease(Ease.OutSine))
            .Insert(HopSeconds, master.CurveToGoal(middle, seconds).Ease(Ease.InOutSine))
            .Insert(HopSeconds, carrot.TurnTo(0, seconds))
            .Insert(HopSeconds, carrot.ScaleTo(master.GoalImageScale, seconds))
            .OnDone(master.MoveCompleted);
    }
}
