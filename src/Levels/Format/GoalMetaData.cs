namespace Lumo.Levels;

/// <summary>What must be collected, and how many.</summary>
public sealed class GoalMetaData
{
    public string? Name { get; set; }
    public int Count { get; set; }
}
