using System.IO.Compression;

namespace Lumo.Game.Core;

/// <summary>
/// Packs and unpacks zip archives. Each operation returns 0 when it has done its work; otherwise it leaves everything
/// as it was. May be called on any thread.
/// </summary>
public static class SimpleZip
{
    private const int Done = 0, Failed = 1, LeadsOutside = 2;

    /// <summary>Packs files side by side, without their folders.</summary>
    public static int Compress(string zipName, params ReadOnlySpan<string> files)
    {
        var fresh = zipName + ".new";
        try
        {
            using (var archive = new ZipArchive(File.Create(fresh), ZipArchiveMode.Create))
                foreach (var file in files)
                    archive.CreateEntryFromFile(file, Path.GetFileName(file));
            File.Move(fresh, zipName, overwrite: true);
            return Done;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            File.Delete(fresh);
            return Failed;
        }
    }

    /// <summary>Unpacks all of an archive into a folder. Archives come from outside: one that would write anywhere else is refused.</summary>
    public static int Decompress(string zipFileName, string targetFolder)
    {
        var target = Path.GetFullPath(targetFolder + Path.DirectorySeparatorChar);
        var fresh = target.TrimEnd(Path.DirectorySeparatorChar) + ".unpacked";
        try
        {
            using var archive = ZipFile.OpenRead(zipFileName);
            if (archive.Entries.Any(entry => !PlaceOf(entry, target).StartsWith(target, StringComparison.Ordinal))) return LeadsOutside;
            // left behind by a program that was killed
            if (Directory.Exists(fresh)) Directory.Delete(fresh, recursive: true);
            foreach (var entry in archive.Entries)
            {
                var place = PlaceOf(entry, fresh);
                if (place.EndsWith(Path.DirectorySeparatorChar))
                {
                    Directory.CreateDirectory(place);
                    continue;
                }
                Directory.CreateDirectory(Path.GetDirectoryName(place)!);
                entry.ExtractToFile(place, overwrite: true);
            }
            Directory.CreateDirectory(target);
            if (Directory.Exists(fresh)) MoveAll(fresh, target);
            return Done;
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException or ArgumentException)
        {
            // the last one is for names that no file can have
            return Failed;
        }
        finally
        {
            if (Directory.Exists(fresh)) Directory.Delete(fresh, recursive: true);
        }
    }

    /// <summary>Where an entry belongs. Archives made on Windows may part folders by a backslash.</summary>
    private static string PlaceOf(ZipArchiveEntry entry, string folder) =>
        Path.GetFullPath(Path.Combine(folder, entry.FullName.Replace('\\', '/')));

    private static void MoveAll(string from, string to)
    {
        foreach (var folder in Directory.EnumerateDirectories(from, "*", SearchOption.AllDirectories))
            Directory.CreateDirectory(Path.Combine(to, Path.GetRelativePath(from, folder)));
        foreach (var file in Directory.EnumerateFiles(from, "*", SearchOption.AllDirectories))
            File.Move(file, Path.Combine(to, Path.GetRelativePath(from, file)), overwrite: true);
    }
}
