/*
 * Answers the engine's questions about text: the language code, the picture for an emoji, and how
 * many characters at the start of a text belong together, by a packaged word list.
 */
using System.Text.Json;

namespace Lumo.Game.Core.Texts;

/// <summary>Tells the engine what is special about the game's texts: its emoji, and the Chinese words that no line cuts in two.</summary>
public sealed class TextGuide : ITextGuide
{
    private const string File = "language/words.json";
    private const int LongestWord = 5;

    private static readonly WorldValue<HashSet<string>> _words = new(ReadWords);

    public string Language => BelmoradLocalizationManager.SelectedLanguage == ELanguageID.CHINESE_COMPLEX ? "zh-TW" : "zh-CN";

    public Picture? PictureOf(string character) => EmojiHelper.PictureOf(character);

    /// <summary>
    /// Tries five characters, then four, down to two, so that a long word wins over a shorter one
    /// it begins with. Without a match, or for an empty text, it is 1.
    /// </summary>
    public int WordLength(ReadOnlySpan<char> text)
    {
        var words = _words.Value.GetAlternateLookup<ReadOnlySpan<char>>();
        for (var length = Math.Min(LongestWord, text.Length); length > 1; length--)
            if (words.Contains(text[..length])) return length;
        return 1;
    }

    /// <summary>
    /// A list that can't be read is reported and leaves the set empty.
    /// </summary>
    private static HashSet<string> ReadWords()
    {
        try
        {
            return [.. JsonSerializer.Deserialize<string[]>(World.Current.Files.Read(File))!.SelectMany(static line => line.Split(' '))];
        }
        catch (Exception e) when (e is ContentException or JsonException)
        {
            World.Current.Report(e as ContentException ?? new ContentException(File, "is damaged", e));
            return [];
        }
    }
}
