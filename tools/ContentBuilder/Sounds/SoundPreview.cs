namespace Lumo.ContentBuilder.Sounds;

/// <summary>Writes sounds to a folder of the designer's choice, to listen to while a recipe is being worked on.</summary>
public static class SoundPreview
{
    public static void Write(string contentFolder, string outFolder, IReadOnlyCollection<string> names)
    {
        var jobs = SoundBuild.Jobs(contentFolder)
            .Where(job => names.Count == 0 || names.Contains(Path.ChangeExtension(job.Output["sounds/".Length..], null)));
        SideBySide.Run(jobs, job => OutputFolder.Replace(Path.Combine(outFolder, job.Output), job.Make()));
    }
}
