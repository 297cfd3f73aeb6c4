/*
 * Lets a freed penguin swell and hop, then glide along a curve to the goal while it shrinks to the
 * size of the goal picture. One sequence holds it all and calls MoveCompleted at its end.
 */
namespace Lumo.Game.Gameplay;

/// <summary>A penguin that has come free hops for joy, leans into the turn and glides to the goal.</summary>
public sealed class PenguinCollectStrategy : ICollectStrategy
{
    private const float SecondsPerUnit = 0.055f, Swelling = 1.3f, SwellSeconds = 0.2f, HopSeconds = 0.65f, Lean = 8;

    public void StartAnimation(CollectAnimation master)
    {
        var penguin = master.Object;
        var start = penguin.Position;
        // It leans by the side on which the goal lies: -8 if that is left of the penguin,
        // otherwise 8, also when it is straight above or below.
        var lean = master.TargetPosition.X < start.X ? -Lean : Lean;
        var (middle, seconds) = master.CurveFrom(start, 2 - 0.5f * master.YDelay, SecondsPerUnit);
        master.RiseAboveBoard();
        AudioManager.Play(AudioTag.ItemPenguinCollect);
        // All steps inserted at HopSeconds start together, right as the hop ends.
        new Sequence().Of(penguin)
            .Append(penguin.Hop(1, HopSeconds))
            .Insert(0, penguin.ScaleTo(Swelling, SwellSeconds))
            .Insert(0, penguin.TurnTo(lean, SwellSeconds).Ease(Ease.OutBack))
            .Insert(HopSeconds, master.CurveToGoal(middle, seconds).Ease(Ease.InSine))
            .Insert(HopSeconds, penguin.TurnTo(0, seconds).Ease(Ease.InQuad))
            .Insert(HopSeconds, penguin.ScaleTo(master.GoalImageScale, seconds).Ease(Ease.InQuad))
            .OnDone(master.MoveCompleted);
    }
}
