namespace Lumo.Levels;

/// <summary>A tile: what a cell holds, or one choice of an item group.</summary>
public sealed class TiledObjectMetaData
{
    /// <summary>A <see cref="TiledEditorId"/>.</summary>
    public int Id { get; set; }

    /// <summary>Weight among the choices of a group; 0 counts as 1.</summary>
    public int Ratio { get; set; }

    public List<MapFieldEntry> Properties { get; } = [];
}
