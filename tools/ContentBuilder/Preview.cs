using SkiaSharp;

namespace Lumo.ContentBuilder;

/// <summary>Draws the pictures of one file side by side with their names, for the eyes of whoever is drawing them.</summary>
public static class Preview
{
    private const float LabelHeight = 26;

    public static void Write(string file, string output, float scale, SKColor back, IReadOnlyCollection<string> symbols)
    {
        file = Path.GetFullPath(file);
        var folder = Path.GetDirectoryName(file)!;
        var shared = SharedArt.Load(Path.GetDirectoryName(folder) ?? folder);
        var art = ArtFile.Load(file);
        var pictures = PictureSource.Of(art).ToList();
        foreach (var name in symbols)
            if (!pictures.Exists(picture => picture.Id == name))
                throw new ContentFault(file, $"no picture has the id \"{name}\"");
        if (symbols.Count > 0) pictures.RemoveAll(picture => !symbols.Contains(picture.Id));
        if (pictures.Count == 0) throw new ContentFault(file, "there is no <symbol> outside of <defs>, so no picture");
        using var sheet = Draw(pictures, shared, scale, back);
        using var png = sheet.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(output, png.ToArray());
        Console.WriteLine($"{output}: {pictures.Count} pictures, {sheet.Width} x {sheet.Height}");
    }

    private static SKBitmap Draw(List<PictureSource> pictures, SharedArt shared, float scale, SKColor back)
    {
        var drawings = SideBySide.Map(pictures, picture => PictureRenderer.Draw(picture, PictureDocument.Write(picture, shared), scale));
        var frames = pictures.Select(picture => Scale(picture.Frame, picture, scale)).ToList();
        // Of the margin around a frame only what something stands in.
        var shown = drawings.Select((drawing, i) => SKRectI.Union(SKRectI.Ceiling(frames[i]), Cutout.From(drawing)?.Area ?? SKRectI.Empty)).ToList();

        using var font = new SKFont(SKTypeface.FromFamilyName("Quicksand", SKFontStyle.Bold), 18);
        var places = Rows.Arrange(shown.Select((area, i) =>
            new SKSize(Math.Max(area.Width, font.MeasureText(pictures[i].Id)), area.Height + LabelHeight)), out var size);

        var sheet = new SKBitmap(size.Width, size.Height);
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(back);
        var isBright = 0.3f * back.Red + 0.6f * back.Green + 0.1f * back.Blue > 140;
        var ink = isBright ? SKColors.Black : SKColors.White;
        using var label = new SKPaint { Color = ink, IsAntialias = true };
        using var line = new SKPaint { Color = ink.WithAlpha(70), IsStroke = true };
        for (var i = 0; i < drawings.Length; i++)
        {
            canvas.DrawText(pictures[i].Id, places[i].X, places[i].Y + shown[i].Height + 20, SKTextAlign.Left, font, label);
            canvas.Save();
            canvas.Translate(places[i].X - shown[i].Left, places[i].Y - shown[i].Top);
            canvas.DrawBitmap(drawings[i], 0, 0, SKSamplingOptions.Default);
            DrawFrame(canvas, frames[i], pictures[i].Slice, scale, line);
            if (pictures[i].Slice == SKRect.Empty) MarkCuts(canvas, drawings[i]);
            canvas.Restore();
            drawings[i].Dispose();
        }
        return sheet;
    }

    /// <summary>A red line along each side at which something solid is cut off. What tiles is meant to be, a toy's ear is not.</summary>
    private static void MarkCuts(SKCanvas canvas, SKBitmap drawing)
    {
        using var red = new SKPaint { Color = SKColors.Red, IsStroke = true, StrokeWidth = 2 };
        var (width, height) = (drawing.Width, drawing.Height);
        foreach (var side in new SKRectI[] { new(0, 0, width, 1), new(0, height - 1, width, height), new(0, 0, 1, height), new(width - 1, 0, width, height) })
            if (HasSolid(drawing, side))
                canvas.DrawRect(side, red);
    }

    private static bool HasSolid(SKBitmap drawing, SKRectI area)
    {
        for (var y = area.Top; y < area.Bottom; y++)
            for (var x = area.Left; x < area.Right; x++)
                if (drawing.GetPixel(x, y).Alpha > 100)
                    return true;
        return false;
    }

    private static SKRect Scale(SKRect area, PictureSource picture, float scale) => SKRect.Create(
        (area.Left - picture.Canvas.Left) * scale, (area.Top - picture.Canvas.Top) * scale, area.Width * scale, area.Height * scale);

    /// <summary>The frame, and the lines along which the picture stretches.</summary>
    private static void DrawFrame(SKCanvas canvas, SKRect frame, SKRect slice, float scale, SKPaint line)
    {
        canvas.DrawRect(frame, line);
        if (slice == SKRect.Empty) return;
        foreach (var x in new[] { frame.Left + slice.Left * scale, frame.Right - slice.Right * scale })
            canvas.DrawLine(x, frame.Top, x, frame.Bottom, line);
        foreach (var y in new[] { frame.Top + slice.Top * scale, frame.Bottom - slice.Bottom * scale })
            canvas.DrawLine(frame.Left, y, frame.Right, y, line);
    }
}
