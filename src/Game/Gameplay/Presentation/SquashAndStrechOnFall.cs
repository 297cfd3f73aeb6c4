namespace Lumo.Game.Gameplay;

/// <summary>Stretches a picture a little while it falls, and squashes it and lets it hop when it lands.</summary>
public class SquashAndStrechOnFall : FallListener
{
    private const float Height = 1.21f, MinCrashSpeed = 12, JumpEffect = 0.2f, MinimumJump = 0.025f, CrashEffectForElastic = 40;

    private readonly List<Step> _steps = [];
    private Action<float>? _show;
    private Tween? _running;
    private Step _from;
    private float _seconds;

    public override void StartFall()
    {
        Begin();
        Squash(1.025f, 0.1f, Ease.Linear);
        Play();
    }

    public override void EndFall(float crashSpeed)
    {
        Begin();
        DoHitAnimations(crashSpeed);
        Play();
    }

    /// <summary>Adds the steps of a landing: calls of <see cref="Squash"/> and <see cref="Hop"/>.</summary>
    protected virtual void DoHitAnimations(float crashSpeed)
    {
        var force = Math.Clamp((crashSpeed - MinCrashSpeed) / (FallAnimation.MaxCrashSpeed - MinCrashSpeed), 0, 1);
        var jump = MathF.Max(force * JumpEffect, MinimumJump);
        // as long as a throw of that height takes
        var seconds = MathF.Sqrt(2 * jump / CrashEffectForElastic);
        Squash(0.98f - force / CrashEffectForElastic, 0.01f, Ease.OutQuad);
        Squash(1, 0.03f, Ease.InQuad);
        Hop(jump, seconds, Ease.OutQuad);
        Hop(0, seconds, Ease.InQuad);
    }

    /// <summary>Next, the picture gets so much higher or lower and keeps its foot in place.</summary>
    protected void Squash(float height, float seconds, Ease ease) =>
        Add(new Step(_seconds + seconds, ease, new Vector2(1 / height, height), (height - 1) * Height / 2));

    /// <summary>Next, the picture rises or sinks to a height.</summary>
    protected void Hop(float to, float seconds, Ease ease) => Add(new Step(_seconds + seconds, ease, _steps[^1].Scale, to));

    private void Begin()
    {
        _running?.Kill();
        _steps.Clear();
        _seconds = 0;
        _from = new Step(0, Ease.Linear, new Vector2(Object.LocalScale.X, Object.LocalScale.Y), Object.LocalPosition.Y);
    }

    private void Add(Step step)
    {
        _steps.Add(step);
        _seconds = step.End;
    }

    /// <summary>One tween for all steps: many items land at once, and often.</summary>
    private void Play() => _running = Tweens.Share(_seconds, _show ??= Show).Of(Object);

    private void Show(float share)
    {
        var time = share * _seconds;
        var from = _from;
        var i = 0;
        while (i < _steps.Count - 1 && _steps[i].End < time) from = _steps[i++];
        var to = _steps[i];
        var way = Eases.At(to.Ease, Math.Clamp((time - from.End) / (to.End - from.End), 0, 1));
        Object.LocalScale = new Vector3(Vector2.Lerp(from.Scale, to.Scale, way), 1);
        Object.LocalPosition = Object.LocalPosition with { Y = from.Y + (to.Y - from.Y) * way };
    }

    /// <summary>What the picture looks like at a time.</summary>
    private readonly record struct Step(float End, Ease Ease, Vector2 Scale, float Y);
}
