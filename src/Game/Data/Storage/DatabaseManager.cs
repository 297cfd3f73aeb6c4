namespace Lumo.Game.Data;

/// <summary>The one database of a game. Its writes become lasting together, at the end of each frame.</summary>
public sealed class DatabaseManager : IDisposable
{
    public const string DbName = "vevodivov.db";

    private static readonly WorldValue<DatabaseManager> _instance = new(() => new DatabaseManager(World.Current));

    private readonly World _world;
    private readonly SqliteDatabase? _database;

    /// <summary>The player's file can't be used, and all that happens is forgotten at the end.</summary>
    private readonly bool _forgets;

    private bool _failing;

    private string _scene = "";

    private DatabaseManager(World world)
    {
        _world = world;
        _database = DatabaseFile.Open(world, DbName);
        _forgets = world.DataFolder != null && _database is { IsInMemory: true };
        world.FrameEnded += EndFrame;
    }

    public static DatabaseManager Instance => _instance.Value;

    public void Init() => LogManager.Debug(LogTags.DatabaseManager, "DB is ready.");

    /// <summary>Runs one statement that changes something, and returns how many rows it changed. Values stand for ?1, ?2 and so on.</summary>
    public int ExecuteUpdate(string sql, params object?[] values)
    {
        if (_database != null) return _database.ExecuteUpdate(sql, values);
        LogManager.Error(LogTags.DownloadManager, "ERROR: Can't execute the query, verify DB origin file");
        return 0;
    }

    /// <summary>Null when there is no database at all.</summary>
    public DataTable? ExecuteQuery(string sql, params object?[] values) => _database?.ExecuteQuery(sql, values);

    internal long LastId => _database?.LastId ?? 0;

    /// <summary>
    /// Makes lasting what was written so far, also should the power fail, for those who can't wait for the next scene.
    /// False when that fails; it is tried again then.
    /// </summary>
    public bool Save() => Guard(static database =>
    {
        database.EndFrame();
        database.Settle();
    }) && !_forgets;

    /// <summary>Gives the file back until the next statement.</summary>
    public void Close() => Guard(static database => database.Close());

    public void Dispose() => Guard(static database => database.Dispose());

    private void EndFrame()
    {
        // each try on a full disk makes the game wait for it
        if (_failing && Time.Frame % World.StepsPerSecond != 0) return;
        // any disk may take its time, which nobody sees while the scene changes
        if (_scene == _world.Scenes.Current) Guard(static database => database.EndFrame());
        else Save();
        _scene = _world.Scenes.Current;
    }

    private bool Guard(Action<SqliteDatabase> step)
    {
        if (_database == null) return false;
        try
        {
            step(_database);
            _failing = false;
            return true;
        }
        catch (SqliteException e)
        {
            // said once, not sixty times a second
            if (!_failing)
            {
                _world.Log($"The player's data in {_world.DataFolder} can't be saved at the moment. {e.Message}");
                NoticeDialog.ShowOnMap(Term.OhNo, Term.DataNotSaved);
            }
            _failing = true;
            return false;
        }
    }
}
