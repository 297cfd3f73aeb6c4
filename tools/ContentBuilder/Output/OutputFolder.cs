using System.Text;

namespace Lumo.ContentBuilder;

/// <summary>
/// The finished files. A list beside them says what each was made from, so that only what changed is made again
/// and what nothing makes any more is removed.
/// </summary>
public sealed class OutputFolder
{
    private readonly string _listPath;
    private readonly Dictionary<string, string> _madeFrom = [];

    /// <summary>Reads what the last build left.</summary>
    public OutputFolder(string folder, string listPath)
    {
        Folder = folder;
        _listPath = listPath;
        if (!File.Exists(listPath)) return;
        IsWhole = true;
        foreach (var line in File.ReadAllLines(listPath))
        {
            var blank = line.IndexOf(' ');
            var output = line[(blank + 1)..];
            if (blank > 0 && File.Exists(Path.Combine(folder, output))) _madeFrom[output] = line[..blank];
            else IsWhole = false;
        }
    }

    public string Folder { get; }

    /// <summary>Whether everything that the last build made is still there.</summary>
    public bool IsWhole { get; }

    /// <summary>Makes the files of all jobs that changed, and returns their names.</summary>
    public IReadOnlyList<string> Make(IReadOnlyCollection<Job> jobs)
    {
        var hashes = jobs.ToDictionary(job => job.Output, job => ResultCache.Hash(job.Fingerprint));
        var changed = jobs.Where(job => _madeFrom.GetValueOrDefault(job.Output) != hashes[job.Output]).ToList();
        // Should a job fail, the list must not vouch for files that the others have already replaced.
        WriteList(_madeFrom.ExceptBy(changed.Select(job => job.Output), pair => pair.Key));
        SideBySide.Run(changed, job => Replace(Path.Combine(Folder, job.Output), job.Make()));
        foreach (var old in _madeFrom.Keys.Where(output => !hashes.ContainsKey(output)))
            File.Delete(Path.Combine(Folder, old));
        WriteList(hashes);
        return [.. changed.Select(job => job.Output)];
    }

    private void WriteList(IEnumerable<KeyValuePair<string, string>> madeFrom)
    {
        var lines = madeFrom.OrderBy(pair => pair.Key, StringComparer.Ordinal).Select(pair => $"{pair.Value} {pair.Key}\n");
        Replace(_listPath, Encoding.UTF8.GetBytes(string.Concat(lines)));
    }

    /// <summary>Writes a file in one step, so that nobody ever reads half of it and links to the old one keep theirs.</summary>
    public static void Replace(string path, byte[] content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var draft = $"{path}.{Guid.NewGuid():N}";
        try
        {
            File.WriteAllBytes(draft, content);
            File.Move(draft, path, overwrite: true);
        }
        finally
        {
            File.Delete(draft);
        }
    }
}
