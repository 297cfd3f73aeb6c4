namespace Lumo.Game.Core;

/// <summary>The files of the log: the one that is written, the one before it, and the archive to send. Used by several threads.</summary>
internal sealed class LogFileWriter : IDisposable
{
    private const int MaxFileSizeInByte = 2 * 1024 * 1024;

    private readonly World _world;
    private readonly object _lock = new();
    private readonly string _logFile, _folderPath, _archivedFile, _loggedFile;
    private StreamWriter? _streamWriter;

    public LogFileWriter(World world, string folder)
    {
        _world = world;
        _logFile = Path.Combine(folder, LogManager.FileName);
        CompressedFile = Path.Combine(folder, "kovo.zip");
        _folderPath = Path.Combine(folder, "temp");
        _archivedFile = Path.Combine(_folderPath, "kovo-archived.log");
        _loggedFile = Path.Combine(_folderPath, "kovo-logged.log");
        Directory.CreateDirectory(_folderPath);
        Try("Cannot create streamWriter : ", () => _streamWriter = Open());
    }

    public string CompressedFile { get; }

    /// <summary>A full file is set aside first and takes the place of the one that was set aside before. A failure costs the rest of the lines.</summary>
    public void Write(List<string> messages) => Try("Can not write the log: ", () =>
    {
        if (_streamWriter == null) return;
        foreach (var message in messages)
        {
            if (_streamWriter.BaseStream.Length >= MaxFileSizeInByte) Rotate();
            _streamWriter.WriteLine(message);
            _streamWriter.Flush();
        }
    });

    /// <summary>Packs the log as it is now, together with the one before it.</summary>
    public bool CompressAll()
    {
        var result = -1;
        Try("Can not compress:", () =>
        {
            File.Copy(_logFile, _loggedFile, overwrite: true);
            result = SimpleZip.Compress(CompressedFile, Directory.GetFiles(_folderPath));
        });
        return result == 0;
    }

    public void Delete() => Try("Can not delete the log: ", () =>
    {
        File.Delete(_logFile);
        File.Delete(_archivedFile);
    });

    public void Dispose() => Try("Can not close the log: ", () =>
    {
        _streamWriter?.Dispose();
        _streamWriter = null;
    });

    private void Rotate()
    {
        _streamWriter!.Dispose();
        File.Move(_logFile, _archivedFile, overwrite: true);
        _streamWriter = Open();
    }

    private StreamWriter Open() => new(_logFile, append: true);

    private void Try(string complaint, Action action)
    {
        try
        {
            lock (_lock) action();
        }
        catch (Exception e)
        {
            _world.Post(() => _world.Log(complaint + e.Message));
        }
    }
}
