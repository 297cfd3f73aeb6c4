namespace Lumo.Game.Gameplay;

/// <summary>A crate that only cubes of its colour can hurt from beside it.</summary>
public sealed class ColoredCrateItem : CrateItem
{
    private MatchType _color;

    protected override int PictureNumber => (int)_color * 3 + base.PictureNumber;
    protected override Color? EffectColor => EffectColors.Of(_color);

    public override ItemType GetItemType() => ItemType.ColoredCrate;
    public override bool CanExplodeDueToExplodeInNeigbour(MatchType sourceType) => sourceType == _color;

    public override void SetUp(ItemDescription description, ItemFactory factory)
    {
        base.SetUp(description, factory);
        _color = description.Color;
    }
}
