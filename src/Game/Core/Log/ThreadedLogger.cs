namespace Lumo.Game.Core;

/// <summary>Gathers lines, and writes them to the file on a thread of its own: in the rhythm of a second, or as soon as there are many.</summary>
internal sealed class ThreadedLogger : IDisposable
{
    private const int MaxEntryCount = 100;

    private readonly World _world;
    private readonly LogFileWriter _writer;
    private readonly Thread _writeThread;
    private readonly object _lock = new();
    private List<string> _currentMessages = [], _messagesBeingWritten = [];
    private bool _isRunning = true;

    public ThreadedLogger(World world)
    {
        _world = world;
        _writer = new LogFileWriter(world, world.DataFolder ?? throw new InvalidOperationException("there is no folder for the player's data"));
        _writeThread = new Thread(Write) { IsBackground = true, Name = "Log" };
        _writeThread.Start();
    }

    /// <summary>Longest wait between two writes, in milliseconds.</summary>
    public int AutoSaveInterval { get; set; } = 1000;

    public void Log(LogType type, LogTags tag, string message)
    {
        var time = _world.Device.UtcNow.ToString("dd-MM-yyyy | HH:mm:ss.fff");
        lock (_lock)
        {
            if (!_isRunning) return;
            _currentMessages.Add($"{time} | {type} | {tag}:{message}");
            if (_currentMessages.Count >= MaxEntryCount) Monitor.Pulse(_lock);
        }
    }

    /// <summary>Packs the log beside the game and tells of it when it is done.</summary>
    public void CompressFolder(Action<bool, string?>? onCompressComplete) =>
        NativeThreadHelper.DoJobAsync(_writer.CompressAll, result => onCompressComplete?.Invoke(result, _writer.CompressedFile));

    /// <summary>Writes what is pending and closes the file.</summary>
    public void Dispose()
    {
        lock (_lock)
        {
            _isRunning = false;
            Monitor.Pulse(_lock);
        }
        _writeThread.Join();
    }

    public void DeleteLogFile()
    {
        Dispose();
        _writer.Delete();
    }

    private void Write()
    {
        using (_writer)
            for (var running = true; running;)
            {
                lock (_lock)
                {
                    if (_isRunning && _currentMessages.Count < MaxEntryCount) Monitor.Wait(_lock, AutoSaveInterval);
                    running = _isRunning;
                    (_currentMessages, _messagesBeingWritten) = (_messagesBeingWritten, _currentMessages);
                }
                _writer.Write(_messagesBeingWritten);
                _messagesBeingWritten.Clear();
            }
    }
}
