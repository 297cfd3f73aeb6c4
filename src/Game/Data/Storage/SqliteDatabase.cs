using SQLitePCL;

namespace Lumo.Game.Data;

/// <summary>
/// One SQLite file. Statements are prepared once and get their values by binding. All writes of a frame are one
/// transaction: the first one opens it, <see cref="EndFrame"/> commits it, and reads in between see them.
/// So a kill at any moment leaves each frame whole or not there at all.
/// </summary>
public sealed class SqliteDatabase(string path) : IDisposable
{
    /// <summary>Path of a database that nobody keeps.</summary>
    public const string InMemory = ":memory:";

    private readonly Dictionary<string, sqlite3_stmt> _statements = [];
    private readonly List<(string Sql, object?[] Values)> _writes = [];
    private sqlite3? _connection;
    private bool _inTransaction;

    static SqliteDatabase() => Batteries_V2.Init();

    public bool IsInMemory => path == InMemory;

    /// <summary>Opens the file; the first statement would do it, too.</summary>
    public void Open()
    {
        if (_connection != null) return;
        var result = raw.sqlite3_open(path, out _connection);
        try
        {
            if (result != raw.SQLITE_OK) throw new SqliteException(result, $"Could not open database file: {path}");
            raw.sqlite3_extended_result_codes(_connection, 1);
            // the game keeps in memory what it has read, so nobody else may write meanwhile; a game that is just ending gets a moment
            raw.sqlite3_busy_timeout(_connection, 500);
            ExecuteQuery("PRAGMA locking_mode=EXCLUSIVE");
            // a token that is no longer known is no longer in the file, where its key would still open it
            ExecuteQuery("PRAGMA secure_delete=ON");
            ExecuteQuery("PRAGMA journal_mode=WAL");
            ExecuteQuery("PRAGMA synchronous=NORMAL");
        }
        catch (SqliteException)
        {
            Disconnect();
            throw;
        }
    }

    /// <summary>Runs one statement that changes something, and returns how many rows it changed.</summary>
    public int ExecuteUpdate(string sql, params object?[] values)
    {
        BeginFrame();
        Run(sql, values);
        _writes.Add((sql, values));
        return raw.sqlite3_changes(_connection);
    }

    public DataTable ExecuteQuery(string sql, params object?[] values)
    {
        var statement = Prepare(sql, values);
        try
        {
            // the columns are known for sure after the first step: a table may have got a new one since the last time
            var result = raw.sqlite3_step(statement);
            var columns = new string[raw.sqlite3_column_count(statement)];
            for (var i = 0; i < columns.Length; i++) columns[i] = raw.sqlite3_column_name(statement, i).utf8_to_string();
            var table = new DataTable(columns);
            for (; result == raw.SQLITE_ROW; result = raw.sqlite3_step(statement))
            {
                var row = new object?[columns.Length];
                for (var i = 0; i < row.Length; i++) row[i] = Read(statement, i);
                table.AddRow(row);
            }
            return result == raw.SQLITE_DONE ? table : throw Failure(result);
        }
        finally
        {
            raw.sqlite3_reset(statement);
        }
    }

    /// <summary>The id that the last insert gave to its row.</summary>
    public long LastId => _connection == null ? 0 : raw.sqlite3_last_insert_rowid(_connection);

    /// <summary>Makes the writes of this frame last. After a failure they stay due, and the next call tries again.</summary>
    public void EndFrame()
    {
        if (_writes.Count == 0 && !_inTransaction) return;
        try
        {
            Commit();
        }
        catch (SqliteException e) when ((e.ErrorCode & 0xFF) == raw.SQLITE_FULL)
        {
            // the log of writes can't grow, but when it begins anew it needs no more room
            Settle();
            Commit();
        }
        _writes.Clear();
    }

    /// <summary>Brings what has ended from the log of writes into the file itself, and waits for the disk: a power failure takes none of it.</summary>
    public void Settle() => ExecuteQuery("PRAGMA wal_checkpoint");

    /// <summary>Gives the file back. The next statement opens it again.</summary>
    public void Close()
    {
        if (_connection == null || IsInMemory) return;
        EndFrame();
        Disconnect();
    }

    public void Dispose()
    {
        try
        {
            Close();
        }
        finally
        {
            Disconnect();
        }
    }

    private void Commit()
    {
        BeginFrame();
        Run("COMMIT");
        _inTransaction = false;
    }

    private void BeginFrame()
    {
        if (_inTransaction) return;
        Run("BEGIN IMMEDIATE");
        _inTransaction = true;
        // a full disk makes SQLite take a transaction back: what it held comes first now
        foreach (var (sql, values) in _writes) Run(sql, values);
    }

    private void Run(string sql, params object?[] values)
    {
        var statement = Prepare(sql, values);
        try
        {
            var result = raw.sqlite3_step(statement);
            if (result != raw.SQLITE_DONE) throw Failure(result);
        }
        finally
        {
            raw.sqlite3_reset(statement);
        }
    }

    private sqlite3_stmt Prepare(string sql, object?[] values)
    {
        Open();
        if (!_statements.TryGetValue(sql, out var statement))
        {
            var result = raw.sqlite3_prepare_v2(_connection, sql, out statement);
            if (result != raw.SQLITE_OK)
                throw new SqliteException(result, $"{raw.sqlite3_errmsg(_connection).utf8_to_string()} FullQuery=|{sql}|");
            _statements[sql] = statement;
        }
        for (var i = 0; i < values.Length; i++) Bind(statement, i + 1, values[i]);
        return statement;
    }

    private static void Bind(sqlite3_stmt statement, int place, object? value)
    {
        _ = value switch
        {
            null => raw.sqlite3_bind_null(statement, place),
            bool flag => raw.sqlite3_bind_int(statement, place, flag ? 1 : 0),
            int number => raw.sqlite3_bind_int64(statement, place, number),
            long number => raw.sqlite3_bind_int64(statement, place, number),
            double number => raw.sqlite3_bind_double(statement, place, number),
            string text => raw.sqlite3_bind_text(statement, place, text),
            byte[] bytes => raw.sqlite3_bind_blob(statement, place, bytes),
            _ => throw new ArgumentException($"A {value.GetType().Name} can't be stored."),
        };
    }

    private static object? Read(sqlite3_stmt statement, int column) => raw.sqlite3_column_type(statement, column) switch
    {
        raw.SQLITE_INTEGER => raw.sqlite3_column_int64(statement, column),
        raw.SQLITE_FLOAT => raw.sqlite3_column_double(statement, column),
        raw.SQLITE_TEXT => raw.sqlite3_column_text(statement, column).utf8_to_string(),
        raw.SQLITE_BLOB => raw.sqlite3_column_blob(statement, column).ToArray(),
        _ => null,
    };

    private SqliteException Failure(int result)
    {
        var code = raw.sqlite3_extended_errcode(_connection);
        if (raw.sqlite3_get_autocommit(_connection) != 0) _inTransaction = false;
        return new SqliteException(code, $"Could not execute SQL statement.({result & 0xFF}) ErrorCode:{code}");
    }

    private void Disconnect()
    {
        foreach (var statement in _statements.Values) statement.Dispose();
        _statements.Clear();
        _connection?.Dispose();
        _connection = null;
        _inTransaction = false;
    }
}
