namespace Lumo.Engine;

/// <summary>The packaged files, read only. Paths are written with forward slashes.</summary>
public sealed class GameFiles(string folder)
{
    public string Folder { get; } = folder;

    public string PathOf(string path) => Path.Combine(Folder, path);

    public bool Has(string path) => File.Exists(PathOf(path));

    /// <summary>The file's bytes. A missing or unreadable one is named in the error.</summary>
    public byte[] Read(string path)
    {
        try
        {
            return File.ReadAllBytes(PathOf(path));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            throw new ContentException(path, "can't be read", e);
        }
    }

    public string ReadText(string path) => System.Text.Encoding.UTF8.GetString(Read(path)).TrimStart('\uFEFF');
}

/// <summary>A packaged file is missing or damaged.</summary>
public sealed class ContentException(string file, string what, Exception? cause = null)
    : Exception($"The game's file \"{file}\" {what}.", cause)
{
    /// <summary>The one that a failure is or was caused by, or null.</summary>
    public static ContentException? In(Exception? failure)
    {
        while (failure is not (null or ContentException)) failure = failure.InnerException;
        return failure as ContentException;
    }
}
