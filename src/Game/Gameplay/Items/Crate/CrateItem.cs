namespace Lumo.Game.Gameplay;

/// <summary>A wooden crate. Each hit takes some of its boards; the last one opens it.</summary>
public class CrateItem : LayeredItem
{
    public override bool CanFall() => false;
    public override bool CanBeTapped() => false;
    public override bool CanShadowDrop() => true;

    public override void SetUp(ItemFactory factory) => LayerCount = 1 + Description.Variant;
}
