namespace Lumo.Game.Core.Display;

/// <summary>Finds the emblems of teams by the names under which the teams' service keeps them.</summary>
public static class Badges
{
    private const string Folder = "Badges/";

    /// <summary>The names of all that a team can choose.</summary>
    public static IReadOnlyList<string> Names { get; } =
    [
        .. Art.ByName.Where(static entry => entry.Key.StartsWith(Folder, StringComparison.Ordinal))
            .Where(static badge => badge.Value != Art.Badges.None && badge.Value != Art.Badges.Unknown)
            .Select(static badge => badge.Key[Folder.Length..]).Order(StringComparer.Ordinal),
    ];

    /// <summary>For no name that of no team; a name that this game doesn't know gets a plain shield.</summary>
    public static Picture GetBadge(string? name) =>
        string.IsNullOrEmpty(name) ? Art.Badges.None : Art.ByName.GetValueOrDefault(Folder + name) ?? Art.Badges.Unknown;

    /// <summary>The name of any of them, for a team that has yet to choose.</summary>
    public static string GetRandomBadge() => Chance.Looks.Pick(Names);
}
