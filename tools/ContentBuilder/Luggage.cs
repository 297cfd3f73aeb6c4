using SkiaSharp;

namespace Lumo.ContentBuilder;

/// <summary>What the game takes along to machines where nothing is installed.</summary>
public static class Luggage
{
    private const string Font = "Quicksand";

    private static readonly int[] IconSizes = [16, 24, 32, 48, 64, 256];

    public static void Write(string artFolder, string folder)
    {
        OutputFolder.Replace(Path.Combine(folder, "Quicksand-Bold.ttf"), FontFile());
        OutputFolder.Replace(Path.Combine(folder, "LumoBurst.ico"), Icon(artFolder));
    }

    /// <summary>The typeface of all texts, as this machine has it.</summary>
    private static byte[] FontFile()
    {
        using var face = SKTypeface.FromFamilyName(Font, SKFontStyle.Bold);
        if (face.FamilyName != Font) throw new ContentFault(Font, "this font isn't installed, and without it the game looks wrong on other machines");
        using var stream = face.OpenStream();
        var font = new byte[stream.Length];
        stream.Read(font, font.Length);
        return font;
    }

    /// <summary>The program's picture in the sizes that Windows shows, each as a PNG file behind a common list.</summary>
    private static byte[] Icon(string artFolder)
    {
        var picture = PictureSource.Of(ArtFile.Load(Path.Combine(artFolder, "logo", "logo.svg"))).First(static picture => picture.Id == "app-icon");
        var document = PictureDocument.Write(picture, SharedArt.Load(artFolder));
        var pictures = Array.ConvertAll(IconSizes, size =>
        {
            using var drawing = PictureRenderer.Draw(picture, document, size / picture.Canvas.Width);
            using var png = drawing.Encode(SKEncodedImageFormat.Png, 100);
            return png.ToArray();
        });
        var file = new MemoryStream();
        var writer = new BinaryWriter(file);
        writer.Write([0, 0, 1, 0, (byte)IconSizes.Length, 0]);
        var start = 6 + 16 * IconSizes.Length;
        for (var i = 0; i < IconSizes.Length; i++)
        {
            // 256 is written as 0; then come one plane and 32 bits a pixel
            var size = (byte)IconSizes[i];
            writer.Write([size, size, 0, 0, 1, 0, 32, 0]);
            writer.Write(pictures[i].Length);
            writer.Write(start);
            start += pictures[i].Length;
        }
        foreach (var png in pictures) writer.Write(png);
        return file.ToArray();
    }
}
