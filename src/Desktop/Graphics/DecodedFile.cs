using System.Runtime.InteropServices;
using Lumo.Engine;
using SkiaSharp;

namespace Lumo.Desktop;

/// <summary>
/// The pixels of a packaged picture with ever smaller copies of it, one after the other, from which small things are
/// drawn without flicker. Made on any thread: the graphics card's driver would keep the game waiting for them.
/// </summary>
internal sealed unsafe class DecodedFile : IDisposable
{
    public DecodedFile(GameFiles files, string file)
    {
        using var data = SKData.CreateCopy(files.Read(file));
        using var codec = SKCodec.Create(data) ?? throw new ContentException(file, "is damaged");
        (Width, Height) = (codec.Info.Width, codec.Info.Height);
        // a third more holds all copies, and each side of the last ones is at least one pixel long
        Pixels = (byte*)NativeMemory.Alloc((nuint)(Width * Height * 4L / 3 * 4 + 4 * (Width + Height) * 4L));
        var level = Map(Width, Height, Pixels);
        if (codec.GetPixels(level.Info, level.GetPixels()) != SKCodecResult.Success) throw new ContentException(file, "is damaged");
        for (Levels = 1; level.Width > 1 || level.Height > 1; Levels++)
        {
            var next = Map(Math.Max(1, level.Width / 2), Math.Max(1, level.Height / 2), (byte*)level.GetPixels() + level.BytesSize);
            level.ScalePixels(next, new SKSamplingOptions(SKFilterMode.Linear));
            level.Dispose();
            level = next;
        }
        level.Dispose();
    }

    public int Width { get; }
    public int Height { get; }

    /// <summary>The picture and its copies.</summary>
    public int Levels { get; }

    /// <summary>Red, green, blue and alpha, colours multiplied by alpha.</summary>
    public byte* Pixels { get; private set; }

    public void Dispose()
    {
        NativeMemory.Free(Pixels);
        Pixels = null;
    }

    private static SKPixmap Map(int width, int height, byte* pixels) =>
        new(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul), (nint)pixels);
}
