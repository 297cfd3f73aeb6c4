using System.Text;
using System.Text.RegularExpressions;

namespace Lumo.Workbench;

/// <summary>The game's log, the latest entry first. A tap opens all of an entry.</summary>
internal static partial class LogPage
{
    private const int MostBytes = 300_000, MostEntries = 1000, MostCharacters = 110;

    public static Page Create(Bench bench) => new(Localization.Get(Term.WorkbenchLog), () => Read(Path.Combine(bench.Game.DataFolder!, LogManager.FileName))) { IsLive = true };

    private static IReadOnlyList<Line> Read(string file)
    {
        if (!File.Exists(file)) return [];
        using var stream = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
        stream.Seek(-Math.Min(stream.Length, MostBytes), SeekOrigin.End);
        using var reader = new StreamReader(stream, Encoding.UTF8);
        var entries = Entry().Matches(reader.ReadToEnd()).Reverse().Where(static entry => entry.Groups["words"].Value.Any(char.IsLetter));
        return [.. entries.Take(MostEntries).Select(Show)];
    }

    private static Line Show(Match entry)
    {
        var words = $"{entry.Groups["tag"].Value}: {entry.Groups["words"].Value.Trim().Split('\n')[0]}";
        return new Line(TextField.Cut(words, MostCharacters), () => Open(entry.Value.Trim()))
        {
            Value = () => entry.Groups["time"].Value,
            IsLong = true,
            IsFault = entry.Groups["type"].Value != nameof(LogType.Log),
        };
    }

    private static void Open(string entry) => UPanelManager.Instance.OpenPanel(new Page(Localization.Get(Term.WorkbenchLog), () =>
    [
        new Line(Localization.Get(Term.WorkbenchCopy), () =>
        {
            World.Current.Input.Copy(entry);
            UPanelManager.ShowTips(Term.WorkbenchDone);
        }),
        .. Piece().Matches(entry).Select(static piece => new Line(piece.Value.Trim()) { IsLong = true }),
    ]));

    /// <summary>An entry goes on until the next date: failures have many lines.</summary>
    [GeneratedRegex(@"^\d\d-\d\d-\d{4} \| (?<time>[\d:]+)\.\d+ \| (?<type>\w+) \| (?<tag>\w+):(?<words>.*?)(?=^\d\d-\d\d-\d{4} \| |\z)", RegexOptions.Multiline | RegexOptions.Singleline)]
    private static partial Regex Entry();

    /// <summary>As much as a line shows, broken between words where there are any.</summary>
    [GeneratedRegex(@"[^\n]{1,90}(?=\s|\z)|[^\n]{1,90}")]
    private static partial Regex Piece();
}
