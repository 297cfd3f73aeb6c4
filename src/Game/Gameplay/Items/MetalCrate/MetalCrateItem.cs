namespace Lumo.Game.Gameplay;

/// <summary>A crate that cubes can't hurt, but any special item or booster breaks.</summary>
public sealed class MetalCrateItem : LayeredItem
{
    public override bool CanFall() => false;
    public override bool CanShadowDrop() => true;
    public override bool CanExplodeDueToExplodeInNeigbour(MatchType sourceType) => false;
    public override int GetScore() => 1000;
}
