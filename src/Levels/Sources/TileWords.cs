namespace Lumo.Levels;

/// <summary>The words that stand for tiles in level sources.</summary>
internal static class TileWords
{
    private static readonly string[] Colors = ["yellow", "red", "blue", "green", "purple", "orange"];

    /// <summary>"." a hole, "-" an empty cell, "1" to "10" a group, a colour or its first letter a cube, or the tile's own name.</summary>
    public static bool TryRead(string word, out TiledEditorId tile)
    {
        var color = Array.FindIndex(Colors, color => color == word || color[..1] == word);
        tile = word switch
        {
            "." => TiledEditorId.None,
            "-" => TiledEditorId.Empty,
            _ when color >= 0 => TiledEditorId.SolidColor1 + color,
            _ when int.TryParse(word, out var group) && group is >= 1 and <= 10 => TiledEditorId.Group1 + (group - 1),
            _ => (TiledEditorId)(-1),
        };
        return (int)tile >= 0 || !char.IsAsciiDigit(word[0]) && Enum.TryParse(word, ignoreCase: true, out tile) && Enum.IsDefined(tile);
    }
}
