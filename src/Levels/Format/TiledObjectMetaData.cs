namespace Lumo.Levels;

/// <summary>A tile: what a cell holds, or one choice of an item group.</summary>
public sealed class TiledObjectMetaData : Message
{
    /// <summary>A <see cref="TiledEditorId"/>.</summary>
    [Field(1, Always = true)] public int Id { get; set; }

    /// <summary>Weight among the choices of a group; 0 counts as 1.</summary>
    [Field(2, Always = true)] public int Ratio { get; set; }

    [Field(3)] public List<MapFieldEntry> Properties { get; } = [];
}
