namespace Lumo.Desktop;

/// <summary>A reason why the program can't go on, said in one line to whoever started it.</summary>
internal sealed class Refusal(string message, int exitCode = 1) : Exception(message)
{
    /// <summary>Of the command line: it was called in a way that it doesn't know.</summary>
    public const int Misuse = 2;

    public int ExitCode { get; } = exitCode;
}
