namespace Lumo.Game.Gameplay;

/// <summary>A disco ball with a bomb or more: each cube of its colour becomes a bomb.</summary>
public sealed class DiscoBallAndBombItem() : DiscoBallAndRocketItem(1500)
{
    protected override float SecondsBetween => 0.1f;

    protected override SpecialItem? CreateSpecialItem(Cell cell) =>
        CurrentLevel!.Factory.CreateSpecialItemWithoutCell(ItemType.Bomb, MatchType.None, cell.GetFrozenPosition());
}
