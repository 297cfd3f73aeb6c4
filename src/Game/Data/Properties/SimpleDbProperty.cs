namespace Lumo.Game.Data;

/// <summary>A text under a key.</summary>
public sealed record SimpleDbProperty(string Key, string? Value) : Entity;
