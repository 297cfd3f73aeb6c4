using System.Diagnostics;
using System.Reflection;
using System.Text;
using Lumo.ContentBuilder.Sounds;

namespace Lumo.ContentBuilder;

/// <summary>Turns the content folder into the files that the game loads and the C# that names them.</summary>
public sealed class ContentBuild(string content, string artifacts, ResultCache cache)
{
    private static readonly string[] CodeNames = ["Art", "Sounds", "Term", "Effects"];

    private readonly string _generated = Path.Combine(artifacts, "generated");

    /// <summary>Makes what changed, and returns the names of the files it made.</summary>
    public IReadOnlyList<string> Run()
    {
        using var turn = WaitForTurn();
        var clock = Stopwatch.StartNew();
        var inputs = DescribeInputs();
        var inputsPath = Path.Combine(_generated, "inputs.txt");
        var output = new OutputFolder(Path.Combine(artifacts, "content"), Path.Combine(_generated, "outputs.txt"));
        if (output.IsWhole && CodeNames.All(name => File.Exists(CodePath(name))) && File.Exists(inputsPath) && File.ReadAllText(inputsPath) == inputs) return [];

        var art = ArtBuild.Plan(Path.Combine(content, "art"), cache);
        var sounds = SoundBuild.Read(content);
        var texts = TextTable.Read(Path.Combine(content, "texts"));
        var words = WordLists.Jobs(Path.Combine(content, "texts"));
        var effects = new EffectFiles(Path.Combine(content, "effects"));
        var tables = TableBuild.Jobs(Path.Combine(content, "tables"));
        var levels = LevelBuild.Jobs(Path.Combine(content, "levels"));
        Job[] jobs = [.. art.Jobs.Concat(sounds.Select(static recipe => recipe.Job)).Select(Keep), texts.Job, .. words, .. tables, .. levels, .. effects.Jobs];
        File.Delete(inputsPath);
        var made = output.Make(jobs);
        WriteCode("Art", ArtCode.Write(art.Pictures));
        WriteCode("Sounds", SoundCode.Write(output.Folder, sounds));
        WriteCode("Term", texts.Code);
        WriteCode("Effects", effects.Code);
        OutputFolder.Replace(inputsPath, Encoding.UTF8.GetBytes(inputs));
        cache.Trim();
        Console.WriteLine($"content: {made.Count} of {jobs.Length} files written, {cache.Made} results made anew, {clock.Elapsed.TotalSeconds:0.0} s");
        return made;
    }

    /// <summary>Lets the cache remember what a slow job made.</summary>
    private Job Keep(Job job) => job with { Make = () => cache.GetOrMake(job.Fingerprint, job.Make) };

    /// <summary>Only one build at a time writes: several projects and several commands may ask at once.</summary>
    private FileStream WaitForTurn()
    {
        Directory.CreateDirectory(_generated);
        for (var waited = Stopwatch.StartNew(); ;)
            try
            {
                return new FileStream(Path.Combine(_generated, "lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException) when (waited.Elapsed < TimeSpan.FromMinutes(10))
            {
                Thread.Sleep(50);
            }
    }

    /// <summary>Changes whenever a file of the content or this program does.</summary>
    private string DescribeInputs()
    {
        var text = new StringBuilder().AppendLine(Assembly.GetExecutingAssembly().ManifestModule.ModuleVersionId.ToString());
        if (!Directory.Exists(content)) throw new ContentFault(content, "there is no such folder");
        foreach (var file in new DirectoryInfo(content).GetFiles("*", SearchOption.AllDirectories).OrderBy(file => file.FullName, StringComparer.Ordinal))
            text.Append(Path.GetRelativePath(content, file.FullName)).Append(' ').Append(file.Length).Append(' ').Append(file.LastWriteTimeUtc.Ticks).Append('\n');
        return text.ToString();
    }

    private string CodePath(string name) => Path.Combine(_generated, name + ".g.cs");

    /// <summary>Leaves a file alone that would stay the same, so that nothing is compiled again for it.</summary>
    private void WriteCode(string name, string code)
    {
        var path = CodePath(name);
        if (!File.Exists(path) || File.ReadAllText(path) != code) OutputFolder.Replace(path, Encoding.UTF8.GetBytes(code));
    }
}
