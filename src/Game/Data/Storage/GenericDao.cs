using System.Runtime.CompilerServices;

namespace Lumo.Game.Data;

/// <summary>Access to one table, whose key is "id". The table is made when it is missing; records are written and read whole.</summary>
public abstract class GenericDao<T> where T : Entity
{
    /// <summary>Declaration of a key that the database counts up by itself.</summary>
    protected const string CountedKey = "INTEGER NOT NULL PRIMARY KEY AUTOINCREMENT";

    /// <summary>Declaration of a key that comes with the record.</summary>
    protected const string GivenKey = "INTEGER NOT NULL PRIMARY KEY";

    private readonly string _table, _insert, _update;
    private readonly Column[] _columns;

    /// <param name="key">Declaration of the key.</param>
    /// <param name="columns">Declarations of all others, each with the name of what it keeps of a record.</param>
    protected GenericDao(string table, string key, params string[] columns)
    {
        _table = table;
        _columns = Array.ConvertAll(columns, static declaration => new Column(typeof(T), declaration));
        var names = Array.ConvertAll(_columns, static column => column.Name);
        _insert = $"INSERT INTO {table} (`id`,{string.Join(',', names)}) VALUES (?1,{string.Join(',', names.Select(static (_, i) => $"?{i + 2}"))})";
        _update = $"UPDATE {table} SET {string.Join(',', names.Select(static (name, i) => $"{name}=?{i + 2}"))} WHERE id=?1";
        ExecuteUpdate($"CREATE TABLE IF NOT EXISTS {table} (`id` {key},{string.Join(',', _columns.Select(static column => column.Declaration))})");
    }

    /// <summary>Stores a new row. A record without a key gets the one that its row was given.</summary>
    public virtual void CreateEntity(T entity)
    {
        ExecuteUpdate(_insert, [entity.Id == 0 ? null : entity.Id, .. _columns.Select(column => column.ValueOf(entity))]);
        if (entity.Id == 0) entity.Id = (int)DatabaseManager.Instance.LastId;
    }

    /// <summary>Writes all of the record over its row, and says whether there is one.</summary>
    public virtual bool UpdateEntity(T entity) => ExecuteUpdate(_update, [entity.Id, .. _columns.Select(column => column.ValueOf(entity))]) > 0;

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

    public int CountAll() => Query($"SELECT COUNT(*) AS count FROM {_table}") is [var row] ? row.Int("count") : 0;

    public void DeleteEntity(T entity) => DeleteEntity(entity.Id);

    public virtual void DeleteEntity(int id) => ExecuteUpdate($"DELETE FROM {_table} WHERE id=?1", id);

    public virtual void RemoveAll() => ExecuteUpdate($"DELETE FROM {_table}");

    /// <summary>Gives a table of an older version a column that came later.</summary>
    protected void AddMissingColumn(string declaration)
    {
        var name = declaration.Split(' ')[0];
        if (Query($"PRAGMA table_info({_table})").Any(column => column.Text("name") == name)) return;
        LogManager.Warning(LogTags.DatabaseManager, "Migrated from old {0} Database. This table has {1} column!", _table, name);
        ExecuteUpdate($"ALTER TABLE {_table} ADD COLUMN {declaration}");
    }

    protected static int ExecuteUpdate(string sql, params object?[] values) => DatabaseManager.Instance.ExecuteUpdate(sql, values);

    protected static IReadOnlyList<DataRow> Query(string sql, params object?[] values) =>
        DatabaseManager.Instance.ExecuteQuery(sql, values)?.Rows ?? [];

    /// <summary>The records of a query; null, not an empty list, when there is none.</summary>
    protected List<T>? Find(string sql, params object?[] values) =>
        Query(sql, values) is { Count: > 0 } rows ? [.. rows.Select(Read)] : null;

    protected T? FindFirst(string sql, params object?[] values) =>
        Query(sql, values) is [var row, ..] ? Read(row) : null;

    private T Read(DataRow row)
    {
        // what a constructor would ask for stands in the columns
        var entity = (T)RuntimeHelpers.GetUninitializedObject(typeof(T));
        entity.Id = row.Int("id");
        foreach (var column in _columns) column.Fill(entity, row);
        return entity;
    }
}
