using Lumo.Engine;
using Raylib_cs;
using SkiaSharp;

namespace Lumo.Desktop;

/// <summary>Brings textures to the graphics card when they are first drawn, and takes them off it when they have not been drawn for a while.</summary>
internal sealed unsafe class Textures(GameFiles files) : IDisposable
{
    private readonly Dictionary<Engine.Texture, uint> _loaded = [];

    public uint Get(Engine.Texture texture)
    {
        if (_loaded.TryGetValue(texture, out var id)) return id;
        return _loaded[texture] = texture.Pixels is { } pixels ? Load(pixels, texture.Width, texture.Height) : Load(texture.File!);
    }

    private uint Load(string file)
    {
        var size = SKBitmap.DecodeBounds(files.PathOf(file));
        using var bitmap = SKBitmap.Decode(files.Read(file), new SKImageInfo(size.Width, size.Height, SKColorType.Rgba8888, SKAlphaType.Premul))
            ?? throw new ContentException(file, "is damaged");
        var id = Load(bitmap.GetPixelSpan(), bitmap.Width, bitmap.Height);
        int levels;
        Rlgl.GenTextureMipmaps(id, bitmap.Width, bitmap.Height, PixelFormat.UncompressedR8G8B8A8, &levels);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_MIP_LINEAR);
        return id;
    }

    private static uint Load(ReadOnlySpan<byte> pixels, int width, int height)
    {
        uint id;
        fixed (byte* first = pixels) id = Rlgl.LoadTexture(first, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        return id;
    }

    public void Dispose()
    {
        foreach (var id in _loaded.Values) Rlgl.UnloadTexture(id);
    }
}
