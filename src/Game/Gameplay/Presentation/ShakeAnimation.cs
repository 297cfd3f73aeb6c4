namespace Lumo.Game.Gameplay;

public enum ShakeDirection { XY, X, Y }

/// <summary>
/// Lets a part of the scene tremble, less and less, and brings it back to rest. It leaves the object when that is done.
/// Things fly from and to places that tremble, so its way follows from the time alone and is the same in every run.
/// </summary>
public sealed class ShakeAnimation : Component, IUpdated
{
    private const float ReturnSeconds = 0.1f;

    private Vector3? _rest;
    private Vector2 _least, _most;
    private float _time, _seconds;

    /// <summary>The object is at rest again, or gone.</summary>
    public bool IsShakedCompleted { get; private set; }

    /// <param name="duration">Seconds of trembling; the way back to rest comes on top.</param>
    /// <param name="min">How far it goes to the left and down.</param>
    /// <param name="max">How far it goes to the right and up.</param>
    /// <param name="direction">The axes along which it trembles.</param>
    public void Shake(float duration, float min, float max, ShakeDirection direction)
    {
        // one that already trembles must not take the place where it happens to be for its rest
        _rest ??= Object.LocalPosition;
        IsShakedCompleted = false;
        var axes = new Vector2(direction == ShakeDirection.Y ? 0 : 1, direction == ShakeDirection.X ? 0 : 1);
        (_least, _most) = (-min * axes, max * axes);
        _time = 0;
        _seconds = duration + ReturnSeconds;
    }

    public void Update()
    {
        if (IsShakedCompleted) return;
        _time += Time.Delta;
        if (_time < _seconds) Object.LocalPosition = _rest!.Value + new Vector3(OffsetAt(_time), 0);
        else End();
    }

    protected override void OnDisabled() => End();

    private void End()
    {
        if (IsShakedCompleted) return;
        IsShakedCompleted = true;
        if (_rest is { } rest) Object.LocalPosition = rest;
        Destroy();
    }

    private Vector2 OffsetAt(float time)
    {
        var swing = new Vector2(MathF.Sin(time * 113), MathF.Cos(time * 89));
        return (1 - time / _seconds) * (_least + _most + (_most - _least) * swing) / 2;
    }
}

public static class ShakeExtensions
{
    /// <summary>Lets it tremble. See <see cref="ShakeAnimation.Shake"/>.</summary>
    public static ShakeAnimation Shake(this SceneObject it, float duration, float min, float max, ShakeDirection direction = ShakeDirection.XY)
    {
        var shake = it.GetOrAdd<ShakeAnimation>();
        shake.Shake(duration, min, max, direction);
        return shake;
    }
}
