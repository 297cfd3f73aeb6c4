using System.Text.RegularExpressions;

namespace Lumo.Game.Core.Texts;

/// <summary>Patterns that clean and check what players type. None of them can be kept busy by a text, so none needs a limit that a slow machine would reach.</summary>
public static partial class RegexLib
{
    private const int LeastLetters = 3;

    /// <summary>Curly apostrophes, as phones like to write them.</summary>
    [GeneratedRegex("[‘’]")]
    private static partial Regex OtherApostrophe { get; }

    /// <summary>Every character that names and messages may not have.</summary>
    [GeneratedRegex(@"[^È(,048@D₩HLP₽TX\`dhlptxô'+\/37;?CGKOSèW_ĞcgkìoswËÊÉàÏÎÍÌÃÂÁÀÇÄÛÚÙßÜÓÒÑäÖÕÔëêéïîí&ãâáç.ûúù2ÿ6óòñ:öõBFJNRVZb¡fjnrvz~üşŞœŒ!%)\-15Ÿ9=AčEIMQğUYaeimquyİı\\$ ]")]
    private static partial Regex NotAvailable { get; }

    /// <summary>Blanks in a row.</summary>
    [GeneratedRegex(@"\s{2,}")]
    public static partial Regex DoubleString { get; }

    /// <summary>Markup and its comments.</summary>
    [GeneratedRegex(@"<\/?[a-z][a-z0-9]*[^<>]*>|<!--.*?-->", RegexOptions.NonBacktracking)]
    public static partial Regex RemoveTags { get; }

    /// <summary>Everything but plain letters and digits.</summary>
    [GeneratedRegex("[^a-zA-Z0-9]")]
    private static partial Regex ASCII { get; }

    [GeneratedRegex(@"[a-z0-9!#$%&'*+/=?^_`{|}~-]+(?:\.[a-z0-9!#$%&'*+/=?^_`{|}~-]+)*@(?:[a-z0-9](?:[a-z0-9-]*[a-z0-9])?\.)+[a-z0-9](?:[a-z0-9-]*[a-z0-9])?",
        RegexOptions.NonBacktracking)]
    public static partial Regex IsEmail { get; }

    /// <summary>A name needs some plain letters or digits, so that everybody can look for it.</summary>
    public static bool IsLongEnough(string name) => name.Length - ASCII.Count(name) >= LeastLetters;

    /// <summary>Whether something is in it that a name may not have.</summary>
    public static bool HasOtherCharacters(string text) => NotAvailable.IsMatch(OtherApostrophe.Replace(text, "'"));

    /// <summary>Leaves only what a name may have, without blanks in a row.</summary>
    public static string GetAvailableCharacters(string text) =>
        DoubleString.Replace(NotAvailable.Replace(OtherApostrophe.Replace(text, "'"), ""), " ");
}
