using System.Globalization;

namespace Lumo.Game.Gameplay;

/// <summary>
/// Finds the file of a level. For some players a variant takes the place of the packaged one, to see which plays better;
/// those lie in a folder that is filled while the game runs.
/// </summary>
public static class LevelVariants
{
    private const string FolderName = "ablevels";

    private static readonly WorldValue<(string Folder, HashSet<string> Levels)?> _known = new();

    /// <summary>The levels that have a variant, as four digits; null when there is none.</summary>
    public static IReadOnlySet<string>? LevelABHash => _known.Value?.Levels;

    /// <summary>Looks for variants below a folder. Finding none changes nothing.</summary>
    public static void HashABLevels(string path)
    {
        var folder = Path.Combine(path, FolderName);
        if (!Directory.Exists(folder)) return;
        var levels = Directory.GetFiles(folder).Select(static file => Path.GetFileName(file).Split('.')[0]).ToHashSet();
        if (levels.Count > 0) _known.Value = (folder, levels);
    }

    /// <summary>Forgets and deletes all variants.</summary>
    public static void RemoveABLevels(string path)
    {
        _known.Value = null;
        var folder = Path.Combine(path, FolderName);
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
    }

    public static LevelMetaData Read(int levelNo)
    {
        var digits = levelNo.ToString("0000", CultureInfo.InvariantCulture);
        var file = _known.Value is { } known && known.Levels.Contains(digits)
            ? File.ReadAllBytes(Path.Combine(known.Folder, digits + ".txt"))
            : World.Current.Files.Read(LevelFiles.PathOf(levelNo));
        return new LevelDataMetaSerializer().Read(file) ?? throw new InvalidDataException("The level file is empty.");
    }
}
