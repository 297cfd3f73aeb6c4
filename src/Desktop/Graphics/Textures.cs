using Lumo.Engine;
using Raylib_cs;
using Texture = Lumo.Engine.Texture;

namespace Lumo.Desktop;

/// <summary>
/// Brings textures to the graphics card when they are first drawn, and takes them off it soon after they were drawn
/// last, or at once when the card gets full: scrolling through all places and words that dance bring many in a second.
/// Only the large ones stay, which hold what all scenes share and take long to decode.
/// </summary>
internal sealed unsafe class Textures(GameFiles files) : IDisposable
{
    /// <summary>Pixels of a large texture; a background has two million.</summary>
    private const int Large = 4_000_000;

    private const int PicturesToIdle = 3 * World.StepsPerSecond;

    private const long MostBytes = 160_000_000;

    private readonly Dictionary<Texture, Loaded> _loaded = [];
    private readonly Dictionary<Texture, (Lazy<DecodedFile> File, int Since)> _decoding = [];
    private int _picture;
    private long _bytes;

    /// <summary>Starts to decode all that a picture needs, each file on a thread of its own.</summary>
    public void Prepare(ReadOnlySpan<Batch> batches)
    {
        foreach (var batch in batches) Prepare(batch.Texture);
    }

    /// <summary>Starts to decode a texture that will be drawn soon.</summary>
    public void Prepare(Texture texture)
    {
        if (texture.File is not { } file || _loaded.ContainsKey(texture) || _decoding.ContainsKey(texture)) return;
        // whoever draws it before a thread is free decodes it: a name server that is silent can hold them all for seconds
        var decoding = new Lazy<DecodedFile>(() => new DecodedFile(files, file));
        _decoding[texture] = (decoding, _picture);
        Task.Run(() => decoding.Value);
    }

    public uint Get(Texture texture)
    {
        if (!_loaded.TryGetValue(texture, out var loaded))
        {
            _loaded[texture] = loaded = Load(texture);
            _bytes += loaded.Bytes;
        }
        loaded.Drawn = _picture;
        return loaded.Id;
    }

    /// <summary>Counts the pictures, and removes what is no longer drawn: now and then, or when the card is full.</summary>
    public void EndPicture()
    {
        _picture++;
        var isFull = _bytes > MostBytes;
        if (!isFull && _picture % World.StepsPerSecond != 0) return;
        var oldest = _picture - (isFull ? 1 : PicturesToIdle);
        foreach (var (texture, loaded) in _loaded)
        {
            if (loaded.Drawn >= oldest || IsLarge(texture)) continue;
            Rlgl.UnloadTexture(loaded.Id);
            _loaded.Remove(texture);
            _bytes -= loaded.Bytes;
        }
        foreach (var (texture, (decoding, since)) in _decoding)
        {
            if (!decoding.IsValueCreated) continue;
            // one that stays goes to the card now, and not in the middle of play
            if (IsLarge(texture)) Get(texture);
            else if (since < _picture - PicturesToIdle)
            {
                // it was prepared for a picture that never came
                decoding.Value.Dispose();
                _decoding.Remove(texture);
            }
        }
    }

    public void Dispose()
    {
        foreach (var loaded in _loaded.Values) Rlgl.UnloadTexture(loaded.Id);
    }

    private static bool IsLarge(Texture texture) => texture.Width * texture.Height >= Large;

    private Loaded Load(Texture texture)
    {
        if (texture.Pixels is { } pixels)
            fixed (byte* first = pixels)
                return new Loaded(Load(first, texture.Width, texture.Height, 1), pixels.Length);
        _decoding.Remove(texture, out var decoding);
        using var file = decoding.File?.Value ?? new DecodedFile(files, texture.File!);
        // a third more for the smaller copies
        return new Loaded(Load(file.Pixels, file.Width, file.Height, file.Levels), file.Width * file.Height * 16L / 3);
    }

    private static uint Load(byte* pixels, int width, int height, int levels)
    {
        var id = Rlgl.LoadTexture(pixels, width, height, PixelFormat.UncompressedR8G8B8A8, levels);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MIN_FILTER, levels > 1 ? Rlgl.TEXTURE_FILTER_MIP_LINEAR : Rlgl.TEXTURE_FILTER_LINEAR);
        return id;
    }

    private sealed class Loaded(uint id, long bytes)
    {
        public uint Id => id;

        /// <summary>What it takes on the card.</summary>
        public long Bytes => bytes;

        /// <summary>Number of the last picture that it was drawn in.</summary>
        public int Drawn { get; set; }
    }
}
