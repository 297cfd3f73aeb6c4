namespace Lumo.Game.Data;

/// <summary>A text under a key, and whether the backend knows it.</summary>
public sealed record SimpleSyncEntity(string Key, string? Val, bool Synced) : Entity;
