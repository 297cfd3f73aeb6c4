using System.Security.Cryptography;
using System.Text;

namespace Lumo.ContentBuilder;

/// <summary>
/// Results of slow work, kept for this user across clones and builds. It only ever saves time:
/// a file that is missing or damaged is made again, and a folder that can't be written is left alone.
/// </summary>
public sealed class ResultCache(string folder, long mostBytes = 2L << 30)
{
    private int _made;

    /// <summary>How many results had to be made because they were not kept.</summary>
    public int Made => _made;

    /// <summary>The folder where this system keeps what can be made again.</summary>
    /// <param name="topic">What the results are of.</param>
    public static string DefaultFolder(string topic = "content")
    {
        var caches = Environment.GetEnvironmentVariable("XDG_CACHE_HOME");
        if (string.IsNullOrEmpty(caches))
            caches = OperatingSystem.IsWindows()
                ? Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData)
                : Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), ".cache");
        return Path.Combine(caches, "lumo-burst-" + topic);
    }

    /// <summary>The result that belongs to a fingerprint, made if it isn't kept.</summary>
    public byte[] GetOrMake(string fingerprint, Func<byte[]> make)
    {
        var path = Path.Combine(folder, Hash(fingerprint));
        if (Read(path) is { } kept) return kept;
        Interlocked.Increment(ref _made);
        var result = make();
        Write(path, result);
        return result;
    }

    /// <summary>Removes what was not used for longest until the rest is small enough.</summary>
    public void Trim()
    {
        try
        {
            var files = new DirectoryInfo(folder).GetFiles();
            var bytes = files.Sum(file => file.Length);
            if (bytes <= mostBytes) return;
            foreach (var file in files.OrderBy(file => file.LastWriteTimeUtc))
            {
                bytes -= file.Length;
                file.Delete();
                if (bytes <= mostBytes / 4 * 3) return;
            }
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // Another build removes the same files, or nobody may: both are fine.
        }
    }

    public static string Hash(string fingerprint) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(fingerprint)));

    private static byte[]? Read(string path)
    {
        try
        {
            if (!File.Exists(path)) return null;
            var stored = File.ReadAllBytes(path).AsSpan();
            if (stored.Length < SHA256.HashSizeInBytes) return null;
            var result = stored[SHA256.HashSizeInBytes..];
            if (!SHA256.HashData(result).AsSpan().SequenceEqual(stored[..SHA256.HashSizeInBytes])) return null;
            if (File.GetLastWriteTimeUtc(path) < DateTime.UtcNow.AddDays(-1)) File.SetLastWriteTimeUtc(path, DateTime.UtcNow);
            return result.ToArray();
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    private static void Write(string path, byte[] result)
    {
        try
        {
            OutputFolder.Replace(path, [.. SHA256.HashData(result), .. result]);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // Next time it is made again.
        }
    }
}
