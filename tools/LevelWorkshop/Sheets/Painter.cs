/*
 * Turns the batches of triangles in a canvas into Skia drawing calls. The public Draw clips to the
 * target rectangle and hands each batch its own slice of the vertices; the private one converts
 * these to picture coordinates and draws them in the order of the batches. Images come from a
 * cache that is filled at first use and lives until Dispose, so one painter can serve many
 * pictures.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Lumo.LevelWorkshop.Sheets;

/// <summary>Draws what a world shows without a graphics card. Effects are left out, and so are lights.</summary>
internal sealed class Painter : IDisposable
{
    /// <summary>The textures are made for whole screens; much smaller copies keep small pictures calm.</summary>
    private const int Shrinking = 3;

    private readonly Dictionary<Texture, SKImage> _images = [];

    /// <summary>Draws into a rectangle.</summary>
    public void Draw(Canvas world, SKCanvas canvas, SKRect place)
    {
        canvas.Save();
        canvas.ClipRect(place);
        foreach (var batch in world.Batches) Draw(batch, world.Vertices.Slice(batch.First, batch.Count), canvas, place);
        canvas.Restore();
    }

    private void Draw(Batch batch, ReadOnlySpan<Vertex> vertices, SKCanvas canvas, SKRect place)
    {
        if (batch.Cut.Width <= 0 || batch.Cut.Height <= 0) return;
        var image = ImageOf(batch.Texture);
        var (places, texels, inks) = (new SKPoint[vertices.Length], new SKPoint[vertices.Length], new SKColor[vertices.Length]);
        for (var i = 0; i < vertices.Length; i++)
        {
            // Places run from -1 to 1 with y upwards, the picture's y downwards. In a rectangle
            // 252 x 336 at the origin, (-1, 1) becomes (0, 0) and (0, 0) becomes (126, 168).
            places[i] = new(place.Left + (vertices[i].Place.X + 1) / 2 * place.Width, place.Top + (1 - vertices[i].Place.Y) / 2 * place.Height);
            // Texels are fractions, so multiplying by the size of the shrunken image still hits
            // the same spot of the texture.
            texels[i] = new(vertices[i].Texel.X * image.Width, vertices[i].Texel.Y * image.Height);
            inks[i] = ColorOf(vertices[i].Ink);
        }
        using var shader = image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        using var paint = new SKPaint { Shader = shader, IsAntialias = true };
        canvas.Save();
        // The cut is in fractions with y upwards, hence its Top gives the upper edge. This clip
        // narrows the one around the whole rectangle, and Restore lifts it before the next batch.
        canvas.ClipRect(new SKRect(
            place.Left + batch.Cut.X * place.Width, place.Top + (1 - batch.Cut.Top) * place.Height,
            place.Left + batch.Cut.Right * place.Width, place.Top + (1 - batch.Cut.Y) * place.Height));
        canvas.DrawVertices(SKVertexMode.Triangles, places, texels, inks, SKBlendMode.Modulate, null, paint);
        canvas.Restore();
    }

    /// <summary>Inks are multiplied by their alpha, which is 0 for those that only add light.</summary>
    private static SKColor ColorOf(uint ink)
    {
        var alpha = ink >> 24;
        // Skia wants colours that aren't multiplied yet: a part of 64 at alpha 128 becomes 64 *
        // 255 / 128 = 127. A part above its alpha is held at 255. Alpha 0 can't be divided by and
        // gives an empty colour, with which Modulate draws nothing.
        return alpha == 0 ? SKColors.Empty : new SKColor(Part(0), Part(8), Part(16), (byte)alpha);

        byte Part(int shift) => (byte)Math.Min(255, (ink >> shift & 255) * 255 / alpha);
    }

    private SKImage ImageOf(Texture texture)
    {
        if (_images.TryGetValue(texture, out var image)) return image;
        return _images[texture] = texture.File is { } file ? Read(Path.Combine(ContentFolder.Find(), file)) : FromPixels(texture);
    }

    private static SKImage Read(string file)
    {
        using var whole = SKBitmap.Decode(file);
        var info = whole.Info.WithSize(whole.Width / Shrinking, whole.Height / Shrinking);
        using var small = whole.Resize(info, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return SKImage.FromBitmap(small);
    }

    private static SKImage FromPixels(Texture texture)
    {
        var pixels = GCHandle.Alloc(texture.Pixels, GCHandleType.Pinned);
        try
        {
            // The pixels are copied during this call, so they need to stay pinned only until it
            // returns.
            return SKImage.FromPixelCopy(new SKImageInfo(texture.Width, texture.Height, SKColorType.Rgba8888, SKAlphaType.Premul), pixels.AddrOfPinnedObject());
        }
        finally
        {
            pixels.Free();
        }
    }

    public void Dispose()
    {
        foreach (var image in _images.Values) image.Dispose();
    }
}
