namespace Lumo.Game.Data;

/// <summary>What one row of a table holds.</summary>
public abstract record Entity
{
    /// <summary>Key of the row; 0 until there is one.</summary>
    public int Id { get; set; }
}
