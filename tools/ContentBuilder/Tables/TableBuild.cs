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
            if (FindFaults(name, text).Concat(FindMissing(file, name, text)).FirstOrDefault() is { } fault) throw new ContentFault(file, fault);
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
        _ when ZV_ChargeConfig.Shops.TryGetValue(name, out var shop) => ZV_ChargeConfig.Parse(shop, text).FindFaults(),
        _ => UDataManager.RowTypes.TryGetValue(name, out var type)
            ? FindFaults(UDataParser.Parse(type, text, strict: true))
            : [$"the game knows no table \"{name}\""],
    };

    /// <summary>What the table and others have to have in common: songs that are played, and charge points where something is sold.</summary>
    private static IEnumerable<string> FindMissing(string file, string table, string text)
    {
        var folder = Path.GetDirectoryName(file)!;
        if (table == nameof(UDataSoundProp))
            foreach (var song in UDataParser.Parse(typeof(UDataSoundProp), text))
                if (!File.Exists(Path.Combine(folder, "../sounds/Musics", song.Name + ".txt")))
                    yield return $"there is no song \"{song.Name}\"";
        if (table != DravoPayConfig.FileName) yield break;
        var shop = DravoPayConfig.Parse(text);
        if (shop.ListFile is { } list && !File.Exists(Path.Combine(folder, list + ".json"))) yield return $"this shop has a list of its own, and {list}.json is missing";
        // the table of the offers comes first in the alphabet, so it is sound by now
        foreach (var offer in UPaymentConfig.Parse(File.ReadAllText(Path.Combine(folder, UPaymentConfig.CFG_NAME + ".json"))).Offers.Values.SelectMany(static offers => offers))
            if (offer.ChargeId > 0 && shop.Items.All(item => item.ChargeId != offer.ChargeId))
                yield return $"the charge point {offer.ChargeId} is missing";
    }

    private static IEnumerable<string> FindFaults(IReadOnlyList<UDataBase> rows)
    {
        if (rows.Count == 0) yield return "it has no rows";
        for (var i = 0; i < rows.Count; i++)
        {
            foreach (var fault in rows[i].FindFaults()) yield return $"row {i + 1}: {fault}";
            if (rows[i].Id != 0 && rows.Take(i).Any(row => row.Id == rows[i].Id)) yield return $"row {i + 1}: the id {rows[i].Id} stands above already";
        }
        foreach (var id in (rows.Count > 0 ? rows[0].NeededIds : []).Except(rows.Select(static row => row.Id))) yield return $"the row with the id {id} is missing";
    }
}
