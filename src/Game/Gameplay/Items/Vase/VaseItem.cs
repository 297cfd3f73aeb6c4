namespace Lumo.Game.Gameplay;

/// <summary>A vase that only cubes of its colour can break from beside it. It leaves a pouch, which any hit takes.</summary>
public sealed class VaseItem() : LayeredItem(layers: 2)
{
    protected override int PictureNumber => (int)Description.Color;

    public override bool CanBeTapped() => false;
    public override bool CanBeEffectedByDiscoBall() => false;
    public override bool CanCastShadow() => true;
    public override bool CanExplodeDueToExplodeInNeigbour(MatchType sourceType) => LayerCount == 1 || sourceType == Description.Color;
}
