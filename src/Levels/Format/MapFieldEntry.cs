namespace Lumo.Levels;

/// <summary>A pair of texts: a property of a tile or a condition of a group.</summary>
public sealed class MapFieldEntry
{
    public string? Key { get; set; }
    public string? Value { get; set; }
}
