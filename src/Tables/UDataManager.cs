namespace Lumo.Tables;

/// <summary>
/// The tables that designers fill in, each a file of <c>content/tables</c> with the name of its row class. They are read at their
/// first use. A table that can't be read is left out, and the log says so.
/// </summary>
public static class UDataManager
{
    private const string Folder = "CFG";

    private static readonly WorldValue<Dictionary<string, IReadOnlyList<UDataBase>>> _datas = new(Load);

    /// <summary>The classes of all rows, by the names of their tables.</summary>
    public static IReadOnlyDictionary<string, Type> RowTypes { get; } = typeof(UDataBase).Assembly.GetTypes()
        .Where(static type => type.IsSubclassOf(typeof(UDataBase)) && !type.IsAbstract).ToDictionary(static type => type.Name);

    /// <summary>Where a table lies among the packaged files.</summary>
    public static string PathOf(string table) => $"{Folder}/{table}.json";

    /// <summary>All rows of a table, in the order of its file.</summary>
    public static IReadOnlyList<T> All<T>() where T : UDataBase => [.. TableOf<T>().Cast<T>()];

    /// <summary>The rows with a value in a column.</summary>
    public static IReadOnlyList<T> Find<T>(string fieldName, string value) where T : UDataBase =>
        [.. All<T>().Where(row => fieldName.Length == 0 || row.CheckProperty(fieldName, value))];

    public static T? GetValueById<T>(int id) where T : UDataBase => (T?)TableOf<T>().FirstOrDefault(row => row.Id == id);

    /// <summary>The table of a class, or else the first one whose rows are a kind of it.</summary>
    private static IReadOnlyList<UDataBase> TableOf<T>() where T : UDataBase =>
        _datas.Value.GetValueOrDefault(typeof(T).Name) ?? _datas.Value.Values.FirstOrDefault(static rows => rows is [T, ..]) ?? [];

    private static Dictionary<string, IReadOnlyList<UDataBase>> Load() => RowTypes.ToDictionary(
        static table => table.Key, static table => JsonFile.Load<IReadOnlyList<UDataBase>>(table.Key, text => UDataParser.Parse(table.Value, text), []));
}
