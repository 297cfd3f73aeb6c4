using System.Numerics;

namespace Lumo.Game.Gameplay;

public enum ShakeDirection { XY, X, Y }

/// <summary>Lets a part of the scene tremble and brings it back to rest. It leaves the object when that is done.</summary>
public sealed class ShakeAnimation : Component
{
    private const float ReturnSeconds = 0.1f;

    private Vector3? _rest;
    private Routine? _running;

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
        _running?.Stop();
        _running = Run(Steps(duration, min, max, direction));
    }

    protected override void OnDisabled()
    {
        if (_rest is { } rest) Object.LocalPosition = rest;
        IsShakedCompleted = true;
    }

    private IEnumerator<Wait> Steps(float duration, float min, float max, ShakeDirection direction)
    {
        var rest = _rest!.Value;
        for (var end = Time.Seconds + duration; Time.Seconds < end;)
        {
            var x = direction == ShakeDirection.Y ? 0 : Chance.Looks.Range(-min, max);
            var y = direction == ShakeDirection.X ? 0 : Chance.Looks.Range(-min, max);
            Object.LocalPosition = rest + new Vector3(x, y, 0);
            yield return Wait.Frame;
        }
        yield return Object.LocalMoveTo(rest, ReturnSeconds).Ease(Ease.OutBack);
        IsShakedCompleted = true;
        Destroy();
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
