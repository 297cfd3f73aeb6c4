using System.Text.RegularExpressions;

namespace Lumo.Game.Core.Texts;

/// <summary>Texts for places that can't show everything.</summary>
public static partial class StringExtensions
{
    /// <summary>Puts one "?" for each run of characters beyond the western ones. A text without them is returned as it is.</summary>
    public static string Printable(this string origin) => NotPrintable.Replace(origin, "?");

    [GeneratedRegex("[^ -~¡£¥ª«º»¿ÀÁÂÃÄÇÈÉÊËÌÍÎÏÑÒÓÔÕÖÙÚÛÜßàáâãäçèéêëìíîïñòóôõöùúûüÿčĞğİıłŒœŞşŸ…₩₪€₹₺₽∞]+")]
    private static partial Regex NotPrintable { get; }
}
