using Lumo.Game.Gameplay;

namespace Lumo.LevelWorkshop.Games;

/// <summary>What a special item, or several that merge, would hit from a cell.</summary>
internal readonly struct Blast(ItemType kind, bool isUpright, Cell start, MatchType color)
{
    public static Blast Of(SpecialItem item) =>
        new(item.GetItemType(), item is VerticalRocketItem, item.CurrentCell!, (item as DiscoBallItem)?.EffectiveItemType ?? MatchType.None);

    /// <summary>A group of special items, tapped in one of its cells.</summary>
    public static Blast Of(MatchGroup group, Cell start) =>
        new(group.ComboType, isUpright: false, start, (group.GetFirstDiscoBall() as DiscoBallItem)?.EffectiveItemType ?? MatchType.None);

    public bool Hits(Cell cell)
    {
        var (x, y) = (Math.Abs(cell.X - start.X), Math.Abs(cell.Y - start.Y));
        return kind switch
        {
            ItemType.Rocket => (isUpright ? x : y) == 0,
            ItemType.Bomb => Math.Max(x, y) <= 1,
            ItemType.DiscoBall => cell.CurrentItem is SolidColorItem cube && cube.GetMatchType() == color,
            ItemType.DoubleRocket => Math.Min(x, y) == 0,
            ItemType.RocketAndBomb => Math.Min(x, y) <= 1,
            ItemType.DoubleBomb => Math.Max(x, y) <= 3,
            // rockets and bombs all over the board leave little
            _ => true,
        };
    }
}
