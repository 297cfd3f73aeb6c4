namespace Lumo.Game.Gameplay;

/// <summary>A balloon. It pops at any hit, and wobbles when something lands on it.</summary>
public class BalloonItem : LayeredItem
{
    protected override Color? EffectColor => base.EffectColor ?? EffectColors.Pink;

    public override bool CanCastShadow() => true;
    public override void ReactToUpperFall() => FallListener?.EndFall(FallListener.HitFromAbove);
}
