using Lumo.ContentBuilder.Sounds;

namespace Lumo.ContentBuilder;

/// <summary>Writes the C# file that names every sound and song and knows how long it plays.</summary>
public static class SoundCode
{
    /// <param name="contentFolder">The finished content, for the sounds' lengths.</param>
    public static string Write(string contentFolder, IEnumerable<Recipe> recipes)
    {
        var sounds = recipes.OrderBy(static recipe => recipe.Output, StringComparer.Ordinal)
            .Select(static recipe => (Recipe: recipe, recipe.Name, Member: string.Join('.', recipe.Name.Split('/').Select(PictureSource.PascalCase)))).ToList();

        var code = GeneratedCode.Begin("Sounds", "Every sound and song made from content/sounds.");
        foreach (var folder in sounds.GroupBy(sound => Path.GetDirectoryName(sound.Member.Replace('.', '/'))!))
        {
            var indent = folder.Key == "" ? "    " : "        ";
            if (folder.Key != "") code.Append($"    public static class {folder.Key}\n    {{\n");
            foreach (var (recipe, name, member) in folder)
            {
                var seconds = MathF.Round(OggFileLength.Seconds(Path.Combine(contentFolder, recipe.Output)), 3);
                code.Append($"{indent}public static readonly Sound {member.Split('.')[^1]} = new(\"{name}\", \"{recipe.Output}\", {seconds}f, {recipe.Finish.Level}f, {recipe.Finish.Covers}f);\n");
            }
            code.Append(folder.Key == "" ? "\n" : "    }\n\n");
        }
        return code.AppendByName("Sound", sounds.Select(sound => (sound.Name, sound.Member))).Append("}\n").ToString();
    }
}
