namespace Lumo.Game.Gameplay;

/// <summary>An item that no hit can harm. Anvils and boxing gloves sweep past it.</summary>
public abstract class SafeItem : AnimatedItem
{
    public override bool CanBeExplodedBySpecialItem() => false;
    public override bool CanBeExplodedByBooster() => false;
    public override bool BoosterHammerCanBeUsed() => false;
    public override int GetFireworksPriority() => -1;

    /// <summary>Rockets of fireworks come down on it where it has fallen into the place of their target.</summary>
    public override bool TryExplode(Hit hit) => hit.Reason != ExplodeReason.Fireworks && base.TryExplode(hit);
}
