namespace Lumo.Workbench;

/// <summary>Shows the tables that designers fill in, as the last build has left them.</summary>
internal static class TablesPage
{
    public static Page Create() => new(Localization.Get(Term.WorkbenchTables), static () =>
        [.. UDataManager.RowTypes.Keys.Order().Select(static name => Pages.Open(new Page(name, () => ReadRows(name))))]);

    private static IReadOnlyList<Line> ReadRows(string name)
    {
        try
        {
            var rows = UDataParser.Parse(UDataManager.RowTypes[name], World.Current.Files.ReadText(UDataManager.PathOf(name)));
            return [.. rows.Select(static row => new Line(Describe(row)) { IsLong = true })];
        }
        catch (Exception e) when (e is TableFault or ContentException)
        {
            return [new Line(e.Message) { IsFault = true }];
        }
    }

    /// <summary>Columns that say nothing are left out.</summary>
    private static string Describe(UDataBase row) => string.Join("  ·  ", row.Values
        .Where(static cell => cell.Value is not ("" or "0" or "False"))
        .OrderBy(static cell => cell.Key != "id")
        .Select(static cell => $"{cell.Key} {cell.Value}"));
}
