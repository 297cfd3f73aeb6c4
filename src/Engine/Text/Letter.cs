namespace Lumo.Engine;

/// <summary>What characters are to the lines that they stand in.</summary>
internal static class Letter
{
    /// <summary>Ends a line well, so that the next one starts with a new thought.</summary>
    private const string Pauses = ".!?:。！？，：";

    private const string Closing = ".!?,:;)%”’…、。》」』】！）％，．：；？～";
    private const string Opening = "(“‘《「『【（";

    /// <summary>Chinese words that lean on what stands before them.</summary>
    private const string Leaning = "的了吧吗嗎呢们們";

    public static bool IsBlank(int character) => character is ' ' or '\t';

    public static bool IsPause(int character) => IsIn(Pauses, character) || IsEmoji(character);

    /// <summary>Emoji of any writer, and the game's own characters for them.</summary>
    public static bool IsEmoji(int character) =>
        character is >= 0x1F000 and < 0x20000 or >= 0xE000 and < 0xF900 or >= 0x2600 and < 0x2C00;

    public static bool IsIdeograph(int character) => character is >= 0x2E80 and < 0xA000 or >= 0xF900 and < 0xFB00 or >= 0x20000;

    /// <summary>Whether a line may end between two characters.</summary>
    public static bool MayPart(int before, int after)
    {
        if (IsBlank(before) || IsBlank(after)) return true;
        if (IsIn(Closing, after) || IsIn(Leaning, after) || IsEmoji(after) || IsIn(Opening, before)) return false;
        // folders are long, and fractions are not
        if (before == '/' && char.IsAsciiLetter((char)after)) return true;
        // "3个" and "第7关" are words
        if (before is >= '0' and <= '9' || after is >= '0' and <= '9' && before == '第') return false;
        return IsAlone(before) || IsAlone(after);
    }

    private static bool IsIn(string marks, int character) => character <= char.MaxValue && marks.Contains((char)character);

    /// <summary>Whether a word ends with it, although no blank follows.</summary>
    private static bool IsAlone(int character) => IsIdeograph(character) || IsEmoji(character) || character is >= 0xFF00 and < 0xFF60;
}
