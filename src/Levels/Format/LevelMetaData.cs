namespace Lumo.Levels;

/// <summary>A level as its file tells it.</summary>
public sealed class LevelMetaData
{
    /// <summary>The level's number, a "_" and its title.</summary>
    public string? Name { get; set; }

    public int Width { get; set; }

    /// <summary>All rows of <see cref="CellList"/>, those that wait above the board included.</summary>
    public int Height { get; set; }

    public int MoveCount { get; set; }
    public List<GoalMetaData> GoalList { get; } = [];

    /// <summary>Row after row, the top row first, each from left to right.</summary>
    public List<CellMetaData> CellList { get; } = [];

    public List<GroupMetaData> GroupList { get; } = [];

    /// <summary>The scores of the three stars, lowest first.</summary>
    public List<int> Stars { get; } = [];

    public TutorialMetaData? Tutorial { get; set; }

    /// <summary>The colours that potions go through; empty for those of the cubes.</summary>
    public List<int> PotionColorData { get; } = [];

    /// <summary>A cell by its column, from the left, and its row, from the bottom.</summary>
    public CellMetaData CellAt(int x, int y) => CellList[(Height - 1 - y) * Width + x];
}
