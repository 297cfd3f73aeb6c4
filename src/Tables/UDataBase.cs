namespace Lumo.Tables;

/// <summary>
/// A row of a table that designers fill in. A class names its table, and its properties are the columns: "price" in the file
/// is <c>Price</c> here.
/// </summary>
public abstract class UDataBase
{
    public int Id { get; init; }
    public string Name { get; init; } = "";

    /// <summary>What stands in each column, as text.</summary>
    public IReadOnlyDictionary<string, string> Values { get; internal set; } = new Dictionary<string, string>();

    /// <summary>Says what is wrong with the row, for whoever wrote it. The content build refuses such a table.</summary>
    public virtual IEnumerable<string> FindFaults() => [];

    /// <summary>The rows that its table can't do without.</summary>
    public virtual IEnumerable<int> NeededIds => [];

    public bool CheckProperty(string propertyName, string value) => Values.TryGetValue(propertyName, out var own) && own == value;

    /// <summary>Numbers parted by commas. What is none counts as 0.</summary>
    public static int[] ParseToIntArray(string text) =>
        [.. text.Split(',').Select(static part => int.TryParse(part, out var number) ? number : 0)];
}
