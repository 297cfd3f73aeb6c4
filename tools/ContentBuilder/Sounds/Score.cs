namespace Lumo.ContentBuilder.Sounds;

/// <summary>
/// The written notes of one part in one section. The words of a bar share it evenly, words in brackets share the place of one.
/// "." is a rest, "-" holds the note before it on, and a bar with a "%" is the same as the one before.
/// </summary>
public sealed class Score
{
    private readonly List<Step> _steps = [];
    private string _lastBar = "";

    /// <summary>A word with its place, counted in bars from the start of the section.</summary>
    public readonly record struct Step(string Word, double Start, double End, RecipeLine Line);

    public int Bars { get; private set; }

    public Score(RecipeLine line) => Add(line);

    /// <summary>Goes on with the next line of the same part.</summary>
    public void Add(RecipeLine line)
    {
        var bars = string.Join(' ', line.TakeAll()).Replace("[", " [ ").Replace("]", " ] ").Split('|', StringSplitOptions.TrimEntries);
        if (bars.Length < 3 || bars[0] != "" || bars[^1] != "") throw line.Error("notes stand between bar lines: | C5 E5 | G5 |");
        foreach (var bar in bars[1..^1])
        {
            if (bar != "%") _lastBar = bar;
            var words = new Queue<string>(_lastBar.Split(' ', StringSplitOptions.RemoveEmptyEntries));
            if (words.Count == 0) throw line.Error("a bar is empty; write \".\" for a rest");
            Spread(ReadGroup(words, line), line, Bars, 1);
            Bars++;
        }
    }

    /// <summary>The steps, repeated until a section of so many bars is full.</summary>
    public IEnumerable<Step> Fill(int bars)
    {
        for (var from = 0; from < bars; from += Bars)
            foreach (var step in _steps.Where(step => from + step.Start < bars))
                yield return step with { Start = from + step.Start, End = Math.Min(from + step.End, bars) };
    }

    private static List<object> ReadGroup(Queue<string> words, RecipeLine line, bool inside = false)
    {
        var group = new List<object>();
        while (words.TryDequeue(out var word))
        {
            if (word == "]" && inside) return group.Count > 0 ? group : throw line.Error("a pair of brackets is empty");
            if (word == "]") throw line.Error("a bracket \"]\" has no \"[\"");
            group.Add(word == "[" ? ReadGroup(words, line, inside: true) : word);
        }
        return inside ? throw line.Error("a bracket \"[\" is not closed") : group;
    }

    private void Spread(List<object> group, RecipeLine line, double start, double length)
    {
        var share = length / group.Count;
        for (var i = 0; i < group.Count; i++)
        {
            var from = start + i * share;
            if (group[i] is List<object> inner) Spread(inner, line, from, share);
            else if (group[i] is not "-") _steps.Add(new Step((string)group[i], from, from + share, line));
            else if (_steps.Count > 0) _steps[^1] = _steps[^1] with { End = from + share };
        }
    }
}
