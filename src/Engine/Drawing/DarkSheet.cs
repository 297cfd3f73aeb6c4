namespace Lumo.Engine;

/// <summary>
/// Covers all that the camera shows, but for the holes in it. Holes that touch make one opening with round corners:
/// so a tutorial points at cells of a board.
/// </summary>
public sealed class DarkSheet : Visual
{
    private const int CornerPixels = 24;

    /// <summary>Radius of the corners of openings, in world units.</summary>
    private const float Rounding = 0.15f;

    /// <summary>Full in its upper left, cut away by a quarter of a disc around its lower right corner.</summary>
    private static readonly Texture Corner = DrawCorner();

    private readonly List<Area> _holes = [];
    private readonly List<float> _columns = [];
    private readonly List<float> _rows = [];

    public DarkSheet() => Color = Color.Black.WithAlpha(160 / 255f);

    internal override void Paint(Canvas canvas)
    {
        _holes.Clear();
        Collect(Object);
        Divide(canvas.View);
        var ink = Color.ToInk();
        for (var row = 0; row < _rows.Count - 1; row++)
        {
            var start = 0;
            for (var column = 0; column < _columns.Count; column++)
            {
                if (column < _columns.Count - 1 && !IsOpen(column, row)) continue;
                // closed cells side by side are one piece
                if (column > start) Fill(canvas, start, column, row, ink);
                start = column + 1;
                if (column < _columns.Count - 1) RoundCorners(canvas, column, row, ink);
            }
        }
    }

    private void Collect(SceneObject thing)
    {
        if (!thing.ActiveInScene) return;
        if (thing.Get<Hole>() is { Working: true } hole) _holes.Add(hole.Opening);
        foreach (var child in thing.Children) Collect(child);
    }

    /// <summary>Finds the lines along which holes begin and end. Between them a cell is either open or closed.</summary>
    private void Divide(Area view)
    {
        _columns.Clear();
        _rows.Clear();
        Add(_columns, view.X, view.Right, view.X, view.Right);
        Add(_rows, view.Y, view.Top, view.Y, view.Top);
        foreach (var hole in _holes)
        {
            Add(_columns, hole.X, hole.Right, view.X, view.Right);
            Add(_rows, hole.Y, hole.Top, view.Y, view.Top);
        }
        Tidy(_columns);
        Tidy(_rows);

        static void Add(List<float> lines, float from, float to, float least, float most)
        {
            if (from >= least) lines.Add(from);
            if (to <= most) lines.Add(to);
        }

        static void Tidy(List<float> lines)
        {
            lines.Sort();
            // neighbouring cells of a board share an edge but for the last digit
            for (var i = lines.Count - 1; i > 0; i--)
                if (lines[i] - lines[i - 1] < 0.001f)
                    lines.RemoveAt(i);
        }
    }

    private bool IsOpen(int column, int row)
    {
        if (column < 0 || row < 0 || column >= _columns.Count - 1 || row >= _rows.Count - 1) return false;
        var middle = new Vector2(_columns[column] + _columns[column + 1], _rows[row] + _rows[row + 1]) / 2;
        foreach (var hole in _holes)
            if (hole.Contains(middle))
                return true;
        return false;
    }

    private void Fill(Canvas canvas, int from, int to, int row, uint ink)
    {
        var area = new Area(_columns[from], _rows[row], _columns[to] - _columns[from], _rows[row + 1] - _rows[row]);
        canvas.Draw(Corner, null, Matrix3x2.Identity, area, new Area(0, 0, 1, 1), default, ink);
    }

    /// <summary>Fills those corners of an open cell where the opening ends on both sides.</summary>
    private void RoundCorners(Canvas canvas, int column, int row, uint ink)
    {
        var (left, right, low, high) = (_columns[column], _columns[column + 1], _rows[row], _rows[row + 1]);
        var size = MathF.Min(Rounding, MathF.Min(right - left, high - low) / 2);
        for (var corner = 0; corner < 4; corner++)
        {
            var (isRight, isLow) = (corner % 2 == 1, corner / 2 == 1);
            var (beside, above) = (column + (isRight ? 1 : -1), row + (isLow ? -1 : 1));
            if (IsOpen(beside, row) || IsOpen(column, above) || IsOpen(beside, above)) continue;
            var area = new Area(isRight ? right - size : left, isLow ? low : high - size, size, size);
            var (x, width) = isRight ? (CornerPixels, -CornerPixels) : (0, CornerPixels);
            var (y, height) = isLow ? (CornerPixels, -CornerPixels) : (0, CornerPixels);
            canvas.Draw(Corner, null, Matrix3x2.Identity, area, new Area(x, y, width, height), default, ink);
        }
    }

    private static Texture DrawCorner()
    {
        var pixels = new byte[CornerPixels * CornerPixels * 4];
        for (var y = 0; y < CornerPixels; y++)
            for (var x = 0; x < CornerPixels; x++)
            {
                var distance = new Vector2(CornerPixels - x - 0.5f, CornerPixels - y - 0.5f).Length();
                var cover = (byte)(Math.Clamp(distance - CornerPixels + 0.5f, 0, 1) * 255);
                pixels.AsSpan((y * CornerPixels + x) * 4, 4).Fill(cover);
            }
        return new Texture(pixels, CornerPixels, CornerPixels);
    }
}
