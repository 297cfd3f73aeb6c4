namespace Lumo.Game.Data;

/// <summary>A text under a key, and whether the backend knows it.</summary>
public sealed record SimpleSyncEntity(string PKey, string? PValue, bool Synced) : Entity;
