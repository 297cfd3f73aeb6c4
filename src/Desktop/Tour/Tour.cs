namespace Lumo.Desktop;

/// <summary>A walk through the game, read from a file with one step a line.</summary>
internal sealed class Tour
{
    private readonly string _file;
    private readonly List<(int Line, Func<GameWindow, IEnumerable<int>> Run)> _steps = [];

    private Tour(string file, string[] lines)
    {
        _file = file;
        for (var i = 0; i < lines.Length; i++)
        {
            var line = lines[i].Trim();
            if (line.Length == 0 || line[0] == '#') continue;
            var number = i + 1;
            _steps.Add((number, Named(number, () => TourSteps.Read(line))));
        }
    }

    public static Tour Read(string file)
    {
        try
        {
            return new Tour(file, File.ReadAllLines(file));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            throw new Refusal($"The tour \"{file}\" can't be read.");
        }
    }

    /// <summary>Takes the walk, and gives numbers of frames to let pass before it goes on.</summary>
    public IEnumerable<int> Walk(GameWindow window)
    {
        foreach (var (line, run) in _steps)
        {
            using var step = run(window).GetEnumerator();
            while (Named(line, step.MoveNext)) yield return step.Current;
        }
    }

    /// <summary>Does something for a line, which a refusal then names.</summary>
    private T Named<T>(int line, Func<T> action)
    {
        try
        {
            return action();
        }
        catch (Refusal refusal)
        {
            throw new Refusal($"{_file}, line {line}: {refusal.Message}");
        }
    }
}
