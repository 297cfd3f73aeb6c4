namespace Lumo.Game.Core;

/// <summary>
/// The game's log: a file that the player can send along when something is wrong. It is off unless the program is built
/// with the switch <c>Lumo.Game.Log</c>. Then warnings and errors go to the console, and all else costs next to nothing.
/// </summary>
public static class LogManager
{
    /// <summary>Lies in the folder of the player's data.</summary>
    public const string FileName = "kovo.log";

    private const string Switch = "Lumo.Game.Log";
    private const int MostCharacters = 7500;

    private static readonly WorldValue<bool> _enabled = new(static () => AppContext.TryGetSwitch(Switch, out var on) && on);
    private static readonly WorldValue<bool> _logToConsole = new();
    private static readonly WorldValue<ThreadedLogger?> _logger = new();
    private static readonly WorldValue<HashSet<string>> _said = new(static () => []);

    public static ref bool Enabled => ref _enabled.Value;

    /// <summary>Shows the lines to whoever watches the console instead of writing them to the file.</summary>
    public static ref bool LogToConsole => ref _logToConsole.Value;

    public static void Debug(LogTags tag, string message, params ReadOnlySpan<object?> arguments) => Write(LogType.Log, tag, message, arguments);

    public static void Warning(LogTags tag, string message, params ReadOnlySpan<object?> arguments) => Write(LogType.Warning, tag, message, arguments);

    public static void Error(LogTags tag, string message, params ReadOnlySpan<object?> arguments) => Write(LogType.Error, tag, message, arguments);

    /// <summary>Opens the log before the first line is written.</summary>
    public static void EnableNativeLogs() => Init();

    public static void Init()
    {
        if (!Enabled || _logger.Value != null) return;
        try
        {
            _logger.Value = new ThreadedLogger(World.Current);
        }
        catch (Exception e)
        {
            Enabled = false;
            World.Current.Log("Error on initing LogManager:" + e.Message);
            return;
        }
        foreach (var line in (string[])["", new('*', 50), "***********   LOG MANAGER IS INITED   ************", new('*', 50), ""])
            _logger.Value.Log(LogType.Log, LogTags.LogManager, line);
    }

    /// <summary>How long lines may wait until they are written, in milliseconds.</summary>
    public static void SetAutoSaveInterval(int intervalMs)
    {
        Init();
        if (intervalMs > 0 && _logger.Value is { } logger) logger.AutoSaveInterval = intervalMs;
    }

    /// <summary>Packs the log into an archive. Told once whether that worked, and where the archive lies.</summary>
    public static void CompressAsync(Action<bool, string?>? compressComplete)
    {
        Init();
        if (Enabled && _logger.Value is { } logger) logger.CompressFolder(compressComplete);
        else compressComplete?.Invoke(false, null);
    }

    /// <summary>Writes what is pending and closes the file.</summary>
    public static void Quit() => _logger.Value?.Dispose();

    /// <summary>Deletes the log and keeps it off until the next start.</summary>
    public static void Reset()
    {
        if (_logger.Value is not { } logger) return;
        logger.DeleteLogFile();
        _logger.Value = null;
        Enabled = false;
    }

    /// <summary>Fills the places of a message. One that can't be filled is written as it is, with what belongs to it.</summary>
    public static string FormatMessage(string message, params ReadOnlySpan<object?> arguments)
    {
        if (arguments.IsEmpty) return message;
        try
        {
            return string.Format(message, arguments);
        }
        catch (FormatException)
        {
            return $"{message} [{string.Join(", ", arguments)}]";
        }
    }

    /// <summary>What goes wrong again and again is said once.</summary>
    private static void Say(string line)
    {
        if (_said.Value.Add(line)) World.Current.Log(line);
    }

    private static void Write(LogType type, LogTags tag, string message, ReadOnlySpan<object?> arguments)
    {
        if (!Enabled)
        {
            if (type != LogType.Log) Say($"{type} | {tag}:{FormatMessage(message, arguments)}");
            return;
        }
        Init();
        if (_logger.Value is not { } logger) return;
        if (message.Length > MostCharacters) message = message[..MostCharacters];
        message = FormatMessage(message, arguments);
        if (LogToConsole) World.Current.Log($"{type} | {tag}:{message}");
        else logger.Log(type, tag, message);
    }
}
