using System.IO.Compression;
using SkiaSharp;

namespace Lumo.ContentBuilder;

/// <summary>What is left of a drawn picture once its empty margins are gone, and where in the drawing it was.</summary>
/// <param name="Area">The part of the drawing that is kept, in pixels.</param>
/// <param name="Pixels">Its pixels, row by row: red, green, blue, alpha, colours multiplied by alpha.</param>
public sealed record Cutout(SKRectI Area, byte[] Pixels)
{
    /// <summary>Nobody sees a fainter pixel than this, but the ends of blurs have many.</summary>
    private const byte FaintestAlpha = 3;

    /// <summary>Cuts off the empty margins, or returns null when nothing is there at all.</summary>
    public static Cutout? From(SKBitmap drawing)
    {
        var pixels = drawing.GetPixelSpan();
        int left = drawing.Width, right = 0, top = drawing.Height, bottom = 0;
        for (var y = 0; y < drawing.Height; y++)
            for (var x = 0; x < drawing.Width; x++)
                if (pixels[y * drawing.RowBytes + x * 4 + 3] >= FaintestAlpha)
                {
                    left = Math.Min(left, x);
                    right = Math.Max(right, x + 1);
                    top = Math.Min(top, y);
                    bottom = y + 1;
                }
        if (right == 0) return null;

        // One empty pixel stays around it, so that a soft edge remains soft when the picture is turned or scaled.
        var area = SKRectI.Intersect(new SKRectI(left - 1, top - 1, right + 1, bottom + 1), drawing.Info.Rect);
        var kept = new byte[area.Width * area.Height * 4];
        for (var y = 0; y < area.Height; y++)
            pixels.Slice((area.Top + y) * drawing.RowBytes + area.Left * 4, area.Width * 4).CopyTo(kept.AsSpan(y * area.Width * 4));
        return new Cutout(area, kept);
    }

    public byte[] Pack()
    {
        var packed = new MemoryStream();
        using (var writer = new BinaryWriter(packed, System.Text.Encoding.UTF8, leaveOpen: true))
            foreach (var side in new[] { Area.Left, Area.Top, Area.Right, Area.Bottom })
                writer.Write(side);
        using (var deflate = new DeflateStream(packed, CompressionLevel.Optimal, leaveOpen: true))
            deflate.Write(Pixels);
        return packed.ToArray();
    }

    public static Cutout Unpack(byte[] packed)
    {
        var stream = new MemoryStream(packed);
        using var reader = new BinaryReader(stream);
        var area = new SKRectI(reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32());
        var pixels = new byte[area.Width * area.Height * 4];
        using var deflate = new DeflateStream(stream, CompressionMode.Decompress);
        deflate.ReadExactly(pixels);
        return new Cutout(area, pixels);
    }
}
