namespace Lumo.Game.Data;

/// <summary>The result of a query, read to its end.</summary>
public sealed class DataTable(string[] columns)
{
    public IReadOnlyList<string> Columns => columns;
    public List<DataRow> Rows { get; } = [];

    public DataRow this[int row] => Rows[row];

    internal void AddRow(object?[] values) => Rows.Add(new DataRow(columns, values));
}
