namespace Lumo.Game.Data;

/// <summary>Levels come in episodes, each with a place of its own.</summary>
public static class Episodes
{
    public const int Count = 43, LastLevel = LevelFiles.LastLevel;

    /// <summary>Number of a level's episode, from 1.</summary>
    public static int OfLevel(int level) => Math.Clamp(level switch
    {
        < 1 => 1,
        < 201 => (level - 1) / 20 + 1,
        < 321 => (level - 201) / 40 + 11,
        < 351 => 14,
        _ => (level - 351) / 50 + 15,
    }, 1, Count);

    /// <summary>Numbers of an episode's first and last level.</summary>
    public static (int First, int Last) LevelsOf(int episode) => Math.Clamp(episode, 1, Count) switch
    {
        <= 10 and var early => (20 * early - 19, 20 * early),
        <= 13 and var middle => (40 * middle - 239, 40 * middle - 200),
        14 => (321, 350),
        var late => (50 * late - 399, 50 * late - 350),
    };

    /// <summary>False for what comes after the last level of all.</summary>
    public static bool HasLevel(int level) => World.Current.Files.Has(LevelFiles.PathOf(level));

    /// <summary>An episode's place, as the map shows it; that of the league for 0.</summary>
    public static Picture MapPicture(int episode) => PictureOf("NewMap", episode);

    /// <summary>The quiet picture of an episode's place, to play on; that of the league for 0.</summary>
    public static Picture GameplayBackground(int episode) => PictureOf("NewMapGame", episode);

    /// <summary>Id of the text that names an episode's place.</summary>
    public static string TitleOf(int episode) => "EpisodeTitle_" + episode;

    private static Picture PictureOf(string kind, int episode) =>
        Art.ByName[$"NewMapAssets/{kind}{episode:000}"];
}
