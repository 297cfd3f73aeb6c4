using System.Text;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Lumo.Game.BadWords;

/// <summary>
/// Keeps names and messages friendly. There are lists for several languages, and one that holds for all of them; a language
/// without a list is not checked.
/// </summary>
public sealed partial class BadWordFilter
{
    private const string ForAll = "dflt";

    private static readonly WorldValue<BadWordFilter> _filter = new(static () => new BadWordFilter());

    /// <summary>Codes of the languages, and the list that each of them uses.</summary>
    private static readonly IReadOnlyList<(string Language, string List)> Languages =
    [
        ("en", "en"), ("tr", "tr"), ("it", "it"), ("fr", "fr"), ("pt", "pt"), ("pt-br", "pt"), ("de", "de"), ("es", "es"),
        (ForAll, ForAll), ("ru", ForAll), ("ja", ForAll),
    ];

    private Dictionary<string, BadWordList> _lists = [];

    private BadWordFilter() { }

    /// <summary>Messages need no check at all.</summary>
    public bool FreeChat { get; private set; }

    /// <summary>Signs that are put between letters to hide a word.</summary>
    [GeneratedRegex("""[_+\-.,!@#$%^&*();/|<>"']""")]
    private static partial Regex Signs { get; }

    public static BadWordFilter GetFilter() => _filter.Value;

    /// <summary>Takes new lists. False when they can't be read; then the old ones stay.</summary>
    public bool LoadData(string json)
    {
        try
        {
            using var document = JsonDocument.Parse(json);
            var root = document.RootElement;
            var lists = Languages.ToDictionary(static entry => entry.Language,
                entry => new BadWordList(root.TryGetProperty(entry.List, out var words) ? words : default));
            FreeChat = root.TryGetProperty("freeChat", out var free) && free.GetBoolean();
            _lists = lists;
            return true;
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException)
        {
            LogManager.Error(LogTags.BadWordController, "The lists of bad words can't be read. {0}", e.Message);
            return false;
        }
    }

    /// <summary>Checks a message word by word before it is sent.</summary>
    public bool IsMessageValid(string message, string language) =>
        message.Split(' ').All(word => word.Length <= 1 || IsWordValid(word, language));

    /// <summary>Checks a name or a description as strictly as can be: also words with digits for letters, and words written apart.</summary>
    public bool IsWordValid(string word, string language) => Check(word, language,
        static (own, all, text) => own.Allows(text) ? all.Allows(text) || all.Excuses(text) : own.Excuses(text));

    /// <summary>Puts stars in place of the bad words of a message that others have sent.</summary>
    public string ReplaceWordsWithCharacters(string message, string language)
    {
        var shown = new StringBuilder(message.Length + 1);
        foreach (var word in message.Split(' '))
        {
            var isHidden = word.Length > 2 && !Check(word, language,
                static (own, all, text) => own.AllowsAsWritten(text) && all.AllowsAsWritten(text) || all.Excuses(text));
            foreach (var letter in word) shown.Append(isHidden && !char.IsDigit(letter) ? '*' : letter);
            shown.Append(' ');
        }
        return shown.ToString();
    }

    /// <param name="language">Code of the player's language.</param>
    /// <param name="isFine">The check itself, with the list of the language and that for all.</param>
    private bool Check(string word, string language, Func<BadWordList, BadWordList, string, bool> isFine) =>
        !_lists.TryGetValue(language.ToLowerInvariant(), out var own) || isFine(own, _lists[ForAll], Signs.Replace(word.ToLowerInvariant(), ""));
}
