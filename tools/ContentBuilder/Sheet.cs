using SkiaSharp;

namespace Lumo.ContentBuilder;

/// <summary>
/// Shows the pictures of the board as a player sees them: at the size they have in play and at half of it,
/// on dark and on light ground. The cubes stand first, once more without their colours.
/// </summary>
public static class Sheet
{
    /// <summary>Pixels of a cell of the board in a window of ordinary size.</summary>
    private const float CellSize = 74;

    private const float Gap = 8;
    private const float LabelHeight = 20;

    private static readonly string[] BoardFolders = ["Items", "Board", "Boosters"];
    private static readonly string[] Cubes =
        ["SolidColorYellow", "SolidColorRed", "SolidColorBlue", "SolidColorGreen", "SolidColorPurple", "SolidColorOrange"];
    private static readonly SKColor[] Grounds = [new(0x2B, 0x21, 0x68), new(0xE9, 0xDF, 0xF2)];

    /// <param name="words">Only pictures with one of these in their name; all if there are none.</param>
    public static void Write(string artFolder, string output, ResultCache cache, IReadOnlyCollection<string> words)
    {
        var cutter = new PictureCutter(SharedArt.Load(artFolder), cache);
        var pictures = PictureSource.ReadAll(artFolder)
            .Where(picture => BoardFolders.Contains(picture.Folder) && !picture.HasOwnFile)
            .Where(picture => words.Count == 0 || words.Any(word => picture.Name.Contains(word, StringComparison.OrdinalIgnoreCase)))
            .OrderBy(picture => picture.Name, StringComparer.Ordinal).ToList();
        if (pictures.Count == 0) throw new ContentFault(artFolder, "there are no such pictures of the board");

        var tiles = pictures.Zip(SideBySide.Map(pictures, cutter.Cut), (picture, cutout) => new Tile(picture.Id, Array.IndexOf(Cubes, picture.Member), Shrink(picture, cutout))).ToList();
        var cubes = tiles.Where(tile => tile.Cube >= 0).OrderBy(tile => tile.Cube).ToList();
        using var sheet = Draw([.. cubes, .. cubes.Select(cube => cube with { IsGrey = true }), .. tiles.Except(cubes)]);
        using var png = sheet.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(output, png.ToArray());
        Console.WriteLine($"{output}: {pictures.Count} pictures, {sheet.Width} x {sheet.Height}");
    }

    /// <summary>A picture at the size of play, taken from the pixels of its texture as in the game.</summary>
    private static SKBitmap Shrink(PictureSource picture, Cutout cutout)
    {
        using var image = SKImage.FromPixelCopy(new SKImageInfo(cutout.Area.Width, cutout.Area.Height, SKColorType.Rgba8888, SKAlphaType.Premul), cutout.Pixels);
        return Shrink(image, CellSize / picture.Unit / picture.Density);
    }

    private static SKBitmap Shrink(SKImage image, float scale)
    {
        var small = new SKBitmap((int)Math.Ceiling(image.Width * scale), (int)Math.Ceiling(image.Height * scale));
        using var canvas = new SKCanvas(small);
        canvas.Clear();
        canvas.DrawImage(image, SKRect.Create(image.Width * scale, image.Height * scale), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return small;
    }

    private static SKBitmap Draw(IReadOnlyList<Tile> tiles)
    {
        using var font = new SKFont(SKTypeface.FromFamilyName("Quicksand", SKFontStyle.Bold), 13);
        using var ink = new SKPaint { Color = SKColors.White, IsAntialias = true };
        var places = Rows.Arrange(tiles.Select(tile =>
            new SKSize(Math.Max(tile.GroundSize.Width * Grounds.Length, font.MeasureText(tile.Label)), tile.GroundSize.Height + LabelHeight)), out var size);

        var sheet = new SKBitmap(size.Width, size.Height);
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(new SKColor(0x50, 0x50, 0x58));
        foreach (var (tile, place) in tiles.Zip(places))
        {
            for (var i = 0; i < Grounds.Length; i++)
                DrawOn(Grounds[i], canvas, tile, SKRect.Create(place + new SKSize(i * tile.GroundSize.Width, 0), tile.GroundSize));
            canvas.DrawText(tile.Label, place.X, place.Y + tile.GroundSize.Height + 14, SKTextAlign.Left, font, ink);
        }
        return sheet;
    }

    /// <summary>The picture in full and at half size on one ground.</summary>
    private static void DrawOn(SKColor ground, SKCanvas canvas, Tile tile, SKRect place)
    {
        using var paint = new SKPaint { Color = ground };
        canvas.DrawRect(place, paint);
        paint.Color = SKColors.White;
        if (tile.IsGrey) paint.ColorFilter = SKColorFilter.CreateColorMatrix(Quietness.ColourMatrix(colour: 0, light: 1, added: [0, 0, 0]));
        using var image = SKImage.FromBitmap(tile.Picture);
        using var half = Shrink(image, 0.5f);
        canvas.DrawBitmap(tile.Picture, place.Left + Gap, place.MidY - tile.Picture.Height / 2, SKSamplingOptions.Default, paint);
        canvas.DrawBitmap(half, place.Right - Gap - half.Width, place.MidY - half.Height / 2, SKSamplingOptions.Default, paint);
    }

    /// <param name="Label">What the author called it.</param>
    /// <param name="Cube">Number of the cube that it shows, or -1.</param>
    /// <param name="Picture">The picture at the size of play.</param>
    private sealed record Tile(string Label, int Cube, SKBitmap Picture)
    {
        public bool IsGrey { get; init; }

        public SKSize GroundSize => new(MathF.Ceiling(Picture.Width * 1.5f) + 3 * Gap, Picture.Height + 2 * Gap);
    }
}
