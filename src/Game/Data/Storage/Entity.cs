using System.Text.Json.Serialization;

namespace Lumo.Game.Data;

/// <summary>What one row of a table holds.</summary>
public abstract record Entity
{
    /// <summary>Key of the row; 0 until there is one.</summary>
    [JsonPropertyOrder(-1)]
    public int Id { get; set; }
}
