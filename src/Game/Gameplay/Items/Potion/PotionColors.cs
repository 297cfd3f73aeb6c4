namespace Lumo.Game.Gameplay;

/// <summary>The colours that the potions of a level go through.</summary>
/// <param name="chosen">Those of the level's file, by their numbers.</param>
/// <param name="groups">The colours of their cubes serve where the file has none.</param>
public sealed class PotionColors(IReadOnlyList<int> chosen, IEnumerable<ItemGroup> groups)
{
    private readonly MatchType[] _colors = chosen.Count > 0 ? ParsePotionData(chosen) :
    [
        .. groups.SelectMany(static group => group.ItemIds)
            .Select(static tile => tile.AsItemType().AsMatchType())
            .Where(static color => color != MatchType.None)
            .Distinct(),
    ];

    /// <summary>-1 for one that is not among them.</summary>
    public int GetPotionMatchTypeIndex(MatchType color) => Array.IndexOf(_colors, color);

    public MatchType GetNextMatchType(ref int index)
    {
        if (_colors.Length == 0) return MatchType.None;
        index = (index + 1) % _colors.Length;
        return _colors[index];
    }

    public MatchType GetRandomMatchType(ref int index)
    {
        if (_colors.Length == 0) return MatchType.None;
        index = Chance.Play.Range(0, _colors.Length);
        return _colors[index];
    }

    private static MatchType[] ParsePotionData(IReadOnlyList<int> numbers) =>
        [.. numbers.Where(static number => number != -1).Select(static number => number is >= 0 and <= 5 ? (MatchType)number : MatchType.None)];
}
