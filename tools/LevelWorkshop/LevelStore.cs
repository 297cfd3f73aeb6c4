using System.Globalization;

namespace Lumo.LevelWorkshop;

/// <summary>Finds and reads levels: sources by their number, and files of either form.</summary>
internal static class LevelStore
{
    /// <summary>The folder of all sources.</summary>
    public static string Folder { get; } = FindFolder();

    /// <summary>The files of some levels: by their names, by numbers ("12") or ranges of them ("401-500"), or all.</summary>
    public static List<string> FilesOf(IReadOnlyCollection<string> names) => names.Count == 0
        ? [.. Directory.GetFiles(Folder, "*.txt").Order(StringComparer.Ordinal)]
        : [.. names.SelectMany(static name => name.Split('-') switch
        {
            [var only] when NumberOf(only) is { } number => [FileOf(number)],
            [var from, var to] when NumberOf(from) is { } first && NumberOf(to) is { } last => Enumerable.Range(first, Math.Max(0, last - first + 1)).Select(FileOf),
            _ => (IEnumerable<string>)[name],
        })];

    /// <summary>Reads a level that can be played, by its number or the name of a file.</summary>
    public static (LevelMetaData Level, int Number) Open(string name)
    {
        var level = Read(name);
        if (LevelRules.FindFaults(level).FirstOrDefault() is { } fault) throw new LevelFault(name, fault);
        return (level, NumberOf(level.Name?.Split('_')[0]) ?? 1);
    }

    /// <summary>Reads a level that may break the <see cref="LevelRules"/>.</summary>
    public static LevelMetaData Read(string name)
    {
        var file = NumberOf(name) is { } number ? FileOf(number) : name;
        try
        {
            if (file.EndsWith(".txt", StringComparison.Ordinal))
                return LevelSource.Read(file, NumberOf(Path.GetFileNameWithoutExtension(file)) ?? 1, File.ReadAllText(file));
            return new LevelDataMetaSerializer().Read(File.ReadAllBytes(file)) ?? throw new LevelFault(name, "the file is empty");
        }
        catch (DamagedMessageException damage)
        {
            throw new LevelFault(name, damage.Message);
        }
        catch (FileNotFoundException)
        {
            throw new LevelFault(name, "there is no such level");
        }
    }

    private static string FileOf(int number) => Path.Combine(Folder, number.ToString("0000") + ".txt");

    private static string FindFolder()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
            if (Path.Combine(folder.FullName, "content", "levels") is var levels && Directory.Exists(levels)) return levels;
        throw new LevelFault("content/levels", "no folder above this program has it");
    }

    private static int? NumberOf(string? text) => int.TryParse(text, NumberStyles.None, null, out var number) ? number : null;
}
