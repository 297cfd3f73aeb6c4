namespace Lumo.Game.Data;

/// <summary>Values by column name: whole numbers, fractions, texts, bytes or null.</summary>
public sealed class DataRow(string[] columns, object?[] values)
{
    public IReadOnlyList<string> Columns => columns;

    /// <summary>Null also for a column that the row doesn't have.</summary>
    public object? this[string column] => Array.IndexOf(columns, column) is >= 0 and var place ? values[place] : null;

    public long Long(string column) => this[column] as long? ?? 0;

    public int Int(string column) => (int)Long(column);

    public string Text(string column) => this[column] as string ?? "";

    public override string ToString() => string.Join(", ", columns.Zip(values, (column, value) => $"{column}={value}"));
}
