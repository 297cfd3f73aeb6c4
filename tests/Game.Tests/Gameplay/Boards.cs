using Lumo.Game.Gameplay;
using Lumo.LevelWorkshop.Games;

namespace Lumo.Game.Tests.Gameplay;

/// <summary>
/// Boards for tests, written as rows from the top with a letter for each cell: "yrbgpo" are cubes, capitals disco balls of
/// that colour, H and V rockets, X a bomb, "1" a cube by chance, "-" nothing, "." a hole. Orange cubes fall in from above
/// where chance has no part in the board. Other tiles get letters of their own, as in "c=Crate e=EasterEgg"; what hits wear
/// down shows the layers that are left, a toy shows T, a collector C, and "#" belongs to something large beside it.
/// </summary>
internal static class Boards
{
    private const string Cubes = "yrbgpo";

    public static LevelGame Play(string board, string goals = "goal redcube 99", ulong seed = 1, bool watched = false, string? fills = null, string tiles = "")
    {
        var rows = board.Split('/').Select(row => string.Join(' ', row.ToCharArray()));
        var specials = "let H = RocketHorizantal\nlet V = RocketVertical\nlet X = Bomb\n";
        for (var color = 0; color < Cubes.Length; color++) specials += $"let {char.ToUpperInvariant(Cubes[color])} = DiscoBallColor{color + 1}\n";
        foreach (var tile in tiles.Split(' ', StringSplitOptions.RemoveEmptyEntries)) specials += $"let {tile[0]} = {tile[2..]}\n";
        fills ??= board.Contains('1') ? "y r b g" : "orange";
        var source = $"moves 99\nstars 1 2 3\n{goals}\ngroup 1 fills : {fills}\n{specials}board\n{string.Join('\n', rows)}";
        return new LevelGame(LevelSource.Read("test", 1, source), 1, seed, watched);
    }

    public static string Rows(LevelGame game)
    {
        var grid = game.Level.CurrentGrid;
        return string.Join('/', Enumerable.Range(1, grid.Height).Select(row =>
            string.Concat(Enumerable.Range(0, grid.Width).Select(x => Letter(grid[x, grid.Height - row])))));
    }

    private static char Letter(Cell cell) => cell switch
    {
        { Exists: false } => '.',
        { HasItem: false } => '-',
        { CurrentItem: VerticalRocketItem } => 'V',
        { CurrentItem: HorizontalRocketItem } => 'H',
        { CurrentItem: BombItem } => 'X',
        { CurrentItem: DiscoBallItem ball } => char.ToUpperInvariant(Cubes[(int)ball.EffectiveItemType]),
        { CurrentItem: LayeredItem item } => (char)('0' + item.LayerCount),
        { CurrentItem: StandInItem } => '#',
        { CurrentItem: ToyItem } => 'T',
        { CurrentItem: CollectorItem } => 'C',
        _ => Cubes[(int)cell.CurrentItem!.GetMatchType()],
    };

    /// <summary>What must hold on every board at rest.</summary>
    public static void Check(LevelGame game)
    {
        Assert.Empty(game.Failures);
        Assert.Equal(0, game.Busy);
        var items = new int[Level.ItemTypeCount];
        foreach (var cell in game.Level.CurrentGrid.WalkOnExistings())
        {
            if (cell.CellItem is { } cover) items[(int)cover.GetItemType()]++;
            if (cell.CurrentItem is not { } item) continue;
            Assert.Same(cell, item.CurrentCell);
            if (item is StandInItem) continue;
            Assert.Equal(cell.GetFrozenLocalPosition(), item.Object.LocalPosition);
            Assert.False(item.ReCycled || item.IsFalling || item.FilledNewly);
            for (var inner = item; inner is not null; inner = inner.GetSubItem()) items[(int)inner.GetItemType()]++;
        }
        Assert.Equal(items, game.Level.ItemCounts);
    }
}
