namespace Lumo.Desktop;

/// <summary>A walk through the game, read from a file with one step a line.</summary>
internal sealed class Tour
{
    private readonly string _file;
    private readonly List<(int Line, Func<GameWindow, IEnumerable<int>> Run)> _steps = [];
    private int _next, _rest;
    private IEnumerator<int>? _running;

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

    /// <summary>Goes on with the walk before each frame, until it returns false.</summary>
    public bool Step(GameWindow window)
    {
        if (--_rest > 0) return true;
        while (_running != null || _next < _steps.Count)
        {
            _running ??= _steps[_next++].Run(window).GetEnumerator();
            if (Named(_steps[_next - 1].Line, _running.MoveNext))
            {
                _rest = _running.Current;
                return true;
            }
            _running = null;
        }
        return false;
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
