namespace Lumo.ContentBuilder.Sounds;

/// <summary>A chord by its usual sign, such as "Am7" or "C/E".</summary>
public sealed record Chord(int Root, int Bass, IReadOnlyList<int> Steps)
{
    private static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["5"] = [0, 7],
        ["6"] = [0, 4, 7, 9],
        ["69"] = [0, 2, 4, 7, 9],
        ["m6"] = [0, 3, 7, 9],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["add9"] = [0, 2, 4, 7],
        ["madd9"] = [0, 2, 3, 7],
        ["maj9"] = [0, 2, 4, 7, 11],
        ["m9"] = [0, 2, 3, 7, 10],
        ["9"] = [0, 2, 4, 7, 10],
        ["m7b5"] = [0, 3, 6, 10],
        ["9sus4"] = [0, 2, 5, 7, 10],
        ["sus2"] = [0, 2, 7],
        ["sus4"] = [0, 5, 7],
        ["7sus4"] = [0, 5, 7, 10],
        ["dim"] = [0, 3, 6],
    };

    public static Chord Read(string word, RecipeLine line)
    {
        var parts = word.Split('/');
        if (parts.Length > 2 || !Pitch.TryReadLetter(parts[0], out var root, out var end) || !Kinds.TryGetValue(parts[0][end..], out var steps))
            throw line.Error($"\"{word}\" is no chord that is known");
        var bass = root;
        if (parts.Length == 2 && (!Pitch.TryReadLetter(parts[1], out bass, out end) || end != parts[1].Length))
            throw line.Error($"\"{parts[1]}\" is no bass note");
        return new Chord(root, bass, steps);
    }

    /// <summary>The chord's notes counted upwards from a lowest one, the first being 1.</summary>
    public int Tone(int count, int lowest)
    {
        var pitch = lowest - 1;
        while (count > 0)
        {
            pitch++;
            if (Steps.Contains((pitch - Root + 120) % 12)) count--;
        }
        return pitch;
    }

    /// <summary>The chord's bass note, at or above a lowest one.</summary>
    public int BassNote(int lowest) => Above(Bass, lowest);

    /// <summary>The note that a bass player changes to: the fifth, or the root where the fifth is already the bass.</summary>
    public int OtherBassNote(int lowest) => Above((Root + 7) % 12 == Bass ? Root : Root + 7, lowest);

    private static int Above(int note, int lowest) => lowest + (note - lowest + 120) % 12;
}
