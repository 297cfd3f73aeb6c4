namespace Lumo.Game.Gameplay;

/// <summary>Hops twice when it lands, without changing its shape.</summary>
public sealed class BounceOnFall : FallListener
{
    private const float DistanceInMaximumSpeed = 0.08f;

    /// <summary>Seconds for each unit of a hop.</summary>
    private const float Pace = 1.5f;

    private Sequence? _bounce;

    public override void StartFall() => _bounce?.Kill();

    public override void EndFall(float crashSpeed)
    {
        var height = crashSpeed * DistanceInMaximumSpeed / FallAnimation.MaxCrashSpeed;
        _bounce?.Kill();
        _bounce = new Sequence();
        Hop(height, Pace * height);
        Hop(height / 3, Pace * height / 3);
    }

    private void Hop(float height, float seconds) => _bounce!
        .Append(Object.LocalMoveYTo(height, seconds).Ease(Ease.OutSine))
        .Append(Object.LocalMoveYTo(0, seconds).Ease(Ease.InSine));
}
