using Lumo.Game;

namespace Lumo.Desktop;

/// <summary>The folder with the player's data, held by one running game at a time.</summary>
internal sealed class DataFolder : IDisposable
{
    /// <summary>The system lets go of it when the program ends, however it ends.</summary>
    private readonly FileStream _lock;

    private DataFolder(string path, FileStream @lock)
    {
        Path = path;
        _lock = @lock;
    }

    public string Path { get; }

    /// <param name="path">Null for the place where this system keeps the data of programs.</param>
    /// <param name="name">What the folder is called there.</param>
    public static DataFolder Open(string? path, string name)
    {
        path = System.IO.Path.GetFullPath(path ?? Usual(name));
        var lockPath = System.IO.Path.Combine(path, "lock");
        try
        {
            Create(path);
            File.Create(System.IO.Path.Combine(path, "trial"), 1, FileOptions.DeleteOnClose).Dispose();
            // in a folder that was copied back from somewhere it can be read-only
            if (File.Exists(lockPath)) File.SetAttributes(lockPath, FileAttributes.Normal);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            throw new Refusal(Words.Get(Term.ProgramFolderLocked, path));
        }
        try
        {
            return new DataFolder(path, new FileStream(lockPath, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
        }
        catch (UnauthorizedAccessException)
        {
            throw new Refusal(Words.Get(Term.ProgramFolderLocked, path));
        }
        catch (IOException)
        {
            throw new Refusal(Words.Get(Term.ProgramRunning));
        }
    }

    public void Dispose() => _lock.Dispose();

    /// <summary>Other users of the computer could hold the lock, or name a backend that is sent the player's tokens.</summary>
    private static void Create(string path)
    {
        // there the system keeps them out
        if (OperatingSystem.IsWindows()) Directory.CreateDirectory(path);
        else Directory.CreateDirectory(path, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
    }

    private static string Usual(string name)
    {
        var folder = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        if (folder.Length == 0) throw new Refusal(Words.Get(Term.ProgramNoFolder));
        return System.IO.Path.Combine(folder, name);
    }
}
