using SkiaSharp;

namespace Lumo.ContentBuilder;

/// <summary>Lays boxes out like words on a page, for sheets that people look at.</summary>
public static class Rows
{
    public const float Gap = 16;
    private const float WidestRow = 1560;

    /// <summary>Upper left corners of the boxes, and the size of it all.</summary>
    public static IReadOnlyList<SKPoint> Arrange(IEnumerable<SKSize> boxes, out SKSizeI size)
    {
        var places = new List<SKPoint>();
        float x = Gap, y = Gap, rowHeight = 0, width = 0;
        foreach (var box in boxes)
        {
            if (x > Gap && x + box.Width > WidestRow)
            {
                x = Gap;
                y += rowHeight + Gap;
                rowHeight = 0;
            }
            places.Add(new SKPoint(x, y));
            x += box.Width + Gap;
            width = Math.Max(width, x);
            rowHeight = Math.Max(rowHeight, box.Height);
        }
        size = new SKSizeI((int)MathF.Ceiling(width), (int)MathF.Ceiling(y + rowHeight + Gap));
        return places;
    }
}
