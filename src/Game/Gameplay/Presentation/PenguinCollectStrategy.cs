using Lumo.Game.Core.Audio;

namespace Lumo.Game.Gameplay;

/// <summary>A penguin that has come free hops for joy, leans into the turn and glides to the goal.</summary>
public sealed class PenguinCollectStrategy : ICollectStrategy
{
    private const float SecondsPerUnit = 0.055f, Swelling = 1.3f, SwellSeconds = 0.2f, HopSeconds = 0.65f, SwingSeconds = 1.5f, Lean = 8;

    public void StartAnimation(CollectAnimation master)
    {
        var penguin = master.Object;
        var start = penguin.Position;
        var lean = master.TargetPosition.X < start.X ? -Lean : Lean;
        var (middle, seconds) = master.CurveFrom(start, 2 - 0.5f * master.YDelay, SecondsPerUnit);
        master.RiseAboveBoard();
        AudioManager.Play(AudioTag.ItemPenguinCollect);
        new Sequence().Of(penguin)
            .Append(penguin.MoveYTo(start.Y + 1, HopSeconds).Ease(Hop))
            .Insert(0, penguin.ScaleTo(Swelling, SwellSeconds))
            .Insert(0, penguin.TurnTo(lean, SwellSeconds).Ease(Ease.OutBack))
            .Insert(HopSeconds, master.CurveToGoal(middle, seconds).Ease(Ease.InSine))
            .Insert(HopSeconds, penguin.TurnTo(0, seconds).Ease(Ease.InQuad))
            .Insert(HopSeconds, penguin.ScaleTo(master.GoalImageScale, seconds).Ease(Ease.InQuad))
            .OnDone(master.MoveCompleted);
    }

    /// <summary>The first part of a swing, which would go on for longer than there is time for.</summary>
    private static float Hop(float time, float duration, float overshoot, float period) => Eases.At(Ease.OutElastic, time / SwingSeconds, 0.8f);

    public void MoveCompleted(CollectAnimation master) => master.Land();
}
