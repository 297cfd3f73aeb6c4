namespace Lumo.Game.Gameplay;

/// <summary>A balloon that only cubes of its colour can pop from beside it.</summary>
public sealed class ColoredBalloonItem : BalloonItem
{
    private MatchType _color;

    protected override int PictureNumber => (int)_color;
    protected override Color? EffectColor => EffectColors.Of(_color);

    public override ItemType GetItemType() => ItemType.ColoredBalloon;
    public override bool CanBeTapped() => false;
    public override bool CanBeEffectedByDiscoBall() => false;
    public override bool CanExplodeDueToExplodeInNeigbour(MatchType sourceType) => sourceType == _color;

    public override void SetUp(ItemDescription description, ItemFactory factory) =>
        _color = description.Color;
}
