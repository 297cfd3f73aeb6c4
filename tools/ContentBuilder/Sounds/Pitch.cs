namespace Lumo.ContentBuilder.Sounds;

/// <summary>Notes by name, counted in half tones so that A4 is 69.</summary>
public static class Pitch
{
    /// <summary>C5, for what sounds the same at every note.</summary>
    public const int Middle = 72;

    private const string Letters = "C D EF G A B";

    public static double Hertz(double pitch) => 440 * Math.Pow(2, (pitch - 69) / 12);

    /// <summary>Reads a letter with its sharp or flat, "C", "F#" or "Bb", and says where the rest of the word begins.</summary>
    public static bool TryReadLetter(string word, out int halfTones, out int end)
    {
        (halfTones, end) = (0, 0);
        if (word.Length == 0 || word[0] == ' ') return false;
        halfTones = Letters.IndexOf(word[0]);
        if (halfTones < 0) return false;
        end = 1;
        if (word.Length > 1 && word[1] is '#' or 'b')
        {
            halfTones += word[1] == '#' ? 1 : -1;
            end = 2;
        }
        return true;
    }

    /// <summary>Reads a note with its octave, such as "E5".</summary>
    public static bool TryRead(string word, out int pitch)
    {
        pitch = 0;
        if (!TryReadLetter(word, out var halfTones, out var end)) return false;
        if (word.Length != end + 1 || !char.IsAsciiDigit(word[end])) return false;
        pitch = 12 * (word[end] - '0' + 1) + halfTones;
        return true;
    }
}
