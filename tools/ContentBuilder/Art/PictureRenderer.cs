using SkiaSharp;
using Svg.Skia;

namespace Lumo.ContentBuilder;

/// <summary>Turns a picture's SVG document into pixels.</summary>
public static class PictureRenderer
{
    /// <summary>To be raised whenever the same document comes out differently, so that kept results are made again.</summary>
    private const int Version = 1;

    /// <summary>Says all that the drawn pixels depend on.</summary>
    public static string Fingerprint(PictureSource picture, string document) => $"picture {Version} {(picture.IsQuiet ? Quietness.Version : 0)} {picture.Density} {document}";

    /// <summary>Draws a picture from its document, with so many pixels for one SVG unit.</summary>
    public static SKBitmap Draw(PictureSource picture, string document, float density)
    {
        var size = PixelSize(picture, density);
        var drawing = new SKBitmap(new SKImageInfo(size.Width, size.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(drawing);
        canvas.Clear();
        canvas.Scale(density);
        using var svg = new SKSvg();
        canvas.DrawPicture(svg.FromSvg(document));
        if (!picture.IsQuiet) return drawing;
        using (drawing)
            return Quietness.Of(drawing);
    }

    public static SKSizeI PixelSize(PictureSource picture, float density) =>
        new((int)Math.Ceiling(picture.Canvas.Width * density), (int)Math.Ceiling(picture.Canvas.Height * density));
}
