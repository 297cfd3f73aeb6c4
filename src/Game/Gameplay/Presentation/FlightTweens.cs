namespace Lumo.Game.Gameplay;

/// <summary>How things fly off the board.</summary>
public static class FlightTweens
{
    private const float SwingSeconds = 1.5f;

    /// <summary>Jumps up and swings there as if on a rubber band. The swing would go on for longer than there is time for.</summary>
    public static Tween Hop(this SceneObject it, float height, float seconds)
    {
        var start = it.Position.Y;
        return Tweens.Share(seconds, share => it.Position = it.Position with { Y = start + height * Eases.At(Ease.OutElastic, share * seconds / SwingSeconds, 0.8f) }).Of(it);
    }

    /// <summary>Moves along a curve that is drawn towards a point on its way, from wherever it is by then.</summary>
    public static Tween CurveTo(this SceneObject it, Vector3 middle, Vector3 target, float seconds)
    {
        var start = it.Position;
        return Tweens.Share(seconds, share => it.Position = Auto.Curve(start, middle, target, share)).Of(it).OnStart(() => start = it.Position);
    }
}
