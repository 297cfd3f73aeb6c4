namespace Lumo.Game.Data;

/// <summary>
/// Texts by key: the common home of small things that outlast the program. All that has to do with progress, lives and coins
/// belongs here, because it becomes lasting in one moment with them. <see cref="Preferences"/> hold what the game must know
/// before there are data, such as the language, and what does no harm when it is lost, such as notices that were shown.
/// </summary>
public sealed class SimpleDbPropertyDao() : CachedDao<string, SimpleDbProperty>(
    "simple_properties",
    "pkey TEXT NOT NULL UNIQUE",
    "pvalue TEXT")
{
    private static readonly WorldValue<SimpleDbPropertyDao> _instance = new(() => new SimpleDbPropertyDao());

    public static SimpleDbPropertyDao Instance => _instance.Value;

    public string? FindValueByKey(string key) => FindRecord(key)?.PValue;

    /// <summary>A missing key is stored with the default.</summary>
    public string? FindValueByKey(string key, string? defaultValue) => FindOrStore(new SimpleDbProperty(key, defaultValue)).PValue;

    /// <summary>The stored text as a number, or the other value when it is missing or none.</summary>
    public long FindNumberByKey(string key, long otherwise = 0) =>
        long.TryParse(FindValueByKey(key), out var number) ? number : otherwise;

    public void UpdateOrCreateValueByKey(string key, long value) =>
        UpdateOrCreateValueByKey(key, value.ToString());

    public void UpdateOrCreateValueByKey(string key, string? value) => Store(new SimpleDbProperty(key, value));

    public void RemoveKey(string key) => Delete(key);

    protected override string KeyOf(SimpleDbProperty entity) => entity.PKey;
}
