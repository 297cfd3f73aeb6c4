using System.Text;

namespace Lumo.Game.Core.Texts;

/// <summary>
/// Turns the emoji that players type into single characters of the game's own, so that one counts as one letter and
/// looks the same on every device.
/// </summary>
public static class EmojiHelper
{
    private const char First = '\uE000';
    private const char PictureSelector = '\uFE0F';
    private const int LongestEmoji = 4;

    /// <summary>Messages are kept and sent with these characters: new ones come last.</summary>
    private static readonly (string Emoji, Picture Picture)[] Emojis =
    [
        ("😊", Art.Emoji.Smile), ("😄", Art.Emoji.Grin), ("😂", Art.Emoji.Joy), ("😉", Art.Emoji.Wink), ("😎", Art.Emoji.Cool),
        ("😍", Art.Emoji.Love), ("😘", Art.Emoji.Kiss), ("☺", Art.Emoji.Blush), ("😮", Art.Emoji.Wow), ("😴", Art.Emoji.Sleepy),
        ("😢", Art.Emoji.Sad), ("😭", Art.Emoji.Cry), ("😠", Art.Emoji.Angry), ("👍", Art.Emoji.Thumb), ("❤", Art.Emoji.Heart),
        ("⭐", Art.Emoji.Star), ("🔥", Art.Emoji.Fire), ("🎉", Art.Emoji.Party), ("🪙", Art.Emoji.Coin),
    ];

    private static readonly IReadOnlyDictionary<string, char> EmojiModificationDict =
        Emojis.Select(static (entry, number) => (entry.Emoji, (char)(First + number))).ToDictionary();

    public static bool IsEmoji(string input) => EmojiModificationDict.ContainsKey(input);

    /// <summary>The picture of an emoji, as it was typed or parsed, or null for any other character.</summary>
    public static Picture? PictureOf(string character)
    {
        var emoji = ParseEmojis(character);
        return emoji.Length == 1 && emoji[0] - First is >= 0 and var number && number < Emojis.Length ? Emojis[number].Picture : null;
    }

    public static string ParseEmojis(string? input)
    {
        if (string.IsNullOrEmpty(input)) return "";
        var parsed = new StringBuilder(input.Length);
        for (var i = 0; i < input.Length;)
        {
            var length = Math.Min(LongestEmoji, input.Length - i);
            while (length > 0 && !IsEmoji(input.Substring(i, length))) length--;
            if (length > 0) parsed.Append(EmojiModificationDict[input.Substring(i, length)]);
            else if (input[i] != PictureSelector) parsed.Append(input[i]);
            i += Math.Max(1, length);
        }
        return parsed.ToString();
    }
}
