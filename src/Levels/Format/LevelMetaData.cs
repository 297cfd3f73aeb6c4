namespace Lumo.Levels;

/// <summary>A level as its file tells it.</summary>
public sealed class LevelMetaData : Message
{
    /// <summary>The level's number, a "_" and its title.</summary>
    [Field(1)] public string? Name { get; set; }

    [Field(2, Always = true)] public int Width { get; set; }

    /// <summary>All rows of <see cref="CellList"/>, those that wait above the board included.</summary>
    [Field(3, Always = true)] public int Height { get; set; }

    [Field(4, Always = true)] public int MoveCount { get; set; }
    [Field(5)] public List<GoalMetaData> GoalList { get; } = [];

    /// <summary>Row after row, the top row first, each from left to right.</summary>
    [Field(6)] public List<CellMetaData> CellList { get; } = [];

    [Field(7)] public List<GroupMetaData> GroupList { get; } = [];

    /// <summary>The scores of the three stars, lowest first.</summary>
    [Field(8)] public List<int> Stars { get; } = [];

    [Field(9)] public TutorialMetaData? Tutorial { get; set; }

    /// <summary>The colours that potions go through; empty for those of the cubes.</summary>
    [Field(10)] public List<int> PotionColorData { get; } = [];

    /// <summary>A cell by its column, from the left, and its row, from the bottom.</summary>
    public CellMetaData CellAt(int x, int y) => CellList[(Height - 1 - y) * Width + x];
}
