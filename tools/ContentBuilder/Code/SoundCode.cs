using System.Globalization;

namespace Lumo.ContentBuilder;

/// <summary>Writes the C# file that names every sound and song and knows how long it plays.</summary>
public static class SoundCode
{
    private const string Folder = "sounds/";

    /// <param name="contentFolder">The finished content, for the sounds' lengths.</param>
    /// <param name="files">Paths of the sounds below it.</param>
    public static string Write(string contentFolder, IEnumerable<string> files)
    {
        var sounds = files.Order(StringComparer.Ordinal).Select(file =>
        {
            var name = Path.ChangeExtension(file[Folder.Length..], null);
            return (File: file, Name: name, Member: string.Join('.', name.Split('/').Select(PictureSource.PascalCase)));
        }).ToList();

        var code = GeneratedCode.Begin("Sounds", "Every sound and song made from content/sounds.");
        foreach (var folder in sounds.GroupBy(sound => Path.GetDirectoryName(sound.Member.Replace('.', '/'))!))
        {
            var indent = folder.Key == "" ? "    " : "        ";
            if (folder.Key != "") code.Append($"    public static class {folder.Key}\n    {{\n");
            foreach (var (file, name, member) in folder)
                code.Append(CultureInfo.InvariantCulture, $"{indent}public static readonly Sound {member.Split('.')[^1]} = new(\"{name}\", \"{file}\", {MathF.Round(OggFileLength.Seconds(Path.Combine(contentFolder, file)), 3)}f);\n");
            code.Append(folder.Key == "" ? "\n" : "    }\n\n");
        }
        return code.AppendByName("Sound", sounds.Select(sound => (sound.Name, sound.Member))).Append("}\n").ToString();
    }
}
