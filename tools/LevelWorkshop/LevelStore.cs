using System.Globalization;
using Lumo.Engine;
using Lumo.Game.Backend.Protocol;
using Lumo.Game.Gameplay;

namespace Lumo.LevelWorkshop;

/// <summary>Finds and reads levels: packaged ones by their number, and files of either form.</summary>
internal static class LevelStore
{
    /// <summary>Reads a level that can be played; a packaged one by its number, anything else as a file.</summary>
    public static (LevelMetaData Level, int Number) Open(string name)
    {
        var level = Read(name);
        if (LevelRules.FindFaults(level).FirstOrDefault() is { } fault) throw new LevelFault(name, fault);
        return (level, NumberOf(level.Name?.Split('_')[0]) ?? 1);
    }

    /// <summary>Reads a level that may break the <see cref="LevelRules"/>.</summary>
    public static LevelMetaData Read(string name)
    {
        var number = NumberOf(name);
        try
        {
            if (name.EndsWith(".txt", StringComparison.Ordinal))
                return LevelSource.Read(name, NumberOf(Path.GetFileNameWithoutExtension(name)) ?? 1, File.ReadAllText(name));
            var file = number == null ? name : Path.Combine(ContentFolder.Find(), LevelFiles.PathOf(number.Value));
            return new LevelDataMetaSerializer().Read(File.ReadAllBytes(file)) ?? throw new LevelFault(name, "the file is empty");
        }
        catch (DamagedMessageException damage)
        {
            throw new LevelFault(name, damage.Message);
        }
        catch (FileNotFoundException)
        {
            throw new LevelFault(name, number == null ? "there is no such file" : "there is no level of that number");
        }
    }

    private static int? NumberOf(string? text) => int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : null;
}
