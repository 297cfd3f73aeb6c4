namespace Lumo.Game.Gameplay;

/// <summary>A box of fireworks. The first hit takes its lid off, the second sets off three rockets that look for targets of their own.</summary>
public sealed class FireworksItem() : LayeredItem(layers: 2)
{
    private const float SecondsBetween = 0.12f, RestSeconds = 0.15f;

    private bool _isSetOff;

    public override int GetScore() => 0;
    public override bool CanFall() => !_isSetOff;
    public override bool CanCastShadow() => true;

    /// <summary>Only the bubble around it is worth a rocket.</summary>
    public override int GetFireworksPriority() => CurrentCell is { HasBubble: true } ? 3 : -1;

    /// <summary>It leaves by itself, after its rockets.</summary>
    public override bool TryExplode(Hit hit)
    {
        if (_isSetOff || !base.TryExplode(hit)) return false;
        _isSetOff = true;
        Run(SetOff());
        return false;
    }

    private IEnumerator<Wait> SetOff()
    {
        using (CurrentLevel!.Falls.HoldProgress())
        {
            React(Resources.Hits[0]);
            yield return Wait.Frame;
            for (var number = 0; number < FireworksLook.Rockets.Length; number++)
            {
                FireworksRocket.Launch(this, number);
                yield return Wait.Seconds(SecondsBetween);
            }
            yield return Wait.Seconds(RestSeconds);
        }
        ParticlePool.PlayParticle(FireworksLook.Vanishes, Object.Position);
        RemoveSelf();
    }
}
