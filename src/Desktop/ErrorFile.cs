using Lumo.Game;

namespace Lumo.Desktop;

/// <summary>Keeps what went wrong beside the player's data: who starts the game from a menu sees no console.</summary>
/// <param name="folder">With the player's data; null keeps nothing.</param>
internal sealed class ErrorFile(string? folder)
{
    /// <summary>A file that has grown larger is begun anew.</summary>
    private const long MostBytes = 1_000_000;

    private readonly Lock _turn = new();

    private string? Path { get; } = folder == null ? null : System.IO.Path.Combine(folder, "errors.txt");

    /// <summary>For what the game survives.</summary>
    public void Log(string text)
    {
        Console.Error.WriteLine(text);
        Keep(text);
    }

    /// <summary>What to tell the player about something that ends the program.</summary>
    public string TellCrash() => Path == null ? Words.Get(Term.ProgramCrash) : Words.Get(Term.ProgramCrashKept, Path);

    /// <summary>Any thread may have something to say. A full disk must not be the next error.</summary>
    public void Keep(string text)
    {
        if (Path == null) return;
        lock (_turn)
            try
            {
                if (File.Exists(Path) && new FileInfo(Path).Length > MostBytes) File.Delete(Path);
                File.AppendAllText(Path, $"{DateTime.Now:yyyy-MM-dd HH:mm:ss} {text}\n");
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                Console.Error.WriteLine(e.Message);
            }
    }
}
