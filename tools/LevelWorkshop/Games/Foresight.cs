using Lumo.Game.Gameplay;

namespace Lumo.LevelWorkshop.Games;

/// <summary>
/// How a board would lie after a move, as far as a player can see it: what goes leaves room, the rest comes down, and
/// what comes in from above is unknown.
/// </summary>
internal sealed class Foresight(HalyardGrid grid)
{
    private readonly Tile[,] _tiles = new Tile[grid.Width, grid.Height];
    private readonly bool[,] _seen = new bool[grid.Width, grid.Height];

    /// <param name="isGone">The cells that the move clears.</param>
    /// <param name="target">Where it leaves a special item, or null.</param>
    /// <param name="leaves">That item.</param>
    public void Imagine(Func<Cell, bool> isGone, Cell? target, ItemType leaves)
    {
        for (var x = 0; x < grid.Width; x++)
        {
            var free = 0;
            for (var y = 0; y < grid.Height; y++)
            {
                var cell = grid[x, y];
                _tiles[x, y] = default;
                if (!cell.Exists || !cell.HasItem && !ReferenceEquals(cell, target)) continue;
                Tile tile;
                if (ReferenceEquals(cell, target)) tile = new Tile(MatchType.None, leaves);
                else if (isGone(cell)) continue;
                else tile = new Tile(cell.HasCellItem() ? MatchType.None : cell.CurrentItem!.GetMatchType(), cell.CurrentItem is SpecialItem item ? item.GetItemType() : ItemType.None);
                if (ReferenceEquals(cell, target) || cell.CurrentItem!.CanFall())
                {
                    while (!grid[x, free].Exists) free++;
                    _tiles[x, free++] = tile;
                }
                else
                {
                    _tiles[x, y] = tile;
                    free = y + 1;
                }
            }
        }
    }

    /// <summary>The size of the largest group, and how many cells more the best pair of special items would hit than each of them alone.</summary>
    public (int Largest, int Gain) Judge()
    {
        Array.Clear(_seen);
        var (largest, gain) = (0, 0);
        for (var x = 0; x < grid.Width; x++)
            for (var y = 0; y < grid.Height; y++)
            {
                var tile = _tiles[x, y];
                if (tile.Color != MatchType.None) largest = Math.Max(largest, Count(x, y, tile.Color));
                if (tile.Special == ItemType.None) continue;
                if (x + 1 < grid.Width) gain = Math.Max(gain, GainOf(tile.Special, _tiles[x + 1, y].Special));
                if (y + 1 < grid.Height) gain = Math.Max(gain, GainOf(tile.Special, _tiles[x, y + 1].Special));
            }
        return (largest, gain);
    }

    private int Count(int x, int y, MatchType color)
    {
        if (x < 0 || y < 0 || x >= grid.Width || y >= grid.Height || _seen[x, y] || _tiles[x, y].Color != color) return 0;
        _seen[x, y] = true;
        return 1 + Count(x - 1, y, color) + Count(x + 1, y, color) + Count(x, y - 1, color) + Count(x, y + 1, color);
    }

    private static int ReachOf(ItemType special) => special switch { ItemType.Rocket => 9, ItemType.Bomb => 11, _ => 20 };

    private static int GainOf(ItemType one, ItemType other) => other == ItemType.None ? 0 : (one, other) switch
    {
        (ItemType.Rocket, ItemType.Rocket) => 17,
        (ItemType.DiscoBall, _) or (_, ItemType.DiscoBall) => 70,
        _ => 42,
    } - ReachOf(one) - ReachOf(other);

    private readonly struct Tile(MatchType color, ItemType special)
    {
        // kept one higher, so that an empty place is all zeros
        private readonly int _color = color == MatchType.None ? 0 : (int)color + 1;

        public MatchType Color => _color == 0 ? MatchType.None : (MatchType)(_color - 1);
        public ItemType Special => special;
    }
}
