namespace Lumo.Game.Core;

/// <summary>Numbers and the texts in which they stand.</summary>
public static class IntExtensions
{
    /// <summary>For players: with a mark between the thousands.</summary>
    public static string FormatInt(this int number) => number.ToString("n0");

    /// <summary>0 for a text that is no number.</summary>
    public static T ToNumber<T>(this string? text)
        where T : struct, IParsable<T>
    {
        _ = T.TryParse(text, null, out var number);
        return number;
    }
}
