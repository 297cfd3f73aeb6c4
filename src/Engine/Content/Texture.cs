namespace Lumo.Engine;

/// <summary>
/// Pixels that pictures are cut from: a packaged file that the window loads when it is first drawn,
/// or pixels made while the game runs. The engine never decodes a packaged one, so tests need no files.
/// </summary>
public sealed class Texture
{
    /// <summary>A single white pixel, for what has a colour of its own.</summary>
    public static readonly Texture White = new([255, 255, 255, 255], 1, 1);

    public Texture(string file, int width, int height)
    {
        File = file;
        Width = width;
        Height = height;
    }

    /// <summary>Pixels from the running game: 4 bytes each, red, green, blue, alpha, colours multiplied by alpha, top row first.</summary>
    public Texture(byte[] pixels, int width, int height)
    {
        if (pixels.Length != width * height * 4)
            throw new ArgumentException($"{width} x {height} pixels need {width * height * 4} bytes, not {pixels.Length}.");
        Pixels = pixels;
        Width = width;
        Height = height;
    }

    /// <summary>Path below the content folder, or null for pixels made at run time.</summary>
    public string? File { get; }

    public byte[]? Pixels { get; }
    public int Width { get; }
    public int Height { get; }
}
