using SkiaSharp;

namespace Lumo.ContentBuilder.Tests;

/// <summary>A content folder of its own for a test, with its own output and cache.</summary>
public abstract class Workshop : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("content-").FullName;

    protected Workshop() => Directory.CreateDirectory(Path.Combine(_folder, "content", "sounds"));

    protected ResultCache Cache => new(Path.Combine(_folder, "cache"));

    public virtual void Dispose()
    {
        Directory.Delete(_folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    protected string At(string path) => Path.Combine(_folder, path);

    protected void Write(string path, string text) => Write(path, System.Text.Encoding.UTF8.GetBytes(text));

    protected void Write(string path, byte[] data)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(At(path))!);
        File.WriteAllBytes(At(path), data);
    }

    /// <summary>Writes an art file with these symbols.</summary>
    protected void Draw(string path, string symbols) =>
        Write($"content/art/{path}", $"""<svg xmlns="http://www.w3.org/2000/svg">{symbols}</svg>""");

    protected IReadOnlyList<string> Build() => new ContentBuild(At("content"), At("artifacts"), Cache).Run();

    protected Engine.Picture Picture(string name) => ArtBuild.Plan(At("content/art"), Cache).Pictures.Single(picture => picture.Name == name);

    /// <summary>The colour that a built picture has at a place in its frame, from 0 to 1 to the right and downwards.</summary>
    protected SKColor Colour(string name, float x, float y)
    {
        var picture = Picture(name);
        var (frame, bounds, source) = (picture.Frame, picture.Bounds, picture.Source);
        using var texture = SKBitmap.Decode(At($"artifacts/content/{picture.Texture.File}"));
        return texture.GetPixel(
            (int)(source.X + (frame.X + x * frame.Width - bounds.X) / bounds.Width * source.Width),
            (int)(source.Y + (bounds.Top - (frame.Top - y * frame.Height)) / bounds.Height * source.Height));
    }
}
