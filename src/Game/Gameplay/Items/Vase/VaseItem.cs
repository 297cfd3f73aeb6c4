namespace Lumo.Game.Gameplay;

/// <summary>A vase that only cubes of its colour can break from beside it. It leaves a pouch, which any hit takes.</summary>
public sealed class VaseItem() : LayeredItem(layers: 2)
{
    private MatchType _color;

    protected override int PictureNumber => (int)_color;
    protected override Color? EffectColor => EffectColors.Of(_color);

    public override ItemType GetItemType() => ItemType.Vase;
    public override bool CanBeTapped() => false;
    public override bool CanBeEffectedByDiscoBall() => false;
    public override bool CanCastShadow() => true;
    public override bool CanExplodeDueToExplodeInNeigbour(MatchType sourceType) => LayerCount == 1 || sourceType == _color;

    public override void SetUp(ItemDescription description, ItemFactory factory) =>
        _color = description.Color;
}
