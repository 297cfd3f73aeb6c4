namespace Lumo.Game.Social;

/// <summary>Finds the emblems of teams by the names under which the teams' service keeps them.</summary>
public static class Badges
{
    /// <summary>For no name that of no team; a name that this game doesn't know gets a plain shield.</summary>
    public static Picture GetBadge(string? name) =>
        string.IsNullOrEmpty(name) ? Art.Badges.None : Art.ByName.GetValueOrDefault("Badges/" + name) ?? Art.Badges.Unknown;
}
