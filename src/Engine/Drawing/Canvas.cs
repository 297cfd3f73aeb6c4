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
    private readonly List<Piece> _pieces = new(1024);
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

    /// <summary>
    /// Shows things on their way between two pictures of the same world, for screens that are faster than its steps.
    /// What only the later one shows, and what has leapt there, stands where it is in that.
    /// </summary>
    /// <param name="before">What was painted before the last step.</param>
    /// <param name="after">What was painted after it.</param>
    /// <param name="progress">0 to 1 from the one to the other.</param>
    public void PaintBetween(Canvas before, Canvas after, float progress)
    {
        Clear();
        Background = after.Background;
        _batches.AddRange(after.Batches);
        _vertices.AddRange(after.Vertices);
        var all = CollectionsMarshal.AsSpan(_vertices);
        for (var i = 0; i < after._pieces.Count; i++)
        {
            var piece = after._pieces[i];
            if ((uint)piece.Before >= (uint)before._pieces.Count || !before._pieces[piece.Before].Shows(piece)) continue;
            var old = before.Vertices[before.RangeOf(piece.Before)];
            var own = all[after.RangeOf(i)];
            if (old.Length != own.Length || own.Length == 0 || !IsNear(old[0].Place, own[0].Place)) continue;
            for (var corner = 0; corner < own.Length; corner++)
                own[corner] = own[corner] with { Place = Vector2.Lerp(old[corner].Place, own[corner].Place, progress) };
        }

        // nothing flies over half of the screen in one step
        static bool IsNear(Vector2 a, Vector2 b) => Vector2.Abs(a - b) is { X: < 1, Y: < 1 };
    }

    internal void Clear()
    {
        _vertices.Clear();
        _batches.Clear();
        _pieces.Clear();
        Background = Color.Black;
    }

    /// <summary>Says what the next vertices belong to, so that it is found again in the next picture.</summary>
    /// <param name="owner">What is drawn.</param>
    /// <param name="number">Which part of it.</param>
    /// <param name="place">Where it stood in the last picture's list, and stands in this one's from now on.</param>
    internal void Begin(Visual owner, int number, ref int place)
    {
        _pieces.Add(new Piece(owner, number, _vertices.Count, place));
        place = _pieces.Count - 1;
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

    /// <summary>Draws what another canvas shows.</summary>
    /// <param name="other">What to draw.</param>
    /// <param name="move">Where that has gone, in the world.</param>
    /// <param name="alpha">Makes it fade.</param>
    internal void Draw(Canvas other, in Matrix3x2 move, float alpha)
    {
        if (!Matrix3x2.Invert(other._view, out var toWorld)) return;
        var matrix = toWorld * move * _view;
        var cut = _cut;
        foreach (var batch in other.Batches)
        {
            _cut = batch.Cut;
            var vertices = Add(batch.Texture, batch.Effect, batch.Count);
            for (var i = 0; i < batch.Count; i++)
            {
                var vertex = other._vertices[batch.First + i];
                vertices[i] = vertex with { Place = Vector2.Transform(vertex.Place, matrix), Ink = Fade(vertex.Ink, (uint)(alpha * 256)) };
            }
        }
        _cut = cut;

        // two bytes at a time
        static uint Fade(uint ink, uint share) => ((ink & 0xFF00FF) * share >> 8 & 0xFF00FF) | ((ink >> 8 & 0xFF00FF) * share & 0xFF00FF00);
    }

    private Range RangeOf(int piece) => _pieces[piece].First..(piece + 1 < _pieces.Count ? _pieces[piece + 1].First : _vertices.Count);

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

    /// <param name="Owner">What it shows.</param>
    /// <param name="Number">Which part of that.</param>
    /// <param name="First">Number of its first vertex.</param>
    /// <param name="Before">Its place in the list of the picture before.</param>
    private readonly record struct Piece(Visual Owner, int Number, int First, int Before)
    {
        public bool Shows(in Piece other) => ReferenceEquals(Owner, other.Owner) && Number == other.Number;
    }
}
