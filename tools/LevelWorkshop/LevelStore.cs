using System.Globalization;
using Lumo.Engine;
using Lumo.Game.Backend.Protocol;
using Lumo.Game.Gameplay;
using Lumo.LevelWorkshop.Sources;

namespace Lumo.LevelWorkshop;

/// <summary>Finds and reads levels: packaged ones by their number, and files of either form.</summary>
internal static class LevelStore
{
    /// <summary>Reads a level that can be played; a packaged one by its number, anything else as a file.</summary>
    public static (LevelMetaData Level, int Number) Open(string name)
    {
        var found = Find(name);
        if (LevelRules.FindFaults(found.Level).FirstOrDefault() is { } fault) throw new LevelFault(name, fault);
        return found;
    }

    /// <summary>The same, but it may break the <see cref="LevelRules"/>.</summary>
    public static (LevelMetaData Level, int Number) Find(string name)
    {
        if (int.TryParse(name, NumberStyles.None, CultureInfo.InvariantCulture, out var number))
            return (Read(name, Path.Combine(ContentFolder.Find(), LevelFiles.PathOf(number))), number);
        number = NumberOf(name);
        return (name.EndsWith(".txt", StringComparison.Ordinal) ? LevelSource.Read(name, number, File.ReadAllText(name)) : Read(name, name), number);
    }

    /// <summary>The number that a source's file name tells; 1 for others.</summary>
    public static int NumberOf(string file) =>
        int.TryParse(Path.GetFileNameWithoutExtension(file), NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : 1;

    private static LevelMetaData Read(string name, string file)
    {
        try
        {
            return new LevelDataMetaSerializer().Read(File.ReadAllBytes(file)) ?? throw new LevelFault(name, "the file is empty");
        }
        catch (DamagedMessageException damage)
        {
            throw new LevelFault(name, damage.Message);
        }
    }
}
