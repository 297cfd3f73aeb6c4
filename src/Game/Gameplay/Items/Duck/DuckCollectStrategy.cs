namespace Lumo.Game.Gameplay;

/// <summary>A rescued duck goes straight to the goal and swells on its way, as if it came near.</summary>
public sealed class DuckCollectStrategy : ICollectStrategy
{
    private const float Swelling = 3.3334f;

    public void StartAnimation(CollectAnimation master)
    {
        var start = master.Object.Position;
        var (middle, seconds) = master.CurveFrom(start);
        new Sequence().Of(master.Object)
            .Append(master.CurveToGoal(middle, seconds))
            .Insert(0, master.Object.ScaleTo(master.GoalImageScale * Swelling, 0.4f * seconds).Ease(Ease.OutQuad))
            .Insert(0.6f * seconds, master.Object.ScaleTo(master.GoalImageScale, 0.4f * seconds).Ease(Ease.InQuad))
            .OnDone(master.MoveCompleted);
    }
}
