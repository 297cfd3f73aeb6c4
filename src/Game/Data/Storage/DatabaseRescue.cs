using SQLitePCL;

namespace Lumo.Game.Data;

/// <summary>Takes over what can still be read of a damaged database, table by table and row by row.</summary>
internal static class DatabaseRescue
{
    private const string Key = "key of the row";

    /// <returns>How many rows there were.</returns>
    public static int TakeOver(SqliteDatabase damaged, SqliteDatabase fresh)
    {
        var rows = 0;
        foreach (var table in Try(damaged, "SELECT name, sql FROM sqlite_master WHERE type='table' AND name NOT LIKE 'sqlite_%'"))
        {
            if (Try(fresh, "SELECT 1 FROM sqlite_master WHERE name=?1", table["name"]).Count == 0 && !Write(fresh, table.Text("sql"))) continue;
            rows += TakeRows(damaged, fresh, $"\"{table["name"]}\"");
        }
        fresh.EndFrame();
        return rows;
    }

    /// <summary>From the first row to the damage, and from the last one back to it. Damaged rows can follow each other in a circle.</summary>
    private static int TakeRows(SqliteDatabase damaged, SqliteDatabase fresh, string table)
    {
        // a key beyond these comes from the damage, and new rows, whose keys count up from the highest, could not be used
        const long lowest = int.MinValue, highest = int.MaxValue;
        var (rows, seen) = (0, new HashSet<string>());
        for (long? key = lowest; key != null;) key = Next("rowid", key, highest);
        for (long? key = highest; key != null;) key = Next("rowid DESC", lowest, key);
        return rows;

        long? Next(string order, long? above, long? below)
        {
            if (Try(damaged, $"SELECT rowid AS \"{Key}\", * FROM {table} WHERE rowid>?1 AND rowid<?2 ORDER BY {order} LIMIT 1", above, below) is not [var row]) return null;
            // by all that is in it: a wrong number can be that of another row
            if (!seen.Add(row.ToString())) return null;
            var columns = row.Columns.Where(static column => column != Key).ToArray();
            var places = string.Join(',', columns.Select(static (_, i) => $"?{i + 1}"));
            var names = string.Join(',', columns.Select(static column => $"\"{column}\""));
            if (Write(fresh, $"INSERT OR REPLACE INTO {table} ({names}) VALUES ({places})", [.. columns.Select(column => row[column])])) rows++;
            return row.Long(Key);
        }
    }

    private static List<DataRow> Try(SqliteDatabase database, string sql, params object?[] values)
    {
        try
        {
            return database.ExecuteQuery(sql, values).Rows;
        }
        // opening the file takes room, too
        catch (SqliteException e) when ((e.ErrorCode & 0xFF) != raw.SQLITE_FULL)
        {
            return [];
        }
    }

    private static bool Write(SqliteDatabase database, string sql, params object?[] values)
    {
        try
        {
            return database.ExecuteUpdate(sql, values) >= 0;
        }
        // a disk that is full or fails says nothing about the row, and the next start tries again
        catch (SqliteException e) when ((e.ErrorCode & 0xFF) is not (raw.SQLITE_FULL or raw.SQLITE_IOERR))
        {
            return false;
        }
    }
}
