/*
 * Lays the levels out in rows of at most eight, each as a label with a clipped picture below it,
 * and saves the whole as a PNG. Every level gets a game of its own that paints into the shared
 * canvas, from which the shared painter draws it.
 */
using Lumo.LevelWorkshop.Games;
using SkiaSharp;

namespace Lumo.LevelWorkshop.Sheets;

/// <summary>Draws many levels side by side, as the player sees them at first.</summary>
internal static class SheetCommand
{
    private const int Width = 252, Height = 336, Gap = 6, LabelHeight = 20, MostColumns = 8;

    /// <summary>The top panel and the board; what the player holds ready below them is the same in all levels.</summary>
    private const float Shown = 0.83f;

    public static int Run(string output, string[] names)
    {
        var files = LevelStore.FilesOf(names);
        var columns = Math.Min(MostColumns, files.Count);
        var (width, height) = (Width + Gap, (int)(Height * Shown) + LabelHeight);
        // Rows are rounded up: 10 files in 8 columns need (10 + 7) / 8 = 2 rows, so the sheet is 8
        // * 258 + 6 = 2070 wide and 2 * 298 = 596 high.
        using var sheet = new SKBitmap(columns * width + Gap, (files.Count + columns - 1) / columns * height);
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(new SKColor(0x30, 0x2C, 0x40));
        using var painter = new Painter();
        using var font = new SKFont(SKTypeface.FromFamilyName("Quicksand", SKFontStyle.Bold), 14);
        using var ink = new SKPaint { Color = SKColors.White, IsAntialias = true };
        var world = new Canvas();
        for (var i = 0; i < files.Count; i++)
        {
            var (level, number) = LevelStore.Open(files[i]);
            var corner = new SKPoint(Gap + i % columns * width, i / columns * height);
            using var game = new LevelGame(level, number, seed: 1, watched: true);
            game.Paint(world, Width, Height);
            canvas.Save();
            canvas.ClipRect(SKRect.Create(corner.X, corner.Y + LabelHeight, Width, Height * Shown - Gap));
            // The painter gets the full height to keep the proportions; the clip above cuts off
            // the lower part and leaves the gap to the next row.
            painter.Draw(world, canvas, SKRect.Create(corner.X, corner.Y + LabelHeight, Width, Height));
            canvas.Restore();
            // The label takes what follows the first underscore, so the name must have one.
            canvas.DrawText($"{number} {level.Name!.Split('_', 2)[1]}", corner.X, corner.Y + 15, SKTextAlign.Left, font, ink);
        }
        using var png = sheet.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(output, png.ToArray());
        Console.WriteLine($"{output}: {files.Count} levels, {sheet.Width} x {sheet.Height}");
        return 0;
    }
}
