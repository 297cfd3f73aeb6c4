namespace Lumo.Game.Data;

/// <summary>Texts by key that the backend has to confirm. Synced means that it knows the value.</summary>
public sealed class SimpleSyncPropertiesDAO() : CachedDao<string, SimpleSyncEntity>(
    "simple_sync_properties",
    "pkey TEXT NOT NULL UNIQUE",
    "pvalue TEXT",
    "synced INTEGER NOT NULL DEFAULT 0")
{
    private static readonly WorldValue<SimpleSyncPropertiesDAO> _instance = new(() => new SimpleSyncPropertiesDAO());

    public static SimpleSyncPropertiesDAO Instance => _instance.Value;

    /// <summary>True also for a missing key: there is nothing to confirm.</summary>
    public bool IsKeySynced(string key) => FindRecord(key) is not { Synced: false };

    public string? FindValueByKey(string key) => FindRecord(key)?.PValue;

    /// <summary>A missing key is stored with the default.</summary>
    public string? FindValueByKey(string key, string? defaultValue, bool synced) => FindOrStore(new SimpleSyncEntity(key, defaultValue, synced)).PValue;

    public void UpdateOrCreateValueByKey(string key, string? value, bool synced) => Store(new SimpleSyncEntity(key, value, synced));

    public void DeleteByKey(string key) => Delete(key);

    protected override string KeyOf(SimpleSyncEntity entity) => entity.PKey;
}
