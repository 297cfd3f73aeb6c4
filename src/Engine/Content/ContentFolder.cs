namespace Lumo.Engine;

/// <summary>Finds the packaged files: beside the program, or in the build's output when started from the source tree.</summary>
public static class ContentFolder
{
    public static string Find()
    {
        var beside = Path.Combine(AppContext.BaseDirectory, "content");
        return Directory.Exists(beside) ? beside : FindBuilt() ?? beside;
    }

    /// <summary>The build's output, which changes while the game is worked on; null where there is none.</summary>
    public static string? FindBuilt()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
        {
            var built = Path.Combine(folder.FullName, "artifacts", "content");
            if (Directory.Exists(built)) return built;
        }
        return null;
    }
}
