namespace Lumo.Game.Core;

/// <summary>Numbers as players read them.</summary>
public static class IntExtensions
{
    /// <summary>With a mark between the thousands.</summary>
    public static string FormatInt(this int number) => number.ToString("n0", CultureInfo.InvariantCulture);
}
