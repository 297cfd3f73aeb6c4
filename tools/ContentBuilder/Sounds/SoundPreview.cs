namespace Lumo.ContentBuilder.Sounds;

/// <summary>Writes sounds to a folder of the designer's choice, to listen to while a recipe is being worked on.</summary>
public static class SoundPreview
{
    public static void Write(string contentFolder, string outFolder, IReadOnlyCollection<string> names)
    {
        var recipes = SoundBuild.Read(contentFolder);
        if (names.Except(recipes.Select(static recipe => recipe.Name)).FirstOrDefault() is { } unknown)
            throw new ContentFault(Path.Combine(contentFolder, "sounds"), $"there is no sound \"{unknown}\"");
        var wanted = recipes.Where(recipe => names.Count == 0 || names.Contains(recipe.Name));
        SideBySide.Run(wanted.Select(static recipe => recipe.Job), job => OutputFolder.Replace(Path.Combine(outFolder, job.Output), job.Make()));
    }
}
