using System.Globalization;

namespace Lumo.Game.Scenes;

/// <summary>Levels come in episodes, each with a place of its own.</summary>
public static class Episodes
{
    public const int Count = 43;

    /// <summary>Number of a level's episode, from 1.</summary>
    public static int OfLevel(int level) => Math.Clamp(level switch
    {
        < 1 => 1,
        < 201 => (level - 1) / 20 + 1,
        < 321 => (level - 201) / 40 + 11,
        < 351 => 14,
        _ => (level - 351) / 50 + 15,
    }, 1, Count);

    /// <summary>The quiet picture of an episode's place, to play on; that of the league for 0.</summary>
    public static Picture GameplayBackground(int episode) =>
        Art.ByName[string.Create(CultureInfo.InvariantCulture, $"NewMapAssets/NewMapGame{episode:000}")];
}
