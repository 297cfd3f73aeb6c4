using System.Runtime.InteropServices;
using System.Security.Cryptography;
using SkiaSharp;

namespace Lumo.ContentBuilder;

/// <summary>One texture with many pictures.</summary>
public sealed class AtlasPage(string file, SKSizeI size, IReadOnlyList<(Cutout Cutout, SKPointI Place)> parts)
{
    /// <summary>
    /// Pixels around each picture that repeat its edge. Small things are drawn from copies of the texture at a half and a quarter
    /// of its size: with this width, and places that are multiples of it, even there no picture takes colour from its neighbour.
    /// </summary>
    public const int Gutter = 4;

    private const int Version = 2;

    public Job Job => new(file, Fingerprint(), Make);

    /// <summary>The room that a picture takes with its gutters.</summary>
    public static SKSizeI BoxOf(SKSizeI picture) => new(RoundUp(picture.Width) + 2 * Gutter, RoundUp(picture.Height) + 2 * Gutter);

    private static int RoundUp(int length) => (length + Gutter - 1) / Gutter * Gutter;

    private string Fingerprint() => $"page {Version} {size}\n"
        + string.Concat(parts.Select(part => $"{part.Place} {part.Cutout.Area.Size} {Convert.ToHexString(SHA256.HashData(part.Cutout.Pixels))}\n"));

    private byte[] Make()
    {
        using var page = new SKBitmap(new SKImageInfo(size.Width, size.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        page.Erase(SKColor.Empty);
        var pixels = page.GetPixelSpan();
        foreach (var (cutout, place) in parts)
            Copy(cutout, place, pixels, page.RowBytes);
        using var map = page.PeekPixels()!;
        // Measured with a full page: other filters and levels save little and take three times as long.
        using var png = map.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, 3));
        return png!.ToArray();
    }

    private static void Copy(Cutout cutout, SKPointI place, Span<byte> page, int pageRow)
    {
        var (width, height) = (cutout.Area.Width, cutout.Area.Height);
        var box = BoxOf(cutout.Area.Size);
        for (var y = 0; y < box.Height; y++)
        {
            var from = cutout.Pixels.AsSpan(Math.Clamp(y - Gutter, 0, height - 1) * width * 4, width * 4);
            var to = page.Slice((place.Y + y) * pageRow + place.X * 4, box.Width * 4);
            from.CopyTo(to[(Gutter * 4)..]);
            Fill(to[..(Gutter * 4)], from[..4]);
            Fill(to[((Gutter + width) * 4)..], from[^4..]);
        }
    }

    private static void Fill(Span<byte> pixels, ReadOnlySpan<byte> pixel) =>
        MemoryMarshal.Cast<byte, uint>(pixels).Fill(MemoryMarshal.Read<uint>(pixel));
}
