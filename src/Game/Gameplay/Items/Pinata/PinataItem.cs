namespace Lumo.Game.Gameplay;

/// <summary>A paper star full of sweets. It falls like a cube, but only special items and boosters burst it.</summary>
public sealed class PinataItem : LayeredItem
{
    public override bool CanCastShadow() => true;
    public override bool CanExplodeDueToExplodeInNeigbour(MatchType sourceType) => false;
    public override int GetScore() => 1000;
}
