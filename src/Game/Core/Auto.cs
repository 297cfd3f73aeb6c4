namespace Lumo.Game.Core;

/// <summary>
/// Movements as steps of a routine: <c>Run(Auto.CurveToGlobal(bird.Object, middle, goal, 0.8f, Ease.InSine))</c>.
/// They end with the component that runs them, and when what they move is gone. Two at once on one object both move it.
/// The game itself moves by <see cref="Tweens"/>.
/// </summary>
public static class Auto
{
    private static readonly Property LocalPosition = new(static it => it.LocalPosition, static (it, value) => it.LocalPosition = value);
    private static readonly Property Position = new(static it => it.Position, static (it, value) => it.Position = value);
    private static readonly Property LocalScale = new(static it => it.LocalScale, static (it, value) => it.LocalScale = value);
    private static readonly Property LocalAngles = new(static it => it.LocalAngles, static (it, value) => it.LocalAngles = value);

    public static IEnumerator<Wait> MoveTo(SceneObject it, Vector3 target, float duration, Ease ease = Ease.Linear) =>
        Go(it, LocalPosition, target, duration, ease);

    /// <summary>Puts it to a place at once and moves it back from there.</summary>
    public static IEnumerator<Wait> MoveFrom(SceneObject it, Vector3 start, float duration, Ease ease = Ease.Linear) =>
        Go(it, LocalPosition, LocalPosition.Swap(it, start), duration, ease);

    public static IEnumerator<Wait> MoveToGlobal(SceneObject it, Vector3 target, float duration, Ease ease = Ease.Linear) =>
        Go(it, Position, target, duration, ease);

    public static IEnumerator<Wait> ScaleTo(SceneObject it, Vector3 target, float duration, Ease ease = Ease.Linear) =>
        Go(it, LocalScale, target, duration, ease);

    public static IEnumerator<Wait> ScaleFrom(SceneObject it, Vector3 start, float duration, Ease ease = Ease.Linear) =>
        Go(it, LocalScale, LocalScale.Swap(it, start), duration, ease);

    public static IEnumerator<Wait> RotateTo(SceneObject it, Vector3 angles, float duration, Ease ease = Ease.Linear) =>
        Go(it, LocalAngles, angles, duration, ease);

    public static IEnumerator<Wait> RotateFrom(SceneObject it, Vector3 angles, float duration, Ease ease = Ease.Linear) =>
        Go(it, LocalAngles, LocalAngles.Swap(it, angles), duration, ease);

    /// <summary>Along a curve that is drawn towards a point on its way.</summary>
    public static IEnumerator<Wait> CurveTo(SceneObject it, Vector3 control, Vector3 target, float duration, Ease ease = Ease.Linear) =>
        Go(it, LocalPosition, target, duration, ease, control);

    public static IEnumerator<Wait> CurveFrom(SceneObject it, Vector3 control, Vector3 start, float duration, Ease ease = Ease.Linear) =>
        Go(it, LocalPosition, LocalPosition.Swap(it, start), duration, ease, control);

    public static IEnumerator<Wait> CurveToGlobal(SceneObject it, Vector3 control, Vector3 target, float duration, Ease ease = Ease.Linear) =>
        Go(it, Position, target, duration, ease, control);

    /// <summary>Trembles around its place.</summary>
    public static IEnumerator<Wait> Shake(SceneObject it, Vector3 amount, float duration)
    {
        var start = it.LocalPosition;
        for (; duration > 0 && it != null; duration -= Time.Delta)
        {
            var chance = Chance.Looks;
            it.LocalPosition = start + new Vector3(
                chance.Range(-amount.X, amount.X), chance.Range(-amount.Y, amount.Y), chance.Range(-amount.Z, amount.Z));
            yield return Wait.Frame;
        }
        if (it != null) it.LocalPosition = start;
    }

    /// <summary>A number that swings between two others for ever, once in the duration. The offset, in parts of a swing, lets several swing one after another.</summary>
    public static float Wave(float duration, float from, float to, float offsetPercent = 0)
    {
        var half = (to - from) / 2;
        return from + half + half * MathF.Sin((Time.Seconds / duration + offsetPercent) * MathF.Tau);
    }

    public static Vector3 Wave(float duration, Vector3 from, Vector3 to, float offsetPercent = 0) =>
        Vector3.Lerp(from, to, Wave(duration, 0, 1, offsetPercent));

    /// <summary>A place on a curve that is drawn towards a point on its way.</summary>
    public static Vector3 Curve(Vector3 start, Vector3 control, Vector3 target, float share) =>
        (1 - share) * (1 - share) * start + 2 * (1 - share) * share * control + share * share * target;

    private static IEnumerator<Wait> Go(SceneObject it, Property property, Vector3 target, float duration, Ease ease, Vector3? control = null)
    {
        var start = property.Get(it);
        for (var elapsed = 0f; elapsed < duration;)
        {
            elapsed = MathF.Min(elapsed + Time.Delta, duration);
            var share = Eases.At(ease, elapsed / duration);
            property.Set(it, control is { } middle ? Curve(start, middle, target, share) : start + (target - start) * share);
            yield return Wait.Frame;
            if (it == null) yield break;
        }
        property.Set(it, target);
    }

    private sealed record Property(Func<SceneObject, Vector3> Get, Action<SceneObject, Vector3> Set)
    {
        /// <summary>Gives it a new value and returns the old one.</summary>
        public Vector3 Swap(SceneObject it, Vector3 value)
        {
            var old = Get(it);
            Set(it, value);
            return old;
        }
    }
}
