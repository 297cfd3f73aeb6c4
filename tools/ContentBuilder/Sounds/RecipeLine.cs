using System.Globalization;

namespace Lumo.ContentBuilder.Sounds;

/// <summary>
/// One line of a recipe, taken word by word. Whoever reads it takes the words it knows;
/// what is left at the end is a slip of the writer and is refused.
/// </summary>
public sealed class RecipeLine(string file, int number, string text)
{
    private readonly List<string> _words = [.. text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)];

    public string Text { get; } = text;
    public bool IsEmpty => _words.Count == 0;

    public string Take(string what)
    {
        if (_words.Count == 0) throw Error($"{what} is missing");
        var word = _words[0];
        _words.RemoveAt(0);
        return word;
    }

    /// <summary>Takes notes from the front for as long as there are any.</summary>
    public List<int> TakePitches()
    {
        var pitches = new List<int>();
        while (_words.Count > 0 && Pitch.TryRead(_words[0], out var pitch))
        {
            pitches.Add(pitch);
            _words.RemoveAt(0);
        }
        return pitches;
    }

    public List<string> TakeAll()
    {
        var all = _words.ToList();
        _words.Clear();
        return all;
    }

    /// <summary>The number after a setting's name, wherever it stands in the line.</summary>
    public double Setting(string name, double otherwise) => Setting(name, new Range(otherwise, otherwise)).From;

    public double Positive(string name, double otherwise) =>
        Setting(name, otherwise) is > 0 and var value ? value : throw Error($"\"{name}\" must be above 0");

    /// <summary>As above, for a setting that may also be written as "0.2..0.8".</summary>
    public Range Setting(string name, Range otherwise) => Word(name) is { } word ? Range(word) : otherwise;

    /// <summary>The word after a setting's name, or null.</summary>
    public string? Word(string name)
    {
        var index = _words.IndexOf(name);
        if (index < 0) return null;
        if (index + 1 == _words.Count) throw Error($"\"{name}\" needs a value after it");
        var word = _words[index + 1];
        _words.RemoveRange(index, 2);
        return word;
    }

    /// <summary>All numbers after a setting's name.</summary>
    public List<double> Numbers(string name)
    {
        var numbers = new List<double>();
        var index = _words.IndexOf(name);
        if (index < 0) return numbers;
        _words.RemoveAt(index);
        while (index < _words.Count && (char.IsAsciiDigit(_words[index][^1])))
        {
            numbers.Add(Number(_words[index]));
            _words.RemoveAt(index);
        }
        return numbers.Count > 0 ? numbers : throw Error($"\"{name}\" needs numbers after it");
    }

    public Range Range(string word)
    {
        var ends = word.Split("..");
        return ends.Length > 2 ? throw Error($"\"{word}\" is no range") : new Range(Number(ends[0]), Number(ends[^1]));
    }

    public double Number(string word) =>
        double.TryParse(word, NumberStyles.Float, null, out var value) && double.IsFinite(value)
            ? value
            : throw Error($"\"{word}\" is no number");

    public void End()
    {
        if (_words.Count > 0) throw Error($"\"{_words[0]}\" is not known here");
    }

    public ContentFault Error(string problem) => new(file, number, problem);
}

/// <summary>A value that goes evenly from one number to another over a series of notes.</summary>
public readonly record struct Range(double From, double To)
{
    public double At(double share) => From + (To - From) * share;
}
