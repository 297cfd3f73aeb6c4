namespace Lumo.Game.Gameplay;

/// <summary>The icon sinks first, then swings out and up to the goal. Column after column sets off.</summary>
public sealed class DefaultCollectStrategy : ICollectStrategy
{
    public static readonly DefaultCollectStrategy Instance = new();

    private const float SecondsPerColumn = 0.035f, SinkSeconds = 0.075f, SinkDepth = 1.8f;

    public void StartAnimation(CollectAnimation master)
    {
        var depth = master.YDelay + SinkDepth;
        var low = master.Object.Position - new Vector3(0, depth, 0);
        var (middle, curveSeconds) = master.CurveFrom(low);
        var sinkSeconds = depth * SinkSeconds;
        new Sequence().Of(master.Object).After(master.XDelay * SecondsPerColumn)
            .Append(master.Object.MoveTo(low, sinkSeconds).Ease(Ease.Linear))
            .Append(master.CurveToGoal(middle, curveSeconds))
            .Insert(0, master.Object.ScaleTo(master.GoalImageScale, sinkSeconds + curveSeconds).Ease(Ease.Linear))
            .OnDone(master.MoveCompleted);
    }
}
