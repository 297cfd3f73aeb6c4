namespace Lumo.Levels;

/// <summary>Kept for the files that have it; the game's tutorials don't come from there.</summary>
public sealed class TutorialMetaData
{
    public int Level { get; set; }
    public List<int> Highlights { get; } = [];
    public string? Text { get; set; }
}
