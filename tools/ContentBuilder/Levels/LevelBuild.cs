using System.Globalization;

namespace Lumo.ContentBuilder;

/// <summary>Packs the levels that designers write as text into the files that the game reads.</summary>
public static class LevelBuild
{
    public static IReadOnlyList<Job> Jobs(string folder) =>
        Directory.Exists(folder) ? SideBySide.Map(Directory.GetFiles(folder, "*.txt"), Pack) : [];

    private static Job Pack(string file)
    {
        var name = Path.GetFileNameWithoutExtension(file);
        if (name.Length != 4 || !int.TryParse(name, NumberStyles.None, null, out var number))
            throw new ContentFault(file, "a level's file is named by its number in four digits, such as 0007.txt");
        if (number is < 1 or > LevelFiles.LastLevel)
            throw new ContentFault(file, $"the game has the levels 1 to {LevelFiles.LastLevel}, so a new one takes the place of another");
        try
        {
            var level = LevelSource.Read(file, number, File.ReadAllText(file));
            if (LevelRules.FindFaults(level).Concat(LevelReview.FindFaults(level)).FirstOrDefault() is { } flaw) throw new ContentFault(file, flaw);
            var packed = new LevelDataMetaSerializer().Write(level);
            return new Job(LevelFiles.PathOf(number), Convert.ToHexString(packed), () => packed);
        }
        catch (LevelFault fault)
        {
            throw new ContentFault(file, fault.Line, fault.What);
        }
    }
}
