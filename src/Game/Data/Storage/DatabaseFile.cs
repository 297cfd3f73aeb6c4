using SQLitePCL;

namespace Lumo.Game.Data;

/// <summary>
/// Opens the file with the player's data. A missing one is made from the packaged seed, one that is of no use is set
/// aside under another name, and where nothing can be written the game runs all the same, from memory.
/// </summary>
internal static class DatabaseFile
{
    /// <summary>Files beside the database in which SQLite keeps unfinished work. To another database they would be poison.</summary>
    private static readonly IReadOnlyList<string> Companions = ["-wal", "-journal"];

    /// <returns>Null when there is neither a file nor a seed to make it from.</returns>
    public static SqliteDatabase? Open(World world, string name)
    {
        if (world.DataFolder is not { } folder) return new SqliteDatabase(SqliteDatabase.InMemory);
        var path = Path.Combine(folder, name);
        var database = new SqliteDatabase(path);
        try
        {
            if (File.Exists(path) && FindFault(database, path) is { } fault)
            {
                database.Close();
                world.Log($"The file {path} {fault}. It is kept as {SetAside(path)}, and the game begins anew.");
            }
            if (!File.Exists(path))
            {
                Seed(path, world.Files.Read(name));
                if (FindFault(database, path) != null)
                {
                    database.Close();
                    File.Delete(path);
                    throw new ContentException(name, "is damaged");
                }
            }
            database.Open();
            return database;
        }
        catch (ContentException e)
        {
            world.Report(e);
            return null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or SqliteException)
        {
            world.Log(e is SqliteException { ErrorCode: raw.SQLITE_BUSY }
                ? $"The player's data in {folder} is in use: is the game running twice? This one will keep nothing."
                : $"The game can't write to its folder {folder} and will keep nothing this time. {e.Message}");
            return new SqliteDatabase(SqliteDatabase.InMemory);
        }
    }

    /// <summary>What is wrong with the file itself, or null. A disk that is full or fails says nothing about it, and is no reason to begin anew.</summary>
    private static string? FindFault(SqliteDatabase database, string path)
    {
        if (new FileInfo(path).IsReadOnly) return "is read-only";
        try
        {
            if (database.ExecuteQuery("PRAGMA quick_check(1)")[0].Text("quick_check") != "ok") return "is damaged";
            var known = database.ExecuteQuery("SELECT 1 FROM sqlite_master WHERE name='simple_properties'");
            return known.Rows.Count > 0 ? null : "holds no data of this game";
        }
        catch (SqliteException e) when ((e.ErrorCode & 0xFF) is raw.SQLITE_ERROR or raw.SQLITE_CORRUPT or raw.SQLITE_NOTADB)
        {
            return "can't be read as a database";
        }
    }

    private static string SetAside(string path)
    {
        var aside = path;
        for (var number = 1; File.Exists(aside); number++) aside = Path.ChangeExtension(path, $"aside-{number}.db");
        File.Move(path, aside);
        foreach (var companion in Companions)
            if (File.Exists(path + companion))
                File.Move(path + companion, aside + companion, overwrite: true);
        return Path.GetFileName(aside);
    }

    /// <summary>Writes it under another name first, so that an interruption leaves no half-written database.</summary>
    private static void Seed(string path, byte[] seed)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        foreach (var companion in Companions) File.Delete(path + companion);
        File.WriteAllBytes(path + ".new", seed);
        File.Move(path + ".new", path);
    }
}
