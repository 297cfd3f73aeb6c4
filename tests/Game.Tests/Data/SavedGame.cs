namespace Lumo.Game.Tests.Data;

/// <summary>A player's folder, and games that start on it one after another.</summary>
public sealed class SavedGame : IDisposable
{
    public SavedGame(string? folder = null)
    {
        Folder = folder ?? Directory.CreateTempSubdirectory("lumo-").FullName;
        Database = Path.Combine(Folder, "vevodivov.db");
    }

    public string Folder { get; }
    public string Database { get; }

    /// <summary>What the last game wrote to the console.</summary>
    public List<string> Console { get; } = [];

    /// <summary>One run of the program, from its start to a proper end.</summary>
    public T Play<T>(Func<World, T> play, string? content = null)
    {
        Console.Clear();
        using var world = new World(new WorldOptions { DataFolder = Folder, ContentFolder = content, Log = Console.Add });
        using var _ = world.Bind();
        return play(world);
    }

    public void Play(Action<World> play) => Play<object?>(world =>
    {
        play(world);
        return null;
    });

    public void Play(Action play) => Play(_ => play());

    public void Dispose()
    {
        if (Directory.Exists(Folder)) Directory.Delete(Folder, recursive: true);
    }
}

/// <summary>A test with a player's folder of its own.</summary>
public abstract class SavedGameTest : IDisposable
{
    protected SavedGame Game { get; } = new();

    public virtual void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
    }
}
