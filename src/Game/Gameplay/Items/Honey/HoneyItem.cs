namespace Lumo.Game.Gameplay;

/// <summary>A comb that falls like a cube. The first hit spills its honey, which sticks where it is; the second one removes it.</summary>
public sealed class HoneyItem() : LayeredItem(layers: 2)
{
    public override bool CanFall() => LayerCount == 2;
    public override bool CanCastShadow() => true;
    public override bool CanShadowDrop() => true;
}
