using SkiaSharp;

namespace Lumo.ContentBuilder;

/// <summary>Draws the pictures of one file side by side with their names, for the eyes of whoever is drawing them.</summary>
public static class Preview
{
    private const float Gap = 24;
    private const float LabelHeight = 34;
    private const float WidestRow = 1600;

    public static void Write(string file, string output, float scale, SKColor back, IReadOnlyCollection<string> symbols)
    {
        file = Path.GetFullPath(file);
        var folder = Path.GetDirectoryName(file)!;
        var shared = SharedArt.Load(Path.GetDirectoryName(folder) ?? folder);
        var art = ArtFile.Load(file);
        foreach (var name in symbols)
            if (!art.Symbols.Any(symbol => symbol.Attribute("id")?.Value == name))
                throw new ContentFault(file, $"no picture has the id \"{name}\"");

        var pictures = art.Symbols.Select(symbol => new PictureSource(art, symbol, Path.GetFileName(folder)))
            .Where(picture => symbols.Count == 0 || symbols.Contains(picture.Id)).ToList();
        if (pictures.Count == 0) throw new ContentFault(file, "there is no <symbol> outside of <defs>, so no picture");
        using var sheet = Draw(pictures, shared, scale, back);
        using var png = sheet.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(output, png.ToArray());
        Console.WriteLine($"{output}: {pictures.Count} pictures, {sheet.Width} x {sheet.Height}");
    }

    private static SKBitmap Draw(List<PictureSource> pictures, SharedArt shared, float scale, SKColor back)
    {
        var drawn = pictures.AsParallel().AsOrdered()
            .Select(picture => PictureRenderer.Draw(PictureDocument.Write(picture, shared), picture.Canvas.Size, scale)).ToList();
        using var font = new SKFont(SKTypeface.FromFamilyName("Quicksand", SKFontStyle.Bold), 18);
        var places = Arrange(drawn.Select((bitmap, i) =>
            new SKSize(Math.Max(bitmap.Width, font.MeasureText(pictures[i].Id)), bitmap.Height + LabelHeight)), out var size);

        var sheet = new SKBitmap((int)size.Width, (int)size.Height);
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(back);
        var bright = 0.3f * back.Red + 0.6f * back.Green + 0.1f * back.Blue > 140;
        var ink = bright ? SKColors.Black : SKColors.White;
        using var label = new SKPaint { Color = ink, IsAntialias = true };
        using var line = new SKPaint { Color = ink.WithAlpha(70), IsStroke = true };
        for (var i = 0; i < drawn.Count; i++)
        {
            canvas.DrawBitmap(drawn[i], places[i], SKSamplingOptions.Default);
            DrawFrame(canvas, pictures[i], places[i], scale, line);
            canvas.DrawText(pictures[i].Id, places[i].X, places[i].Y + drawn[i].Height + LabelHeight - 12, SKTextAlign.Left, font, label);
            drawn[i].Dispose();
        }
        return sheet;
    }

    /// <summary>The picture's frame, and the lines along which it stretches.</summary>
    private static void DrawFrame(SKCanvas canvas, PictureSource picture, SKPoint corner, float scale, SKPaint line)
    {
        var frame = picture.Frame;
        frame.Offset(-picture.Canvas.Left, -picture.Canvas.Top);
        frame = SKRect.Create(corner.X + frame.Left * scale, corner.Y + frame.Top * scale, frame.Width * scale, frame.Height * scale);
        canvas.DrawRect(frame, line);
        var slice = picture.Slice;
        foreach (var x in new[] { frame.Left + slice.Left * scale, frame.Right - slice.Right * scale })
            canvas.DrawLine(x, frame.Top, x, frame.Bottom, line);
        foreach (var y in new[] { frame.Top + slice.Top * scale, frame.Bottom - slice.Bottom * scale })
            canvas.DrawLine(frame.Left, y, frame.Right, y, line);
    }

    /// <summary>Upper left corners of boxes laid out in rows, and the size of it all.</summary>
    private static List<SKPoint> Arrange(IEnumerable<SKSize> boxes, out SKSize size)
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
        size = new SKSize(width, y + rowHeight + Gap);
        return places;
    }
}
