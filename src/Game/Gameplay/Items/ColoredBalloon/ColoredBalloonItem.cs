namespace Lumo.Game.Gameplay;

/// <summary>A balloon that only cubes of its colour can pop from beside it.</summary>
public sealed class ColoredBalloonItem : BalloonItem
{
    protected override int PictureNumber => (int)Description.Color;

    public override bool CanBeTapped() => false;
    public override bool CanBeEffectedByDiscoBall() => false;
    public override bool CanExplodeDueToExplodeInNeigbour(MatchType sourceType) => sourceType == Description.Color;
}
