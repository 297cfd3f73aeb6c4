namespace Lumo.Game.Gameplay;

/// <summary>
/// Falling items are seen only where their column has cells: they come in at the edge of the board and pass behind its
/// notches and holes, not in front of the place around it.
/// </summary>
public sealed class BoardWindows
{
    /// <summary>Items stand a little out of their cells.</summary>
    private const float Margin = 0.13f;

    private const float Wide = 30;

    private readonly SceneObject _root = new("Windows");
    private readonly Mask[,] _windows;

    public BoardWindows(HalyardGrid grid)
    {
        _windows = new Mask[grid.Width, grid.Height];
        for (var x = 0; x < grid.Width; x++)
            for (var y = 0; y < grid.Height; y++)
                if (grid[x, y].Exists && (y == 0 || !grid[x, y - 1].Exists))
                    Open(grid, x, y);
        _root.Enter(grid[0, 0].Object.Parent);
    }

    /// <summary>Shows an item through the window that it is at.</summary>
    public void Follow(Item item)
    {
        if (item.CurrentCell is not { } cell) return;
        var row = Math.Clamp((int)MathF.Round(item.Object.LocalPosition.Y), 0, _windows.GetLength(1) - 1);
        Mask.Cut(item.Object, _windows[cell.X, row]);
    }

    /// <summary>Lets it stand free once it has landed.</summary>
    public static void Leave(Item item) => Mask.Cut(item.Object, null);

    /// <summary>Makes the window of all cells that follow one another from the lowest up. It serves the hole below them as well, and the last one all that lies above.</summary>
    private void Open(HalyardGrid grid, int x, int lowest)
    {
        var top = lowest;
        while (top + 1 < grid.Height && grid[x, top + 1].Exists) top++;
        var window = new Mask(Wide, top - lowest + 1 + 2 * Margin);
        _root.Add(new SceneObject("Window", at: new((grid.Width - 1) / 2f, (lowest + top) / 2f)) { window });
        for (var y = lowest; y < grid.Height; y++) _windows[x, y] = window;
        for (var y = lowest - 1; y >= 0 && !grid[x, y].Exists; y--) _windows[x, y] = window;
    }
}
