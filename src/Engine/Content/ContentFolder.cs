namespace Lumo.Engine;

/// <summary>Finds the packaged files: beside the program, or in the build's output when started from the source tree.</summary>
public static class ContentFolder
{
    public static string Find()
    {
        var beside = Path.Combine(AppContext.BaseDirectory, "content");
        if (Directory.Exists(beside)) return beside;
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
        {
            var built = Path.Combine(folder.FullName, "artifacts", "content");
            if (Directory.Exists(built)) return built;
        }
        return beside;
    }
}
