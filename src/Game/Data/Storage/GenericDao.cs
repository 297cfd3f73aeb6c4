namespace Lumo.Game.Data;

/// <summary>Access to one table. The table is made when it is missing; records are written and read whole.</summary>
public abstract class GenericDao<T> where T : Entity
{
    /// <summary>Declaration of a key that the database counts up by itself.</summary>
    protected const string CountedKey = "INTEGER NOT NULL PRIMARY KEY AUTOINCREMENT";

    private readonly string _table, _insert, _update;

    /// <summary>Each column has its name and its declaration; the key "id" comes first.</summary>
    protected GenericDao(string table, params (string Name, string Declaration)[] columns)
    {
        var names = columns.Select(column => $"`{column.Name}`").ToArray();
        _table = table;
        _insert = $"INSERT INTO {table} ({string.Join(',', names)}) VALUES ({string.Join(',', names.Select((_, i) => $"?{i + 1}"))})";
        _update = $"UPDATE {table} SET {string.Join(',', names.Skip(1).Select((name, i) => $"{name}=?{i + 2}"))} WHERE id=?1";
        ExecuteUpdate($"CREATE TABLE IF NOT EXISTS {table} ({string.Join(',', names.Zip(columns, (name, column) => $"{name} {column.Declaration}"))})");
    }

    /// <summary>Stores a new row. A record without a key gets the one that its row was given.</summary>
    public virtual void CreateEntity(T entity)
    {
        ExecuteUpdate(_insert, [entity.Id == 0 ? null : entity.Id, .. GetValues(entity)]);
        if (entity.Id == 0) entity.Id = (int)DatabaseManager.Instance.LastId;
    }

    /// <summary>Writes all of the record over its row, and says whether there is one.</summary>
    public virtual bool UpdateEntity(T entity) => ExecuteUpdate(_update, [entity.Id, .. GetValues(entity)]) > 0;

    /// <summary>A record whose row is gone gets a new one.</summary>
    public void CreateOrUpdate(T entity)
    {
        if (entity.Id != 0 && UpdateEntity(entity)) return;
        entity.Id = 0;
        CreateEntity(entity);
    }

    public void CreateManyEntities(IEnumerable<T> entities)
    {
        foreach (var entity in entities) CreateEntity(entity);
    }

    public T? FindByPrimaryKey(int id) => FindFirst($"SELECT * FROM {_table} WHERE id=?1", id);

    public List<T> FindAll() => Find($"SELECT * FROM {_table}") ?? [];

    public int CountAll() => Count($"SELECT COUNT(*) AS count FROM {_table}");

    public void DeleteEntity(T entity) => DeleteEntity(entity.Id);

    public virtual void DeleteEntity(int id) => ExecuteUpdate($"DELETE FROM {_table} WHERE id=?1", id);

    public virtual void RemoveAll() => ExecuteUpdate($"DELETE FROM {_table}");

    /// <summary>The record's values in the order of the columns, without the key.</summary>
    protected abstract object?[] GetValues(T entity);

    /// <summary>The record of a row; its key is set by whoever asks.</summary>
    protected abstract T CreateEntityFromRow(DataRow row);

    /// <summary>Gives a table of an older version a column that came later.</summary>
    protected void AddMissingColumn(string name, string declaration)
    {
        if (Query($"PRAGMA table_info({_table})").Any(column => column.Text("name") == name)) return;
        LogManager.Warning(LogTags.DatabaseManager, "Migrated from old {0} Database. This table has {1} column!", _table, name);
        ExecuteUpdate($"ALTER TABLE {_table} ADD COLUMN {name} {declaration}");
    }

    protected static int ExecuteUpdate(string sql, params object?[] values) => DatabaseManager.Instance.ExecuteUpdate(sql, values);

    protected static IReadOnlyList<DataRow> Query(string sql, params object?[] values) =>
        DatabaseManager.Instance.ExecuteQuery(sql, values)?.Rows ?? [];

    /// <summary>The records of a query; null, not an empty list, when there is none.</summary>
    protected List<T>? Find(string sql, params object?[] values) =>
        Query(sql, values) is { Count: > 0 } rows ? [.. rows.Select(Read)] : null;

    protected T? FindFirst(string sql, params object?[] values) =>
        Query(sql, values) is [var row, ..] ? Read(row) : null;

    /// <summary>The number in the result's column "count"; 0 without a result.</summary>
    protected static int Count(string sql, params object?[] values) => Query(sql, values) is [var row, ..] ? row.Int("count") : 0;

    private T Read(DataRow row)
    {
        var entity = CreateEntityFromRow(row);
        entity.Id = row.Int("id");
        return entity;
    }
}
