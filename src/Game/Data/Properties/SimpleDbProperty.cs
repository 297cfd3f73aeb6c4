namespace Lumo.Game.Data;

/// <summary>A text under a key.</summary>
public sealed record SimpleDbProperty(string PKey, string? PValue) : Entity;
