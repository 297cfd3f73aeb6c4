using Lumo.Game.Gameplay;
using Lumo.LevelWorkshop.Sources;

namespace Lumo.LevelWorkshop;

/// <summary>Writes all level sources as the files that the game reads.</summary>
internal static class PackCommand
{
    public static int Run(string sources, string content)
    {
        var serializer = new LevelDataMetaSerializer();
        var packed = Path.Combine(content, Path.GetDirectoryName(LevelFiles.PathOf(1))!);
        Directory.CreateDirectory(packed);
        var old = Directory.GetFiles(packed).ToHashSet();
        foreach (var source in Directory.GetFiles(sources, "*.txt").Order(StringComparer.Ordinal))
        {
            var number = LevelStore.NumberOf(source);
            var file = Path.Combine(content, LevelFiles.PathOf(number));
            File.WriteAllBytes(file, serializer.Write(LevelSource.Read(source, number, File.ReadAllText(source))));
            old.Remove(file);
        }
        foreach (var file in old) File.Delete(file);
        return 0;
    }
}
