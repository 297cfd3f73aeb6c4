namespace Lumo.Game.Gameplay;

/// <summary>A bird tumbles out of its house, catches itself in the air and flies to the goal.</summary>
public sealed class BirdCollectStrategy : ICollectStrategy
{
    private const float SecondsPerUnit = 0.0385f, HangSeconds = 0.65f, SwellSeconds = 0.2f, Lean = 8;

    public void StartAnimation(CollectAnimation master)
    {
        var bird = master.Object;
        var (middle, seconds) = master.CurveFrom(bird.Position, 2 - 0.5f * master.YDelay, SecondsPerUnit);
        var isGoalLeft = master.TargetPosition.X < bird.Position.X;
        bird.Children[0].LocalScale = new Vector3(isGoalLeft ? -1 : 1, 1, 1);
        bird.Get<Animator>()!.Play(BirdHouseLook.Flaps);
        bird.LocalScale = new Vector3(0.4f);
        new Sequence().Of(bird)
            .Append(bird.Hop(Chance.Looks.Range(-0.9f, -0.4f), HangSeconds))
            .Insert(0, bird.ScaleTo(1.1f, SwellSeconds))
            .Insert(0, bird.TurnTo(isGoalLeft ? Lean : -Lean, SwellSeconds).Ease(Ease.OutBack))
            .Insert(HangSeconds, master.CurveToGoal(middle, seconds).Ease(Ease.InOutSine))
            .Insert(HangSeconds, bird.TurnTo(0, seconds).Ease(Ease.InQuad))
            .Insert(HangSeconds, bird.ScaleTo(master.GoalImageScale, seconds))
            .OnDone(master.MoveCompleted);
    }
}
