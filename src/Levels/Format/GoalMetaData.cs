namespace Lumo.Levels;

/// <summary>What must be collected, and how many.</summary>
public sealed class GoalMetaData : Message
{
    [Field(1)] public string? Name { get; set; }
    [Field(2, Always = true)] public int Count { get; set; }
}
