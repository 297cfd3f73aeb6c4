namespace Lumo.Tables;

/// <summary>Something wrong in a table.</summary>
/// <param name="row">Which row, from 1; 0 for the table as a whole.</param>
public sealed class TableFault(int row, string what) : Exception(row == 0 ? what : $"row {row}: {what}");
