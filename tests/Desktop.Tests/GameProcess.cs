using System.Diagnostics;

namespace Lumo.Desktop.Tests;

/// <summary>The built game, started as a person starts it, in a folder of its own.</summary>
internal sealed class GameProcess : IDisposable
{
    private const int MostSeconds = 60;

    private readonly Process _process;
    private readonly Task<string> _said;

    public GameProcess(string folder, string arguments, string? display = null, string language = "en_GB.UTF-8")
    {
        var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "LumoBurst"), arguments)
        {
            WorkingDirectory = folder,
            RedirectStandardError = true,
        };
        // the system's libraries for sound complain where the home folder can't be written
        start.Environment["HOME"] = folder;
        start.Environment["LC_ALL"] = language;
        if (display != null) start.Environment["DISPLAY"] = display;
        _process = Process.Start(start)!;
        _said = _process.StandardError.ReadToEndAsync();
    }

    /// <summary>Waits for its end.</summary>
    public (int ExitCode, string Said) End()
    {
        Assert.True(_process.WaitForExit(TimeSpan.FromSeconds(MostSeconds)), "It does not end.");
        return (_process.ExitCode, _said.Result.Trim());
    }

    /// <summary>Ends it without a chance to tidy up.</summary>
    public void Kill()
    {
        _process.Kill();
        _process.WaitForExit();
    }

    public void Dispose()
    {
        if (!_process.HasExited) Kill();
        _process.Dispose();
    }
}
