namespace Lumo.Levels;

/// <summary>Kept for the files that have it; the game's tutorials don't come from there.</summary>
public sealed class TutorialMetaData : Message
{
    [Field(1, Always = true)] public int Level { get; set; }
    [Field(2)] public List<int> Highlights { get; } = [];
    [Field(3)] public string? Text { get; set; }
}
