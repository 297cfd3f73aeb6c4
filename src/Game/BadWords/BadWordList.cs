using System.Text;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Lumo.Game.BadWords;

/// <summary>What nobody may write in one language, all in small letters. The patterns come from elsewhere, so none of them may hold the game up.</summary>
internal sealed class BadWordList
{
    /// <summary>A text of more words than this counts the rest as one.</summary>
    private const int MostWords = 100;

    private const int MostMilliseconds = 20;

    /// <summary>Letters and what players write in their place.</summary>
    private static readonly IReadOnlyDictionary<char, string> FakeLetters = new Dictionary<char, string>
    {
        ['b'] = "[b3l]",
        ['c'] = "[ck]",
        ['e'] = "[e3]",
        ['f'] = "(?:f|ph)",
        ['g'] = "[g6]",
        ['i'] = "[il1]",
        ['k'] = "[kcq]",
        ['l'] = "[l1]",
        ['o'] = "[o0]",
        ['s'] = "[s5]",
        ['t'] = "[t7]",
        ['u'] = "[uv]",
        ['v'] = "[vu]",
        ['w'] = "[wv]",
        ['z'] = "[z2]",
        [' '] = "",
    };

    /// <summary>Single words, and the pattern that also finds them in disguise. Making one takes a moment, and few starts of the game need any.</summary>
    private readonly List<(string Word, Lazy<Regex?> Disguise)> _words;

    private readonly List<string> _fragments, _pardons;
    private readonly List<Regex> _patterns;

    /// <param name="lists">The lists as they are kept; any of them may be missing.</param>
    public BadWordList(JsonElement lists)
    {
        _words = [.. Read("justWord").Select(static word => (word, new Lazy<Regex?>(() => Compile(Disguise(word)))))];
        _fragments = Read("wholeSentence");
        _patterns = [.. Read("regex").Select(Compile).OfType<Regex>()];
        _pardons = Read("whitelist");

        List<string> Read(string name) => lists.ValueKind == JsonValueKind.Object && lists.TryGetProperty(name, out var words)
            ? [.. words.EnumerateArray().Select(static word => word.GetString() ?? "").Where(static word => word.Length > 0)]
            : [];
    }

    public bool Allows(string text)
    {
        var parts = text.Split(' ', MostWords);
        var whole = WithoutBlanks(text);
        // a longer word only begins like the bad one
        return !_words.Exists(bad => Array.Exists(parts, part => part.Length - bad.Word.Length < 2 && bad.Disguise.Value is { } disguise && Matches(disguise, part)))
            && !_fragments.Exists(whole.Contains)
            && !_patterns.Exists(pattern => Matches(pattern, $" {whole} "));
    }

    /// <summary>Lets disguised words pass: what is only shown need not be hidden on a suspicion.</summary>
    public bool AllowsAsWritten(string text)
    {
        var parts = text.Split(' ', MostWords);
        var whole = WithoutBlanks(text);
        return !_words.Exists(bad => parts.Contains(bad.Word)) && !_fragments.Exists(whole.Contains) && !_patterns.Exists(pattern => Matches(pattern, whole));
    }

    /// <summary>There is a harmless word in it that the others were taken for.</summary>
    public bool Excuses(string text)
    {
        var whole = WithoutBlanks(text);
        return _pardons.Exists(whole.Contains);
    }

    private static string WithoutBlanks(string text) => text.Replace(" ", "", StringComparison.Ordinal);

    private static string Disguise(string word) =>
        word.Aggregate(new StringBuilder("^"), static (pattern, letter) => FakeLetters.TryGetValue(letter, out var fakes) ? pattern.Append(fakes) : pattern.Append(letter)).ToString();

    /// <summary>Most patterns can be matched in a time that only grows with the text. The others get a limit, which a busy machine may reach too soon.</summary>
    private static Regex? Compile(string pattern)
    {
        try
        {
            return new Regex(pattern, RegexOptions.CultureInvariant | RegexOptions.NonBacktracking);
        }
        catch (NotSupportedException)
        {
            return new Regex(pattern, RegexOptions.CultureInvariant, TimeSpan.FromMilliseconds(MostMilliseconds));
        }
        catch (ArgumentException e)
        {
            LogManager.Error(LogTags.BadWordController, "A pattern of the bad words is left out. {0}", e.Message);
            return null;
        }
    }

    private static bool Matches(Regex pattern, string text)
    {
        try
        {
            return pattern.IsMatch(text);
        }
        catch (RegexMatchTimeoutException)
        {
            return false;
        }
    }
}
