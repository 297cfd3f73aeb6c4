using System.Numerics;
using System.Runtime.InteropServices;

namespace Lumo.Engine;

/// <summary>
/// Takes down what a world shows as triangles and joins neighbours into batches. It is kept from picture to picture,
/// so that drawing the same things again allocates nothing.
/// </summary>
public sealed class Canvas
{
    private static readonly Area Whole = new(0, 0, 1, 1);

    private readonly List<Vertex> _vertices = new(6 * 1024);
    private readonly List<Batch> _batches = new(64);
    private Matrix3x2 _view;
    private Area _cut;

    /// <summary>The corners of all triangles, three for each.</summary>
    public ReadOnlySpan<Vertex> Vertices => CollectionsMarshal.AsSpan(_vertices);

    public ReadOnlySpan<Batch> Batches => CollectionsMarshal.AsSpan(_batches);

    /// <summary>What lies behind everything.</summary>
    public Color Background { get; internal set; }

    /// <summary>The part of the world that is looked at.</summary>
    internal Area View { get; private set; }

    /// <summary>Pixels of the screen in one world unit.</summary>
    internal float Density { get; private set; }

    internal void Clear()
    {
        _vertices.Clear();
        _batches.Clear();
        Background = Color.Black;
    }

    /// <summary>From here on, things are seen through this camera.</summary>
    internal void Look(Camera camera, Screen screen)
    {
        var size = new Vector2(camera.Width, camera.Height);
        var corner = camera.FromView(Vector2.Zero);
        View = new Area(corner.X, corner.Y, size.X, size.Y);
        Density = screen.Size.Y / size.Y;
        _view = Matrix3x2.CreateTranslation(-View.Centre) * Matrix3x2.CreateScale(new Vector2(2) / size);
        _cut = Whole;
    }

    /// <summary>From here on, only what lies inside a part of the world is seen; all of it for null.</summary>
    internal void Cut(Area? world)
    {
        if (world is not { } area)
        {
            _cut = Whole;
            return;
        }
        var from = Vector2.Clamp(Shares(new(area.X, area.Y)), Vector2.Zero, Vector2.One);
        var to = Vector2.Clamp(Shares(new(area.Right, area.Top)), Vector2.Zero, Vector2.One);
        _cut = new Area(from.X, from.Y, to.X - from.X, to.Y - from.Y);

        Vector2 Shares(Vector2 point) => (point - new Vector2(View.X, View.Y)) / new Vector2(View.Width, View.Height);
    }

    /// <summary>Moves a place by less than a pixel, so that one of its points lies on a corner of the screen's pixels.</summary>
    internal Matrix3x2 Align(Matrix3x2 place, Vector2 point)
    {
        var pixels = (Vector2.Transform(point, place) - new Vector2(View.X, View.Y)) * Density;
        place.Translation += (Vector2.Round(pixels) - pixels) / Density;
        return place;
    }

    /// <summary>Draws a picture at its own size.</summary>
    internal void Draw(Picture picture, in Matrix3x2 place, uint ink, Effect? effect = null)
    {
        var frame = picture.Frame;
        var bounds = picture.Bounds;
        var share = new Area(
            (bounds.X - frame.X) / frame.Width, (bounds.Y - frame.Y) / frame.Height, bounds.Width / frame.Width, bounds.Height / frame.Height);
        Draw(picture.Texture, effect, place, bounds, picture.Source, share, ink);
    }

    /// <summary>Draws a picture with its frame stretched to a size.</summary>
    internal void Draw(Picture picture, Vector2 size, in Matrix3x2 place, uint ink, Effect? effect)
    {
        var (frame, bounds, source, edges) = (picture.Frame, picture.Bounds, picture.Source, picture.Slice);
        var x = new StretchedAxis(
            new(frame.X, frame.Right), new(bounds.X, bounds.Right), new(edges.Left, edges.Right), new(source.X, source.Right), size.X);
        // pixels count downwards
        var y = new StretchedAxis(
            new(frame.Y, frame.Top), new(bounds.Y, bounds.Top), new(edges.Bottom, edges.Top), new(source.Top, source.Y), size.Y);
        for (var row = 0; row < 3; row++)
        {
            var (low, high) = (y.Places[row], y.Places[row + 1]);
            for (var column = 0; column < 3 && high > low; column++)
            {
                var (left, right) = (x.Places[column], x.Places[column + 1]);
                if (right <= left) continue;
                var area = new Area(left, low, right - left, high - low);
                var pixels = new Area(x.Pixels[column], y.Pixels[row + 1], x.Pixels[column + 1] - x.Pixels[column], y.Pixels[row] - y.Pixels[row + 1]);
                var share = new Area((left - x.Frame) / size.X, (low - y.Frame) / size.Y, area.Width / size.X, area.Height / size.Y);
                Draw(picture.Texture, effect, place, area, pixels, share, ink);
            }
        }
    }

    /// <summary>Draws a part of a texture as a rectangle.</summary>
    /// <param name="texture">Where it is cut from.</param>
    /// <param name="effect">Changes its colours, or null.</param>
    /// <param name="place">From the rectangle's space to the world.</param>
    /// <param name="area">The rectangle.</param>
    /// <param name="source">The part of the texture, in pixels.</param>
    /// <param name="share">The part of the picture's frame, for effects.</param>
    /// <param name="ink">See <see cref="Vertex"/>.</param>
    internal void Draw(Texture texture, Effect? effect, in Matrix3x2 place, in Area area, in Area source, in Area share, uint ink)
    {
        var matrix = place * _view;
        var right = new Vector2(matrix.M11, matrix.M12) * area.Width;
        var up = new Vector2(matrix.M21, matrix.M22) * area.Height;
        var corner = Vector2.Transform(new Vector2(area.X, area.Y), matrix);
        var reach = (Vector2.Abs(right) + Vector2.Abs(up)) / 2;
        var off = Vector2.Abs(corner + (right + up) / 2) - reach;
        if (ink == 0 || off.X >= 1 || off.Y >= 1) return;

        var texel = new Vector2(1f / texture.Width, 1f / texture.Height);
        var upperLeft = new Vector2(source.X, source.Y) * texel;
        var lowerRight = new Vector2(source.Right, source.Top) * texel;
        var a = new Vertex(corner, new(upperLeft.X, lowerRight.Y), new(share.X, share.Y), ink);
        var b = new Vertex(corner + right, lowerRight, new(share.Right, share.Y), ink);
        var c = new Vertex(corner + right + up, new(lowerRight.X, upperLeft.Y), new(share.Right, share.Top), ink);
        var d = new Vertex(corner + up, upperLeft, new(share.X, share.Top), ink);
        var corners = Add(texture, effect, 6);
        corners[5] = d;
        corners[4] = corners[2] = c;
        corners[1] = b;
        corners[3] = corners[0] = a;
    }

    /// <summary>Draws a triangle in plain colours.</summary>
    /// <param name="corners">Three corners in world units, each with its ink.</param>
    internal void Draw(ReadOnlySpan<(Vector2 Place, uint Ink)> corners)
    {
        var vertices = Add(Texture.White, null, corners.Length);
        for (var i = 0; i < corners.Length; i++)
            vertices[i] = new Vertex(Vector2.Transform(corners[i].Place, _view), new(0.5f), default, corners[i].Ink);
    }

    /// <summary>Makes room for vertices that belong to a texture and an effect, in the last batch if they fit there.</summary>
    private Span<Vertex> Add(Texture texture, Effect? effect, int count)
    {
        var first = _vertices.Count;
        var batches = CollectionsMarshal.AsSpan(_batches);
        if (batches.Length > 0 && batches[^1] is var last
            && ReferenceEquals(last.Texture, texture) && ReferenceEquals(last.Effect, effect) && last.Cut == _cut)
            batches[^1].Count += count;
        else
            _batches.Add(new Batch(texture, effect, _cut, first, count));
        CollectionsMarshal.SetCount(_vertices, first + count);
        return CollectionsMarshal.AsSpan(_vertices)[first..];
    }
}
