namespace Lumo.Game.Data;

/// <summary>Whole numbers by key: counters, and flags for what happens once.</summary>
public sealed class OnceDAO() : CachedDao<string, OnceEntity>(
    "once_operations",
    "pkey TEXT NOT NULL UNIQUE",
    "pvalue INTEGER NOT NULL DEFAULT 0")
{
    private static readonly WorldValue<OnceDAO> _instance = new(() => new OnceDAO());

    public static OnceDAO Instance => _instance.Value;

    public bool KeyExists(string key) => FindRecord(key) != null;

    /// <summary>0 for a missing key.</summary>
    public int FindValueByKey(string key) => FindRecord(key)?.PValue ?? 0;

    /// <summary>A missing key is stored with the default.</summary>
    public int FindValueByKey(string key, int defaultValue) => FindOrStore(new OnceEntity(key, defaultValue)).PValue;

    public void UpdateOrCreateValueByKey(string key, int value) => Store(new OnceEntity(key, value));

    public void DeleteByKey(string key) => Delete(key);

    /// <summary>The beginning is a pattern: "_" stands for any character, and letters match in either case.</summary>
    public void RemoveAllStartingWith(string startKey)
    {
        foreach (var row in Query("SELECT pkey FROM once_operations WHERE pkey LIKE ?1", startKey + "%")) Delete(row.Text("pkey"));
    }

    protected override string KeyOf(OnceEntity entity) => entity.PKey;
}
