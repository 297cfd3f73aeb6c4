namespace Lumo.Game.Gameplay;

/// <summary>A light bulb. The first hit switches it on, the second one breaks it.</summary>
public sealed class LightBulbItem() : LayeredItem(layers: 2)
{
    public override bool CanCastShadow() => true;
}
