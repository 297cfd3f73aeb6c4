namespace Lumo.Game.Gameplay;

/// <summary>A penguin in a block of ice. Four hits free it, and it glides to its goal.</summary>
public sealed class PenguinItem() : LayeredItem(layers: 4)
{
    public override bool CanBeCollectedWithAnimation() => true;
}
