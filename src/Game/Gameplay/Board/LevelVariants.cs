namespace Lumo.Game.Gameplay;

/// <summary>
/// Finds the file of a level. For some players a variant takes the place of the packaged one, to see which plays better;
/// those lie in a folder that is filled while the game runs.
/// </summary>
public static class LevelVariants
{
    private const string FolderName = "ablevels", FreshName = "ablevels.new", ArchiveName = "ablevels.zip";

    private static readonly WorldValue<(string Folder, HashSet<string> Levels)?> _known = new();

    /// <summary>The levels that have a variant, as four digits; null when there is none.</summary>
    public static IReadOnlySet<string>? LevelABHash => _known.Value?.Levels;

    /// <summary>Looks for variants below a folder. Finding none changes nothing.</summary>
    public static void HashABLevels(string path)
    {
        var folder = Path.Combine(path, FolderName);
        if (!Directory.Exists(folder)) return;
        var levels = Directory.GetFiles(folder, "*.txt").Select(static file => Path.GetFileNameWithoutExtension(file)).ToHashSet();
        if (levels.Count > 0) _known.Value = (folder, levels);
    }

    /// <summary>
    /// Unpacks other variants beside those in use. False when the archive is damaged or holds anything but levels that can be
    /// played. May be called on any thread.
    /// </summary>
    public static bool Unpack(string path, byte[] archive)
    {
        var (packed, fresh) = (Path.Combine(path, ArchiveName), Path.Combine(path, FreshName));
        var isGood = false;
        try
        {
            // left behind by a program that was killed
            Delete(fresh);
            File.WriteAllBytes(packed, archive);
            return isGood = SimpleZip.Decompress(packed, fresh) == 0 && Directory.GetFileSystemEntries(fresh) is { Length: > 0 } files && files.All(IsLevel);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return false;
        }
        finally
        {
            File.Delete(packed);
            if (!isGood) Delete(fresh);
        }
    }

    /// <summary>What was unpacked takes the place of all older variants.</summary>
    public static void ReplaceABLevels(string path)
    {
        RemoveABLevels(path);
        Directory.Move(Path.Combine(path, FreshName), Path.Combine(path, FolderName));
        HashABLevels(path);
    }

    /// <summary>Forgets and deletes all variants.</summary>
    public static void RemoveABLevels(string path)
    {
        _known.Value = null;
        Delete(Path.Combine(path, FolderName));
    }

    public static LevelMetaData Read(int levelNo)
    {
        var name = levelNo.ToString("0000");
        // a variant that was damaged since must not hold the player up
        if (_known.Value is { } known && known.Levels.Contains(name) && ReadVariant(Path.Combine(known.Folder, name + ".txt")) is { } variant) return variant;
        return new LevelDataMetaSerializer().Read(World.Current.Files.Read(LevelFiles.PathOf(levelNo))) ?? throw new InvalidDataException("The level file is empty.");
    }

    private static void Delete(string folder)
    {
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
    }

    private static bool IsLevel(string file) => file.EndsWith(".txt", StringComparison.Ordinal) && ReadVariant(file) != null;

    /// <summary>Null for a file that holds no level that can be played.</summary>
    private static LevelMetaData? ReadVariant(string file)
    {
        try
        {
            return new LevelDataMetaSerializer().Read(File.ReadAllBytes(file)) is { } level && !LevelRules.FindFaults(level).Any() ? level : null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or DamagedMessageException)
        {
            return null;
        }
    }
}
