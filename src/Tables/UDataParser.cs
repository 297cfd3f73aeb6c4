using System.Globalization;
using System.Reflection;
using System.Text.Json;

namespace Lumo.Tables;

/// <summary>
/// Reads a table: an array of objects, each a row. Numbers may be written as texts, and a flag is 1 or 0. In "3&amp;5" the second
/// part is for the column's increase: "count" fills <c>Count</c> with 3 and <c>CountInc</c> with 5.
/// </summary>
public static class UDataParser
{
    private const BindingFlags Columns = BindingFlags.Instance | BindingFlags.Public | BindingFlags.IgnoreCase;

    /// <param name="text">The file. An empty one has no rows.</param>
    /// <param name="strict">Whether a column that the class doesn't know is a fault, too.</param>
    public static IReadOnlyList<UDataBase> Parse(Type type, string text, bool strict = false)
    {
        if (string.IsNullOrWhiteSpace(text)) return [];
        var rows = JsonFile.Read<JsonElement>(text);
        if (rows.ValueKind != JsonValueKind.Array) throw new TableFault(0, "a table is an array of rows");
        return [.. rows.EnumerateArray().Select((row, index) => ReadRow(type, row, index + 1, strict))];
    }

    private static UDataBase ReadRow(Type type, JsonElement cells, int number, bool strict)
    {
        if (cells.ValueKind != JsonValueKind.Object) throw new TableFault(number, "it is no object");
        var row = (UDataBase)Activator.CreateInstance(type)!;
        foreach (var cell in cells.EnumerateObject())
        {
            if (cell.Value.ValueKind == JsonValueKind.Null) throw new TableFault(number, $"\"{cell.Name}\" is null");
            var (value, increase) = cell.Value.ToString().Split('&') is [var first, var second, ..] ? (first, second) : (cell.Value.ToString(), null);
            var isKnown = Set(row, cell.Name, value, number);
            if (increase != null) Set(row, cell.Name + "Inc", increase, number);
            if (strict && !isKnown) throw new TableFault(number, $"there is no column \"{cell.Name}\"");
        }
        row.Values = type.GetProperties(Columns).Where(static column => column.CanWrite && column.Name != nameof(UDataBase.Values))
            .ToDictionary(static column => char.ToLowerInvariant(column.Name[0]) + column.Name[1..],
                column => Convert.ToString(column.GetValue(row)) ?? "");
        return row;
    }

    private static bool Set(UDataBase row, string name, string value, int number)
    {
        if (row.GetType().GetProperty(name, Columns) is not { CanWrite: true } column || column.Name == nameof(UDataBase.Values)) return false;
        column.SetValue(row, Convert(column.PropertyType) ?? throw new TableFault(number, $"\"{value}\" is no value for \"{name}\""));
        return true;

        object? Convert(Type type) =>
            type == typeof(string) ? value
            : type == typeof(float) ? float.TryParse(value, out var real) ? real : null
            : !int.TryParse(value, NumberStyles.AllowLeadingSign, null, out var whole) ? null
            : type == typeof(bool) ? whole == 1
            : type == typeof(int) ? whole
            : null;
    }
}
