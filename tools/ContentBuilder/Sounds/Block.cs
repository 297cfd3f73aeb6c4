namespace Lumo.ContentBuilder.Sounds;

/// <summary>A line at the margin with the indented lines below it: an instrument, a sound or a song.</summary>
public sealed record Block(string Kind, RecipeLine Head, IReadOnlyList<RecipeLine> Lines)
{
    /// <summary>What the block says, without comments and blank lines.</summary>
    public string Text => string.Join('\n', Lines.Select(line => line.Text).Prepend($"{Kind} {Head.Text}"));

    public static IEnumerable<Block> Read(string file, IEnumerable<string> text)
    {
        Block? block = null;
        var lines = new List<RecipeLine>();
        var number = 0;
        foreach (var full in text)
        {
            number++;
            var comment = full.StartsWith('#') ? 0 : full.IndexOf(" #", StringComparison.Ordinal);
            var line = new RecipeLine(file, number, comment < 0 ? full : full[..comment]);
            if (line.IsEmpty) continue;
            if (char.IsWhiteSpace(full[0]))
            {
                if (block == null) throw line.Error("only the lines of an instrument, a sound or a song are indented");
                lines.Add(line);
                continue;
            }
            if (block != null) yield return block;
            lines = [];
            block = new Block(line.Take("a kind"), line, lines);
        }
        if (block != null) yield return block;
    }
}
