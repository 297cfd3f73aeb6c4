using SkiaSharp;

namespace Lumo.ContentBuilder;

/// <summary>A picture with its place on a finished texture.</summary>
/// <param name="Picture">What it shows.</param>
/// <param name="Texture">The texture's file below the content folder.</param>
/// <param name="Source">The part of the texture, in pixels.</param>
/// <param name="Area">The same part in the drawing that the picture was cut from.</param>
public sealed record PlacedPicture(PictureSource Picture, string Texture, SKRectI Source, SKRectI Area)
{
    /// <summary>What the part covers in the picture's own SVG units.</summary>
    public SKRect Bounds => SKRect.Create(
        Picture.Canvas.Left + Area.Left / Picture.Density, Picture.Canvas.Top + Area.Top / Picture.Density,
        Area.Width / Picture.Density, Area.Height / Picture.Density);

    /// <summary>
    /// Widths that keep their size, measured from the sides of <see cref="Bounds"/> instead of the frame's,
    /// since margins were cut off or a glow stands out.
    /// </summary>
    public SKRect Slice
    {
        get
        {
            var (slice, frame, bounds) = (Picture.Slice, Picture.Frame, Bounds);
            if (slice == SKRect.Empty) return slice;
            return new SKRect(
                Math.Max(0, frame.Left + slice.Left - bounds.Left), Math.Max(0, frame.Top + slice.Top - bounds.Top),
                Math.Max(0, bounds.Right - frame.Right + slice.Right), Math.Max(0, bounds.Bottom - frame.Bottom + slice.Bottom));
        }
    }
}
