/*
 * Plays the flight of a collected ufo as one sequence: a hover on the spot, then a curve to the
 * goal with turns and scaling laid over it. The cell is closed to falls before the sequence starts
 * and opened by the callback at take-off, so the two calls must stay paired.
 */
namespace Lumo.Game.Gameplay;

/// <summary>
/// A rescued ufo hovers, dips and shoots off to its goal, large as if it passed close by. Nothing falls into its cell
/// before it has taken off.
/// </summary>
public sealed class UfoCollectStrategy : ICollectStrategy
{
    /// <summary>
    /// Swelling and Lean are reached after 60% of the flight; the other 40% brings the ufo upright
    /// and to the size of the goal image.
    /// </summary>
    private const float SecondsPerUnit = 0.0385f, SecondsBetween = 0.1f, HoverSeconds = 0.35f, Swelling = 2, Lean = 45;

    public void StartAnimation(CollectAnimation master)
    {
        var ufo = master.Object;
        var start = ufo.Position;
        // Delays of 2 and 1 give 3 * 0.1 + 0.35 = 0.65 s.
        var takeOff = (master.XDelay + master.YDelay) * SecondsBetween + HoverSeconds;
        var (middle, seconds) = master.CurveFrom(start, 6 - 0.5f * master.YDelay, SecondsPerUnit);
        master.ReferencedCell.RejectsFallInside();
        master.RiseAboveBoard();
        new Sequence().Of(ufo)
            .Append(ufo.MoveYTo(start.Y + 0.25f, 0.6f * HoverSeconds).Ease(Ease.OutBack))
            .Insert(0, ufo.TurnTo(-8, 0.5f * HoverSeconds).Ease(Ease.InOutSine))
            .Insert(0.5f * HoverSeconds, ufo.TurnTo(8, 0.5f * HoverSeconds).Ease(Ease.InOutSine))
            .CallAt(takeOff, () =>
            {
                master.ReferencedCell.AcceptsFallInside();
                AudioManager.Play(AudioTag.ItemUfoFly);
            })
            .Insert(takeOff, master.CurveToGoal(middle, seconds).Ease(Ease.InQuad))
            .Insert(takeOff, ufo.TurnTo(master.TargetPosition.X < start.X ? Lean : -Lean, 0.6f * seconds))
            .Insert(takeOff, ufo.ScaleTo(Swelling, 0.6f * seconds))
            .Insert(takeOff + 0.6f * seconds, ufo.ScaleTo(master.GoalImageScale, 0.4f * seconds))
            .Insert(takeOff + 0.6f * seconds, ufo.TurnTo(0, 0.4f * seconds))
            .OnDone(static () => AudioManager.Play(AudioTag.ItemUfoHit))
            .OnDone(master.MoveCompleted);
    }
}
