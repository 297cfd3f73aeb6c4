using SkiaSharp;
using Svg.Skia;

namespace Lumo.ContentBuilder;

/// <summary>Turns a picture's SVG document into pixels.</summary>
public static class PictureRenderer
{
    /// <summary>Draws a document as it stands, with so many pixels for one SVG unit.</summary>
    public static SKBitmap Draw(string document, SKSize size, float density)
    {
        var bitmap = new SKBitmap(new SKImageInfo(
            (int)Math.Ceiling(size.Width * density), (int)Math.Ceiling(size.Height * density), SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        canvas.Scale(density);
        using var svg = new SKSvg();
        canvas.DrawPicture(svg.FromSvg(document));
        return bitmap;
    }
}
