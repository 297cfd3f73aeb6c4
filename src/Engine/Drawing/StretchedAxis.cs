namespace Lumo.Engine;

/// <summary>
/// One axis of a picture that is drawn at another size. It has up to three parts, of which only the middle one
/// stretches; parts without a length are left out.
/// </summary>
internal readonly struct StretchedAxis
{
    /// <param name="frame">Where the picture's frame begins and ends.</param>
    /// <param name="bounds">Where its pixels begin and end.</param>
    /// <param name="edges">Lengths at both ends that keep their size.</param>
    /// <param name="pixels">Where the pixels begin and end in the texture.</param>
    /// <param name="size">Wanted length of the frame.</param>
    public StretchedAxis(Vector2 frame, Vector2 bounds, Vector2 edges, Vector2 pixels, float size)
    {
        var scale = size / (frame.Y - frame.X);
        Frame = frame.X * scale;
        var fixedLength = edges.X + edges.Y;
        if (fixedLength <= 0)
        {
            Places = new Vector4(bounds.X, bounds.X, bounds.Y, bounds.Y) * scale;
            Pixels = new Vector4(pixels.X, pixels.X, pixels.Y, pixels.Y);
            return;
        }
        // what the pixels leave free of the frame, or cover outside of it, stays as it is
        var start = frame.X * scale + bounds.X - frame.X;
        var end = frame.Y * scale + bounds.Y - frame.Y;
        // a middle that would be pressed together, and get blurred, hides what there is no room for: its ends join the edges
        var room = end - start - fixedLength;
        if (room > 0 && room < bounds.Y - bounds.X - fixedLength) edges += new Vector2(room / 2);
        var density = (pixels.Y - pixels.X) / (bounds.Y - bounds.X);
        Pixels = new Vector4(pixels.X, pixels.X + edges.X * density, pixels.Y - edges.Y * density, pixels.Y);
        // too short for its edges, it presses both together
        edges *= MathF.Min(1, MathF.Max(0, end - start) / (edges.X + edges.Y));
        Places = new Vector4(start, start + edges.X, end - edges.Y, end);
    }

    /// <summary>Where the parts begin and end, in local units.</summary>
    public Vector4 Places { get; }

    /// <summary>The same in the texture.</summary>
    public Vector4 Pixels { get; }

    /// <summary>Where the stretched frame begins.</summary>
    public float Frame { get; }
}
