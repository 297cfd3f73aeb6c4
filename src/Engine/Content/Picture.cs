namespace Lumo.Engine;

/// <summary>
/// A picture to show: a part of a texture and the place it takes around its pivot, in world units.
/// Empty margins are cut off when the content is built, so <see cref="Bounds"/> can be smaller than <see cref="Frame"/>,
/// or larger where a glow leaves the frame.
/// </summary>
public sealed class Picture
{
    /// <summary>Pixels of a picture that are one world unit, unless its source says otherwise.</summary>
    public const float DesignPixelsPerUnit = 100;

    /// <summary>A white square of one world unit, to be stretched and coloured.</summary>
    public static readonly Picture White = Whole("White", Texture.White, 1);

    /// <summary>Folder and name, for example "Items/Crate3".</summary>
    public required string Name { get; init; }

    public required Texture Texture { get; init; }

    /// <summary>The part of the texture, in pixels from its upper left corner.</summary>
    public required Area Source { get; init; }

    /// <summary>What that part covers, in world units around the pivot, y upwards.</summary>
    public required Area Bounds { get; init; }

    /// <summary>The frame that the artist drew in, in world units around the pivot, y upwards.</summary>
    public required Area Frame { get; init; }

    /// <summary>Width and height of the frame. A picture stretched to some size has a frame of that size.</summary>
    public Vector2 Size => new(Frame.Width, Frame.Height);

    /// <summary>
    /// Widths that keep their size when the picture is stretched, in world units inwards from the edges of <see cref="Bounds"/>;
    /// all 0 when everything stretches.
    /// </summary>
    public Edges Slice { get; init; }

    public override string ToString() => Name;

    /// <summary>A picture of a whole texture with its pivot in the centre.</summary>
    public static Picture Whole(string name, Texture texture, float pixelsPerUnit = DesignPixelsPerUnit)
    {
        var size = new Vector2(texture.Width, texture.Height) / pixelsPerUnit;
        var frame = new Area(-size.X / 2, -size.Y / 2, size.X, size.Y);
        return new Picture
        {
            Name = name,
            Texture = texture,
            Source = new Area(0, 0, texture.Width, texture.Height),
            Bounds = frame,
            Frame = frame,
        };
    }
}

/// <summary>A rectangle by its corner with the lowest coordinates and its size.</summary>
public readonly record struct Area(float X, float Y, float Width, float Height)
{
    public float Right => X + Width;
    public float Top => Y + Height;
    public Vector2 Centre => new(X + Width / 2, Y + Height / 2);

    /// <summary>What it has in common with another one; without size when they lie apart.</summary>
    public Area Common(Area other)
    {
        var (x, y) = (MathF.Max(X, other.X), MathF.Max(Y, other.Y));
        return new Area(x, y, MathF.Max(0, MathF.Min(Right, other.Right) - x), MathF.Max(0, MathF.Min(Top, other.Top) - y));
    }

    public bool Contains(Vector2 point) => point.X >= X && point.X <= Right && point.Y >= Y && point.Y <= Top;
}

/// <summary>Widths along the four sides.</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom)
{
    public static Edges All(float width) => new(width, width, width, width);
}
