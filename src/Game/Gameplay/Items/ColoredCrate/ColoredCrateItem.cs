namespace Lumo.Game.Gameplay;

/// <summary>A crate that only cubes of its colour can hurt from beside it.</summary>
public sealed class ColoredCrateItem : CrateItem
{
    protected override int PictureNumber => (int)Description.Color * 3 + base.PictureNumber;

    public override bool CanExplodeDueToExplodeInNeigbour(MatchType sourceType) => sourceType == Description.Color;
}
