namespace Lumo.Game.Data;

/// <summary>A statement or a file that SQLite refused.</summary>
public sealed class SqliteException(int errorCode, string message) : Exception($"{message}(ErrorCode:{errorCode})")
{
    /// <summary>SQLite's extended result code.</summary>
    public int ErrorCode { get; } = errorCode;
}
