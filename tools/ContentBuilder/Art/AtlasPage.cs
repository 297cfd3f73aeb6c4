using System.Globalization;
using System.Security.Cryptography;
using SkiaSharp;

namespace Lumo.ContentBuilder;

/// <summary>One texture with many pictures.</summary>
public sealed class AtlasPage(string file, SKSizeI size, IReadOnlyList<(Cutout Cutout, SKPointI Place)> parts)
{
    /// <summary>Pixels around each picture that repeat its edge, so that a scaled picture doesn't take colour from its neighbour.</summary>
    public const int Gutter = 2;

    private const int Version = 1;

    public Job Job => new(file, Fingerprint(), Make);

    private string Fingerprint() => string.Create(CultureInfo.InvariantCulture, $"page {Version} {size}\n")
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
        for (var y = -Gutter; y < height + Gutter; y++)
        {
            var from = cutout.Pixels.AsSpan(Math.Clamp(y, 0, height - 1) * width * 4, width * 4);
            var to = page.Slice((place.Y + Gutter + y) * pageRow + place.X * 4, (width + 2 * Gutter) * 4);
            from.CopyTo(to[(Gutter * 4)..]);
            for (var x = 0; x < Gutter; x++)
            {
                from[..4].CopyTo(to[(x * 4)..]);
                from[^4..].CopyTo(to[((Gutter + width + x) * 4)..]);
            }
        }
    }
}
