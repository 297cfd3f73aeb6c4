namespace Lumo.Engine;

/// <summary>Triangles in plain colours that run into each other.</summary>
public sealed class Mesh : Visual
{
    /// <summary>Several may share the same corners.</summary>
    public MeshCorner[] Corners { get; set; } = [];

    /// <summary>Numbers of corners, three for each triangle.</summary>
    public int[] Triangles { get; set; } = [];

    /// <summary>Becomes a number of rectangles.</summary>
    public void Cover(IEnumerable<Area> areas)
    {
        Corners = [.. areas.SelectMany(static area => (Vector2[])[new(area.X, area.Y), new(area.Right, area.Y), new(area.Right, area.Top), new(area.X, area.Top)])
            .Select(static corner => new MeshCorner(corner, Color.White))];
        Triangles = [.. Enumerable.Range(0, Corners.Length / 4).SelectMany(static area => (int[])[4 * area, 4 * area + 1, 4 * area + 2, 4 * area + 2, 4 * area + 3, 4 * area])];
    }

    internal override void Paint(Canvas canvas)
    {
        for (var triangle = 0; triangle < Triangles.Length; triangle += 3)
        {
            var (a, b, c) = (Triangles[triangle], Triangles[triangle + 1], Triangles[triangle + 2]);
            canvas.Draw([At(a), At(b), At(c)]);
            PaintRim(canvas, a, b, c);
            PaintRim(canvas, b, c, a);
            PaintRim(canvas, c, a, b);
        }
    }

    /// <summary>Lets a side that is an edge of the whole fade out over one pixel; it would be a row of steps otherwise.</summary>
    private void PaintRim(Canvas canvas, int from, int to, int inside)
    {
        if (IsShared(from, to)) return;
        var (a, b) = (At(from), At(to));
        var side = b.Place - a.Place;
        var outwards = new Vector2(side.Y, -side.X) / (side.Length() * canvas.Density);
        if (Vector2.Dot(outwards, At(inside).Place - a.Place) > 0) outwards = -outwards;
        canvas.Draw([a, b, (b.Place + outwards, 0), (b.Place + outwards, 0), (a.Place + outwards, 0), a]);
    }

    private bool IsShared(int from, int to)
    {
        var triangles = 0;
        for (var i = 0; i < Triangles.Length; i += 3)
            if (Triangles.AsSpan(i, 3) is var corners && corners.Contains(from) && corners.Contains(to))
                triangles++;
        return triangles > 1;
    }

    private (Vector2 Place, uint Ink) At(int corner) => (Object.ToWorld(Corners[corner].Place), (Corners[corner].Color * Color).ToInk());
}

/// <param name="Place">In local units.</param>
/// <param name="Color">At this corner.</param>
public readonly record struct MeshCorner(Vector2 Place, Color Color);
