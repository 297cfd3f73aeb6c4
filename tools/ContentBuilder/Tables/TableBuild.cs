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
        if (!UDataManager.RowTypes.TryGetValue(name, out var type)) throw new ContentFault(file, $"the game knows no table \"{name}\"");
        try
        {
            FindFaults(UDataParser.Parse(type, text, strict: true));
        }
        catch (TableFault fault)
        {
            throw new ContentFault(file, fault.Message);
        }
        return new Job(UDataManager.PathOf(name), text, () => Encoding.UTF8.GetBytes(text));
    }

    private static void FindFaults(IReadOnlyList<UDataBase> rows)
    {
        for (var i = 0; i < rows.Count; i++)
        {
            if (rows[i].FindFaults().FirstOrDefault() is { } fault) throw new TableFault(i + 1, fault);
            if (rows[i].Id != 0 && rows.Take(i).Any(row => row.Id == rows[i].Id)) throw new TableFault(i + 1, $"the id {rows[i].Id} stands above already");
        }
    }
}
