namespace Lumo.Desktop.Tests;

/// <summary>
/// The folders of the game lie on each other like floors, so that each can be read with those below it alone. The head of a
/// file tells whom it knows.
/// </summary>
public class FloorTests
{
    private const string Using = "using Lumo.Game.";

    [Fact]
    public void No_folder_of_the_game_knows_one_that_knows_it()
    {
        var floors = Directory.GetDirectories(FindGame()).ToDictionary(static folder => Path.GetFileName(folder), Neighbours);
        Assert.Contains("Gameplay", floors["Map"]);
        // take away whoever stands on the ground or carries nobody, until only circles are left
        while (floors.Keys.FirstOrDefault(folder => !floors[folder].Overlaps(floors.Keys) || !floors.Values.Any(known => known.Contains(folder))) is { } free)
            floors.Remove(free);
        Assert.Empty(floors.Keys);
    }

    private static HashSet<string> Neighbours(string folder) =>
    [
        .. Directory.GetFiles(folder, "*.cs", SearchOption.AllDirectories)
            .SelectMany(File.ReadLines)
            .Where(static line => line.StartsWith(Using, StringComparison.Ordinal))
            .Select(static line => line[Using.Length..].Split('.', ';')[0])
            .Where(name => name != Path.GetFileName(folder)),
    ];

    private static string FindGame()
    {
        var above = new DirectoryInfo(AppContext.BaseDirectory);
        while (!Directory.Exists(Path.Combine(above.FullName, "src", "Game"))) above = above.Parent!;
        return Path.Combine(above.FullName, "src", "Game");
    }
}
