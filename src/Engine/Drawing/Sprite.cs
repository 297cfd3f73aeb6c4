namespace Lumo.Engine;

/// <summary>A picture in the world.</summary>
public sealed class Sprite(Picture? picture = null) : Visual
{
    /// <summary>What it shows; nothing for null.</summary>
    public Picture? Picture { get; set; } = picture;

    /// <summary>Drawn width and height in local units, or null for the picture's own size. Edges of a picture with stretch borders keep theirs.</summary>
    public Vector2? Size { get; set; }

    /// <summary>Adds light to what is behind instead of covering it.</summary>
    public bool Glows { get; set; }

    /// <summary>Changes how its pixels are coloured, or null.</summary>
    public Effect? Effect { get; set; }

    internal override void Paint(Canvas canvas)
    {
        if (Picture == null) return;
        if (Size is { } size) canvas.Draw(Picture, size, Object.Matrix, Color.ToInk(Glows), Effect);
        else canvas.Draw(Picture, Object.Matrix, Color.ToInk(Glows), Effect);
    }
}
