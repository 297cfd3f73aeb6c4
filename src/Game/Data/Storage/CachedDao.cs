namespace Lumo.Game.Data;

/// <summary>
/// A small table that is read once and then known by heart: reading costs no SQL, what is written goes to both.
/// </summary>
public abstract class CachedDao<TKey, T> : GenericDao<T> where TKey : notnull where T : Entity
{
    private readonly Dictionary<TKey, T> _records = [];

    protected CachedDao(string table, params string[] columns) : base(table, CountedKey, columns)
    {
        foreach (var record in FindAll()) _records.TryAdd(KeyOf(record), record);
    }

    protected IReadOnlyCollection<T> Records => _records.Values;

    public override void CreateEntity(T entity)
    {
        base.CreateEntity(entity);
        _records[KeyOf(entity)] = entity;
    }

    public override bool UpdateEntity(T entity)
    {
        if (!base.UpdateEntity(entity)) return false;
        _records[KeyOf(entity)] = entity;
        return true;
    }

    public override void DeleteEntity(int id)
    {
        if (_records.Values.FirstOrDefault(record => record.Id == id) is { } found) Delete(KeyOf(found));
    }

    public override void RemoveAll()
    {
        base.RemoveAll();
        _records.Clear();
    }

    /// <summary>What the record is looked up by.</summary>
    protected abstract TKey KeyOf(T entity);

    protected T? FindRecord(TKey key) => _records.GetValueOrDefault(key);

    /// <summary>The record with the same key. When there is none, this one is stored.</summary>
    protected T FindOrStore(T missing)
    {
        if (FindRecord(KeyOf(missing)) is { } found) return found;
        Store(missing);
        return missing;
    }

    /// <summary>Writes over the record with the same key, or adds it.</summary>
    protected void Store(T record)
    {
        record.Id = FindRecord(KeyOf(record))?.Id ?? 0;
        CreateOrUpdate(record);
    }

    protected void Delete(TKey key)
    {
        if (FindRecord(key) is not { } record) return;
        base.DeleteEntity(record.Id);
        _records.Remove(key);
    }
}
