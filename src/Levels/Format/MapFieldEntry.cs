namespace Lumo.Levels;

/// <summary>A pair of texts: a property of a tile or a condition of a group.</summary>
public sealed class MapFieldEntry : Message
{
    [Field(1)] public string? Key { get; set; }
    [Field(2)] public string? Value { get; set; }
}
