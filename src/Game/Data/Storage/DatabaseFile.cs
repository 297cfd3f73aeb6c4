using SQLitePCL;

namespace Lumo.Game.Data;

/// <summary>
/// Opens the file with the player's data. A missing one is made from the packaged seed. A damaged one is kept under another
/// name, and what can be read of it goes into a new one. Where nothing can be written the game runs all the same, from memory.
/// </summary>
internal static class DatabaseFile
{
    /// <summary>Files beside the database in which SQLite keeps unfinished work. To another database they would be poison.</summary>
    private static readonly IReadOnlyList<string> Companions = ["-wal", "-journal"];

    private const string IsForeign = "holds no data of this game", IsReadOnly = "is read-only", IsUnreadable = "can't be read as a database";

    /// <returns>Null when there is neither a file nor a seed to make it from.</returns>
    public static SqliteDatabase? Open(World world, string name)
    {
        if (world.DataFolder is not { } folder) return new SqliteDatabase(SqliteDatabase.InMemory);
        var path = Path.Combine(folder, name);
        var database = new SqliteDatabase(path);
        try
        {
            if (!File.Exists(path)) Make(world, name, path, static _ => { });
            else if (FindFault(database, path) is { } fault) Renew(world, name, path, database, fault);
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
            NoticeDialog.ShowOnMap(Term.OhNo, Term.DataNotSaved);
            return new SqliteDatabase(SqliteDatabase.InMemory);
        }
    }

    /// <summary>What is wrong with the file itself, or null. A disk that is full or fails says nothing about it, and is no reason to begin anew.</summary>
    private static string? FindFault(SqliteDatabase database, string path)
    {
        if (new FileInfo(path).IsReadOnly) return IsReadOnly;
        try
        {
            if (database.ExecuteQuery("PRAGMA integrity_check(1)")[0].Text("integrity_check") != "ok") return "is damaged";
            var tables = database.ExecuteQuery("SELECT name FROM sqlite_master WHERE type='table'").Rows;
            if (!tables.Exists(static table => table.Text("name") == "simple_properties")) return IsForeign;
            // the check passes over the index of an empty table, where a count finds the damage
            foreach (var table in tables) database.ExecuteQuery($"SELECT COUNT(*) FROM \"{table["name"]}\"");
            return null;
        }
        catch (SqliteException e) when ((e.ErrorCode & 0xFF) is raw.SQLITE_ERROR or raw.SQLITE_CORRUPT or raw.SQLITE_NOTADB)
        {
            return IsUnreadable;
        }
    }

    private static void Renew(World world, string name, string path, SqliteDatabase old, string fault)
    {
        old.Close();
        // fails for a file that is somebody else's, before anything is copied
        File.SetAttributes(path, FileAttributes.Normal);
        var aside = KeepAside(path);
        if (fault == IsUnreadable) LendFirstPage(world.Files.Read(name), path);
        var rows = 0;
        Make(world, name, path, fresh =>
        {
            if (fault != IsForeign) rows = DatabaseRescue.TakeOver(old, fresh);
            old.Close();
        });
        var outcome = rows > 0 ? $"{rows} rows of it are taken over" : "the game begins anew";
        world.Log($"The file {path} {fault}. It is kept as {aside}, and {outcome}.");
        if (fault != IsReadOnly) NoticeDialog.ShowOnMap(rows > 0 ? Term.Phew : Term.OhNo, rows > 0 ? Term.DataRescued : Term.DataLost);
    }

    /// <summary>The first page says where each table begins. That is the same in all files of this game, so the seed's serves for a damaged one.</summary>
    private static void LendFirstPage(byte[] seed, string path)
    {
        const int pageSize = 4096, pageCountAt = 28;
        using var file = File.OpenWrite(path);
        // with a count of 0 SQLite goes by the length of the file, where all tables must have room
        seed.AsSpan(pageCountAt, sizeof(int)).Clear();
        file.Write(seed, 0, pageSize);
        file.SetLength(Math.Max(file.Length, seed.Length));
    }

    private static string KeepAside(string path)
    {
        var aside = path;
        for (var number = 1; File.Exists(aside); number++) aside = Path.ChangeExtension(path, $"aside-{number}.db");
        File.Copy(path, aside);
        foreach (var companion in Companions)
            if (File.Exists(path + companion))
                File.Copy(path + companion, aside + companion, overwrite: true);
        return Path.GetFileName(aside);
    }

    /// <summary>Makes the file under another name first: whatever interrupts that, what was there before is still there.</summary>
    private static void Make(World world, string name, string path, Action<SqliteDatabase> fill)
    {
        var made = path + ".new";
        var seed = world.Files.Read(name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        DeleteCompanions(made);
        File.WriteAllBytes(made, seed);
        using (var fresh = new SqliteDatabase(made))
        {
            if (FindFault(fresh, made) != null)
            {
                fresh.Close();
                File.Delete(made);
                throw new ContentException(name, "is damaged");
            }
            fill(fresh);
            // closing it would hide that the disk is full
            fresh.Settle();
        }
        DeleteCompanions(path);
        File.Move(made, path, overwrite: true);
    }

    private static void DeleteCompanions(string path)
    {
        foreach (var companion in Companions) File.Delete(path + companion);
    }
}
