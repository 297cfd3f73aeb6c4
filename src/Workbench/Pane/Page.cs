namespace Lumo.Workbench;

/// <summary>A list to search and tap.</summary>
/// <param name="Read">Gives its lines, whenever it is shown.</param>
internal sealed record Page(string Title, Func<IReadOnlyList<Line>> Read)
{
    /// <summary>Found as well when somebody searches here.</summary>
    public Func<IEnumerable<Line>>? Further { get; init; }

    /// <summary>Its lines are read again and again while it is seen.</summary>
    public bool IsLive { get; init; }

    /// <summary>What stands in the search field at first, and does so again when the player comes back.</summary>
    public string Search { get; set; } = "";

    /// <summary>What the search field asks for, when it is no search.</summary>
    public string? Question { get; init; }

    /// <summary>The lines that a search finds. The shortest come first: "5" means level 5, not level 51.</summary>
    public IReadOnlyList<Line> Find()
    {
        if (Search.Length == 0 || Question != null) return Read();
        return [.. Read().Concat(Further?.Invoke() ?? []).Where(Fits).OrderBy(line => IsLive ? 0 : line.Words.Length)];
    }

    private bool Fits(Line line) => Search.Split(' ').All(word => line.Words.Contains(word, StringComparison.CurrentCultureIgnoreCase));
}

/// <summary>A line of a page.</summary>
/// <param name="Tap">Does it; null for what is only read.</param>
internal sealed record Line(string Words, Action? Tap = null)
{
    /// <summary>Stands at the right end, and is asked again and again.</summary>
    public Func<string>? Value { get; init; }

    /// <summary>For an amount: called with 1 or -1.</summary>
    public Action<int>? Change { get; init; }

    /// <summary>Much to read: small letters, on two lines when they need them.</summary>
    public bool IsLong { get; init; }

    /// <summary>Something is wrong there.</summary>
    public bool IsFault { get; init; }
}
