namespace Lumo.Engine;

/// <summary>What can be moved in which way. All times in seconds, all angles in degrees.</summary>
public static class Tweens
{
    // ---- places

    public static Tween MoveTo(this SceneObject it, Vector3 to, float seconds) => Of(it, Position, SetPosition, to.AsVector4(), seconds);

    /// <summary>Moves over the plane and keeps the depth.</summary>
    public static Tween MoveTo(this SceneObject it, Vector2 to, float seconds) =>
        Of(it, Position, static (o, v) => o.Position = new(v.X, v.Y, o.Position.Z), to.AsVector4(), seconds);

    public static Tween MoveBy(this SceneObject it, Vector2 by, float seconds) => Of(it, Position, SetPosition, by.AsVector4(), seconds, relative: true);
    public static Tween MoveXTo(this SceneObject it, float to, float seconds) => Of(it, Position, static (o, v) => o.Position = o.Position with { X = v.X }, new(to), seconds);

    public static Tween MoveYTo(this SceneObject it, float to, float seconds) =>
        Of(it, static o => new(o.Position.Y), static (o, v) => o.Position = o.Position with { Y = v.X }, new(to), seconds);

    public static Tween LocalMoveTo(this SceneObject it, Vector3 to, float seconds) => Of(it, LocalPosition, SetLocalPosition, to.AsVector4(), seconds);

    public static Tween LocalMoveTo(this SceneObject it, Vector2 to, float seconds) =>
        Of(it, LocalPosition, static (o, v) => o.LocalPosition = new(v.X, v.Y, o.LocalPosition.Z), to.AsVector4(), seconds);

    public static Tween LocalMoveBy(this SceneObject it, Vector2 by, float seconds) => Of(it, LocalPosition, SetLocalPosition, by.AsVector4(), seconds, relative: true);

    public static Tween LocalMoveXTo(this SceneObject it, float to, float seconds) =>
        Of(it, LocalPosition, static (o, v) => o.LocalPosition = o.LocalPosition with { X = v.X }, new(to), seconds);

    public static Tween LocalMoveYTo(this SceneObject it, float to, float seconds) =>
        Of(it, static o => new(o.LocalPosition.Y), static (o, v) => o.LocalPosition = o.LocalPosition with { Y = v.X }, new(to), seconds);

    // ---- sizes

    public static Tween ScaleTo(this SceneObject it, float to, float seconds) => it.ScaleTo(new Vector3(to), seconds);
    public static Tween ScaleTo(this SceneObject it, Vector3 to, float seconds) =>
        Of(it, static o => o.LocalScale.AsVector4(), static (o, v) => o.LocalScale = v.AsVector3(), to.AsVector4(), seconds);

    public static Tween ScaleYTo(this SceneObject it, float to, float seconds) =>
        Of(it, static o => new(o.LocalScale.Y), static (o, v) => o.LocalScale = o.LocalScale with { Y = v.X }, new(to), seconds);

    /// <summary>Swells and springs back to the size it had.</summary>
    /// <param name="it">What swells.</param>
    /// <param name="by">How much at most.</param>
    /// <param name="seconds">How long in all.</param>
    /// <param name="vibrato">Swings in a second.</param>
    /// <param name="elasticity">How far it swings below its size: 0 not at all, 1 as far as above.</param>
    public static Tween PunchScale(this SceneObject it, float by, float seconds, int vibrato = 10, float elasticity = 1)
    {
        var rest = Vector3.One;
        var swings = MathF.Max(2, MathF.Round(vibrato * seconds));
        return new FunctionTween(Show, seconds, it, () => rest = it.LocalScale);

        void Show(float share)
        {
            var swing = MathF.Sin(share * swings * MathF.PI) * (1 - share) * by;
            it.LocalScale = rest + new Vector3(swing < 0 ? swing * elasticity : swing);
        }
    }

    /// <summary>Trembles in size by chance and calms down to the size it had.</summary>
    public static Tween ShakeScale(this SceneObject it, float seconds, float strength, int vibrato = 10)
    {
        var rest = Vector3.One;
        var steps = new Vector2[Math.Max(3, (int)(vibrato * seconds) + 2)];
        for (var i = 1; i < steps.Length - 1; i++)
            steps[i] = Chance.Looks.Direction() * strength * (1 - (float)i / steps.Length);
        return new FunctionTween(Show, seconds, it, () => rest = it.LocalScale);

        void Show(float share)
        {
            var place = share * (steps.Length - 1);
            var step = Math.Min((int)place, steps.Length - 2);
            it.LocalScale = rest + new Vector3(Vector2.Lerp(steps[step], steps[step + 1], place - step), 0);
        }
    }

    // ---- angles

    /// <summary>Turns about the view axis: the shorter way, or through all degrees between here and there.</summary>
    public static Tween TurnTo(this SceneObject it, float angle, float seconds, bool shorterWay = true) =>
        new ValueTween<SceneObject>(it, LocalAngle, SetLocalAngle, new(angle), seconds, turning: shorterWay);

    public static Tween TurnBy(this SceneObject it, float degrees, float seconds) => Of(it, LocalAngle, SetLocalAngle, new(degrees), seconds, relative: true);

    /// <summary>Turns about all axes, through all degrees between here and there: for cards.</summary>
    public static Tween TurnTo(this SceneObject it, Vector3 angles, float seconds) =>
        Of(it, static o => o.LocalAngles.AsVector4(), static (o, v) => o.LocalAngles = v.AsVector3(), angles.AsVector4(), seconds);

    // ---- colours

    public static Tween FadeTo(this Visual it, float alpha, float seconds) =>
        Of(it, static o => new(o.Color.A), static (o, v) => o.Alpha = v.X, new(alpha), seconds);

    public static Tween ColorTo(this Visual it, Color color, float seconds) =>
        Of(it, static o => o.Color.Four, static (o, v) => o.Color = new Color(v), color.Four, seconds);

    // ---- any value

    /// <summary>From one number to another, handed to a function on the way.</summary>
    public static Tween Number(float from, float to, float seconds, Action<float> set) =>
        Of<Thing?>(null, _ => new(from), (_, v) => set(v.X), new(to), seconds);

    /// <summary>From where a number stands when the tween starts to another.</summary>
    public static Tween Number(Func<float> get, Action<float> set, float to, float seconds) =>
        Of<Thing?>(null, _ => new(get()), (_, v) => set(v.X), new(to), seconds);

    /// <summary>Calls a function with the share of the time that has passed, 0 to 1.</summary>
    public static Tween Share(float seconds, Action<float> show) => new FunctionTween(show, seconds, null);

    // ---- all at once

    /// <summary>Stops every tween that moves the thing.</summary>
    public static void KillTweens(this Thing target, bool complete = false) => World.Current.Tweens.Kill(target, complete);

    private static readonly Func<SceneObject, Vector4> Position = static o => o.Position.AsVector4();
    private static readonly Func<SceneObject, Vector4> LocalPosition = static o => o.LocalPosition.AsVector4();
    private static readonly Func<SceneObject, Vector4> LocalAngle = static o => new(o.LocalAngle);
    private static readonly Action<SceneObject, Vector4> SetPosition = static (o, v) => o.Position = v.AsVector3();
    private static readonly Action<SceneObject, Vector4> SetLocalPosition = static (o, v) => o.LocalPosition = v.AsVector3();
    private static readonly Action<SceneObject, Vector4> SetLocalAngle = static (o, v) => o.LocalAngle = v.X;

    private static ValueTween<T> Of<T>(T it, Func<T, Vector4> get, Action<T, Vector4> set, Vector4 to, float seconds, bool relative = false) where T : Thing? =>
        new(it, get, set, to, seconds, relative);
}
