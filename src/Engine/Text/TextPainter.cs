using System.Runtime.InteropServices;
using SkiaSharp;

namespace Lumo.Engine;

/// <summary>Paints placed letters into pixels.</summary>
internal static class TextPainter
{
    /// <summary>Paints a layout with a number of pixels for one world unit. Null when there is nothing to see.</summary>
    public static Picture? Paint(TextLayout layout, TextStyle style, Func<GlyphPlace, GlyphPose>? warp, float density)
    {
        using var letters = new Letters(layout, warp, density);
        if (letters.Count == 0) return null;
        var largest = layout.Runs.Max(static run => run.Size);
        var margin = (style.Weight / 2 + style.Outline) * largest * density + 1;
        var bounds = letters.Bounds;
        bounds.Inflate(margin, margin);
        bounds.Bottom += style.Depth * largest * density;
        // whole pixels, so that letters stand on the screen as they were painted
        var area = SKRectI.Ceiling(bounds, outwards: true);
        if (area.Width <= 0 || area.Height <= 0) return null;

        var pixels = new byte[area.Width * area.Height * 4];
        Draw(pixels, area, letters, style, density);
        var texture = new Texture(pixels, area.Width, area.Height);
        return new Picture
        {
            Name = "Text",
            Texture = texture,
            Source = new Area(0, 0, area.Width, area.Height),
            Bounds = new Area(area.Left / density, -area.Bottom / density, area.Width / density, area.Height / density),
            Frame = new Area(area.Left / density, -area.Bottom / density, area.Width / density, area.Height / density),
        };
    }

    private static void Draw(byte[] pixels, SKRectI area, Letters letters, TextStyle style, float density)
    {
        var pinned = GCHandle.Alloc(pixels, GCHandleType.Pinned);
        try
        {
            var info = new SKImageInfo(area.Width, area.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul);
            using var surface = SKSurface.Create(info, pinned.AddrOfPinnedObject(), area.Width * 4);
            surface.Canvas.Translate(-area.Left, -area.Top);
            Draw(surface.Canvas, letters, style, density);
        }
        finally
        {
            pinned.Free();
        }
    }

    private static void Draw(SKCanvas canvas, Letters letters, TextStyle style, float density)
    {
        using var paint = new SKPaint { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
        if (style.Outline > 0)
        {
            // the deep side is the outline itself, drawn further and further down
            var steps = (int)MathF.Ceiling(style.Depth * letters.Largest * density / 1.5f);
            for (var step = steps; step >= 0; step--)
                Layer(style.OutlineInk, 2 * style.Outline, steps == 0 ? 0 : style.Depth * step / steps, ownInk: false);
        }
        Layer(style.Ink, 0, 0, ownInk: true);

        void Layer(Color ink, float outline, float down, bool ownInk)
        {
            foreach (var (blob, size, own, shape) in letters.Blobs)
            {
                if (shape.IsColoured)
                {
                    if (ownInk) DrawColoured(canvas, blob);
                    continue;
                }
                var stroke = outline + (shape.IsDense ? 0 : style.Weight);
                paint.Color = Ink(ownInk && own is { } color ? color : ink);
                paint.Style = stroke > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
                paint.StrokeWidth = stroke * size * density;
                canvas.DrawText(blob, 0, down * size * density, paint);
            }
        }
    }

    /// <summary>Letters that bring their colours, as emoji do, have no outline; red and blue change places as in <see cref="Ink"/>.</summary>
    private static void DrawColoured(SKCanvas canvas, SKTextBlob blob)
    {
        using var swap = SKColorFilter.CreateColorMatrix([0, 0, 1, 0, 0, 0, 1, 0, 0, 0, 1, 0, 0, 0, 0, 0, 0, 0, 1, 0]);
        using var layer = new SKPaint { ColorFilter = SKImageInfo.PlatformColorType == SKColorType.Bgra8888 ? swap : null };
        using var paint = new SKPaint { IsAntialias = true };
        canvas.SaveLayer(layer);
        canvas.DrawText(blob, 0, 0, paint);
        canvas.Restore();
    }

    /// <summary>The platform's own order of colours is several times faster to paint; swapping red and blue here gives the order that textures have.</summary>
    private static SKColor Ink(Color color)
    {
        var (r, g, b, a) = (Part(color.R), Part(color.G), Part(color.B), Part(color.A));
        return SKImageInfo.PlatformColorType == SKColorType.Bgra8888 ? new SKColor(b, g, r, a) : new SKColor(r, g, b, a);

        static byte Part(float value) => (byte)Math.Clamp(MathF.Round(value * 255), 0, 255);
    }

    /// <summary>All letters of a layout, ready to be drawn in pixels.</summary>
    private sealed class Letters : IDisposable
    {
        public Letters(TextLayout layout, Func<GlyphPlace, GlyphPose>? warp, float density)
        {
            var bounds = SKRect.Empty;
            foreach (var run in layout.Runs)
            {
                if (run.Shape.Letters.Length == 0) continue;
                using var font = new SKFont(run.Shape.Face, run.Size * density)
                {
                    Subpixel = true,
                    LinearMetrics = true,
                    Hinting = SKFontHinting.None,
                    Edging = SKFontEdging.Antialias,
                };
                using var builder = new SKTextBlobBuilder();
                var places = new SKRotationScaleMatrix[run.Shape.Letters.Length];
                for (var i = 0; i < places.Length; i++)
                {
                    var at = run.At + new Vector2(run.Shape.Places[i] * run.Size, 0);
                    var pose = warp?.Invoke(new GlyphPlace(run.First + i, at)) ?? new GlyphPose(Vector2.Zero);
                    at += pose.Offset;
                    places[i] = SKRotationScaleMatrix.CreateDegrees(pose.Scale, -pose.Angle, at.X * density, -at.Y * density, 0, 0);
                }
                if (warp == null)
                    builder.AddPositionedRun(run.Shape.Letters, font, Array.ConvertAll(places, static place => new SKPoint(place.TX, place.TY)));
                else
                    builder.AddRotationScaleRun(run.Shape.Letters, font, places);
                if (builder.Build() is not { } blob) continue;
                Blobs.Add((blob, run.Size, run.Ink, run.Shape));
                Largest = MathF.Max(Largest, run.Size);
                bounds = bounds.IsEmpty ? blob.Bounds : SKRect.Union(bounds, blob.Bounds);
                Count += places.Length;
            }
            Bounds = bounds;
        }

        public List<(SKTextBlob Blob, float Size, Color? Ink, Fonts.Shape Shape)> Blobs { get; } = [];
        public SKRect Bounds { get; }
        public float Largest { get; }
        public int Count { get; }

        public void Dispose()
        {
            foreach (var (blob, _, _, _) in Blobs) blob.Dispose();
        }
    }
}
