using System.Text;
using Lumo.Tables;

namespace Lumo.ContentBuilder;

/// <summary>Hands tables on as they are, once it is sure that the game can use every row.</summary>
public static class TableBuild
{
    public static IEnumerable<Job> Jobs(string folder) =>
        Directory.Exists(folder) ? Directory.GetFiles(folder, "*.json").Order(StringComparer.Ordinal).Select(Check) : [];

    private static Job Check(string file)
    {
        var (name, text) = (Path.GetFileNameWithoutExtension(file), File.ReadAllText(file));
        try
        {
            if (FindFaults(name, text).Concat(FindMissingSongs(file, name, text)).FirstOrDefault() is { } fault) throw new ContentFault(file, fault);
        }
        catch (TableFault fault)
        {
            throw new ContentFault(file, fault.Message);
        }
        return new Job(UDataManager.PathOf(name), text, () => Encoding.UTF8.GetBytes(text));
    }

    private static IEnumerable<string> FindFaults(string name, string text) => name switch
    {
        UPaymentConfig.CFG_NAME => UPaymentConfig.Parse(text).FindFaults(),
        DravoPayConfig.FileName => DravoPayConfig.Parse(text).FindFaults(),
        ZV_OppoChargeConfig.FileName => ZV_OppoChargeConfig.Parse(text).FindFaults(),
        _ => UDataManager.RowTypes.TryGetValue(name, out var type)
            ? FindFaults(UDataParser.Parse(type, text, strict: true))
            : [$"the game knows no table \"{name}\""],
    };

    /// <summary>A song that is gone would leave a scene silent.</summary>
    private static IEnumerable<string> FindMissingSongs(string file, string table, string text) =>
        table != nameof(UDataSoundProp) ? [] : UDataParser.Parse(typeof(UDataSoundProp), text)
            .Where(song => !File.Exists(Path.Combine(Path.GetDirectoryName(file)!, "../sounds/Musics", song.Name + ".txt")))
            .Select(static song => $"there is no song \"{song.Name}\"");

    private static IEnumerable<string> FindFaults(IReadOnlyList<UDataBase> rows)
    {
        for (var i = 0; i < rows.Count; i++)
        {
            foreach (var fault in rows[i].FindFaults()) yield return $"row {i + 1}: {fault}";
            if (rows[i].Id != 0 && rows.Take(i).Any(row => row.Id == rows[i].Id)) yield return $"row {i + 1}: the id {rows[i].Id} stands above already";
        }
    }
}
