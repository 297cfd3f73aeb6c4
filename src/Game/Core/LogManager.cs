namespace Lumo.Game.Core;

/// <summary>The game's log. Its master switch is off, so that calls cost next to nothing.</summary>
public static class LogManager
{
    private static readonly WorldValue<bool> _enabled = new(false);

    public static bool Enabled
    {
        get => _enabled.Value;
        set => _enabled.Value = value;
    }

    public static void Debug(LogTags tag, string message, params object?[] arguments) => Write("Log", tag, message, arguments);
    public static void Warning(LogTags tag, string message, params object?[] arguments) => Write("Warning", tag, message, arguments);
    public static void Error(LogTags tag, string message, params object?[] arguments) => Write("Error", tag, message, arguments);

    private static void Write(string level, LogTags tag, string message, object?[] arguments)
    {
        if (Enabled) World.Current.Log($"{level} | {tag}: {(arguments.Length == 0 ? message : string.Format(message, arguments))}");
    }
}
