namespace Lumo.Engine;

/// <summary>A line of words.</summary>
internal sealed class Line
{
    public List<Word> Words { get; } = [];

    /// <summary>With the blanks at its end.</summary>
    public float Advance { get; private set; }

    public float Width { get; private set; }

    public void Add(Word word)
    {
        Words.Add(word);
        Advance += word.Width;
        if (!word.IsBlank) Width = Advance;
    }
}

/// <summary>Puts words into lines.</summary>
internal static class LineBreaker
{
    /// <summary>What it is worth that a line ends with a pause, in the measure of <see cref="Even"/>.</summary>
    private const float WorthOfPause = 0.25f;

    private const float Slack = 1.12f;

    /// <param name="words">The words, with the line breaks that the writer wants.</param>
    /// <param name="width">Width of the lines; infinite when nothing else breaks them.</param>
    /// <param name="fits">Letters may become smaller: a line that ends with a pause may be a little too wide.</param>
    /// <param name="even">Makes them about equally long instead of filling one after the other.</param>
    public static List<Line> Break(List<Word> words, float width, bool fits, bool even)
    {
        var lines = new List<Line>();
        for (int from = 0, to; from <= words.Count; from = to + 1)
        {
            to = words.FindIndex(from, static word => word.Breaks);
            if (to < 0) to = words.Count;
            var paragraph = words.GetRange(from, to - from);
            var filled = Fill(paragraph, width);
            lines.AddRange(even && filled.Count > 1 ? Even(paragraph, width, fits ? width * Slack : width, filled.Count) : filled);
        }
        return lines;
    }

    private static List<Line> Fill(List<Word> words, float width)
    {
        var lines = new List<Line> { new() };
        foreach (var word in words)
        {
            if (!word.IsBlank && lines[^1].Words.Count > 0 && lines[^1].Advance + word.Width > width + 0.0001f) lines.Add(new Line());
            lines[^1].Add(word);
        }
        return lines;
    }

    /// <summary>
    /// Breaks a paragraph so that its lines differ as little as possible and rather end with a pause. For every number of
    /// lines and every word that may begin the next one, it finds the best way to set what comes before.
    /// </summary>
    private static List<Line> Even(List<Word> words, float width, float widthToPause, int count)
    {
        var ideal = words.Sum(static word => word.Width) / count;
        var costs = new float[count + 1, words.Count + 1];
        var starts = new int[count + 1, words.Count + 1];
        for (var line = 0; line <= count; line++)
            for (var next = 0; next <= words.Count; next++)
                costs[line, next] = line == 0 && next == 0 ? 0 : float.PositiveInfinity;
        for (var line = 1; line <= count; line++)
            for (var start = 0; start < words.Count; start++)
                if (float.IsFinite(costs[line - 1, start])) Extend(line, start);

        var lines = new List<Line>();
        for (int line = count, next = words.Count; line > 0; next = starts[line--, next])
        {
            var set = new Line();
            for (var word = starts[line, next]; word < next; word++) set.Add(words[word]);
            lines.Insert(0, set);
        }
        return lines;

        void Extend(int line, int start)
        {
            var set = new Line();
            var pauses = false;
            for (var next = start + 1; next <= words.Count; next++)
            {
                var word = words[next - 1];
                set.Add(word);
                if (!word.IsBlank) pauses = word.Pauses;
                var isAlone = next == start + 1;
                if (set.Width > widthToPause + 0.0001f && !isAlone) return;
                if (set.Width > width + 0.0001f && !isAlone && !pauses) continue;
                // blanks stay at the end of the line before
                if (next < words.Count && words[next].IsBlank) continue;
                var off = (set.Width - ideal) / width;
                var cost = costs[line - 1, start] + off * off - (pauses && next < words.Count ? WorthOfPause : 0);
                if (cost >= costs[line, next]) continue;
                costs[line, next] = cost;
                starts[line, next] = start;
            }
        }
    }
}
