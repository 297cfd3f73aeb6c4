namespace Lumo.Game.Gameplay;

/// <summary>A watermelon that three hits crack, open and burst.</summary>
public sealed class WatermelonItem() : LayeredItem(layers: 3)
{
    public override bool CanCastShadow() => true;
}
