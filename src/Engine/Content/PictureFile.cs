using SkiaSharp;

namespace Lumo.Engine;

/// <summary>Pictures that come to the game while it runs, such as photos of players.</summary>
public static class PictureFile
{
    /// <summary>A longer picture is no photo but a trap for the memory.</summary>
    private const int LongestSide = 4096;

    /// <param name="file">In any of the usual formats.</param>
    /// <param name="shorterSide">Pixels that the picture's shorter side gets, or 0 for its own size.</param>
    /// <returns>Null for what is no picture.</returns>
    public static Texture? Read(byte[] file, int shorterSide = 0)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec == null || Math.Max(codec.Info.Width, codec.Info.Height) > LongestSide) return null;
        using var whole = SKBitmap.Decode(codec, Format(codec.Info.Width, codec.Info.Height));
        if (whole == null) return null;
        if (shorterSide == 0) return ToTexture(whole);
        var size = (float)shorterSide / Math.Min(whole.Width, whole.Height);
        using var small = whole.Resize(Format((int)MathF.Round(whole.Width * size), (int)MathF.Round(whole.Height * size)), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return ToTexture(small);
    }

    /// <summary>A PNG file of pixels that were made while the game runs.</summary>
    public static byte[] Write(Texture texture)
    {
        using var image = SKImage.FromPixelCopy(Format(texture.Width, texture.Height), texture.Pixels);
        using var file = image.Encode(SKEncodedImageFormat.Png, 100);
        return file.ToArray();
    }

    private static Texture ToTexture(SKBitmap bitmap) => new(bitmap.Bytes, bitmap.Width, bitmap.Height);

    private static SKImageInfo Format(int width, int height) => new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
}
