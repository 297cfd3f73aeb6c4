namespace Lumo.Engine;

/// <summary>What only the game knows about its texts.</summary>
public interface ITextGuide
{
    /// <summary>The language that is spoken, such as "zh-TW": fonts draw the same character differently for each.</summary>
    string Language { get; }

    /// <summary>The picture that is shown instead of a character, with the marks that belong to it, or null.</summary>
    Picture? PictureOf(string character);

    /// <summary>Length of the word at the start of a text that is written without blanks; 1 for a character alone.</summary>
    int WordLength(ReadOnlySpan<char> text);
}
