using System.Text;

namespace Lumo.Game.Store;

/// <summary>Writes a list of texts as one text, for those who can pass on nothing else.</summary>
public static class StringHelper
{
    public const char SplitChar = '|';

    /// <summary>Stands for a text that isn't there.</summary>
    private const string Nothing = "__null__";

    public static string ToStringRepresentation(params IReadOnlyList<string?> texts) =>
        string.Join(SplitChar, texts.Select(static text => Convert.ToBase64String(Encoding.UTF8.GetBytes(text ?? Nothing))));

    /// <exception cref="FormatException">It is no such text.</exception>
    public static IReadOnlyList<string?> ToObjectsFromStringRepresentation(string representation) =>
        [.. representation.Split(SplitChar).Select(static part => Encoding.UTF8.GetString(Convert.FromBase64String(part)) is var text && text == Nothing ? null : text)];

    public static ErrorCode ToErrorCodeFromString(string? item) =>
        (ErrorCode)item.ToNumber<int>() is var code && Enum.IsDefined(code) ? code : ErrorCode.UnknownError;
}
