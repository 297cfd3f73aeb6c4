namespace Lumo.Game.Gameplay;

/// <summary>
/// Draws the ground of the board and the frame around it. The pictures lie on a net of half cells, and each shows by which
/// of the four quarters around its middle belong to the board.
/// </summary>
public static class BorderBuilder
{
    /// <summary>By the quarters that belong to the board: 1 upper right, 2 upper left, 4 lower right, 8 lower left.</summary>
    private static readonly Picture?[] Pictures =
    [
        null, Art.Board.Border0, Art.Board.Border2, Art.Board.Border1,
        Art.Board.Border6, Art.Board.Border3, Art.Board.Border9, Art.Board.Border11,
        Art.Board.Border8, Art.Board.Border10, Art.Board.Border5, Art.Board.Border12,
        Art.Board.Border7, Art.Board.Border13, Art.Board.Border14, Art.Board.Border4,
    ];

    public static void Build(HalyardGrid grid, SceneObject cellContainer)
    {
        var frame = new SceneObject("Frame");
        for (var x = -1; x < 2 * grid.Width; x++)
            for (var y = -1; y < 2 * grid.Height; y++)
            {
                // an even number is the middle of a cell, an odd one the line after it
                int left = x >> 1, right = (x + 1) >> 1, lower = y >> 1, upper = (y + 1) >> 1;
                var quarters = Quarter(right, upper, 1) + Quarter(left, upper, 2) + Quarter(right, lower, 4) + Quarter(left, lower, 8);
                if (Pictures[quarters] is { } picture) Add(picture, x / 2f, y / 2f, Sorting.Borders);
            }
        foreach (var cell in grid.WalkOnExistings()) Add(Art.Board.Cell, cell.X, cell.Y, Sorting.Borders with { Order = Sorting.Borders.Order + 1 });
        frame.Enter(cellContainer);

        int Quarter(int x, int y, int bit) => x >= 0 && x < grid.Width && y >= 0 && y < grid.Height && grid[x, y].Exists ? bit : 0;

        void Add(Picture picture, float x, float y, Sorting sorting) =>
            frame.Add(new SceneObject(at: new(x, y)) { new Sprite(picture) { Sorting = sorting } });
    }
}
