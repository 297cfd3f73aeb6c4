namespace Lumo.Game.Data;

/// <summary>A number under a key.</summary>
public sealed record OnceEntity(string PKey, int PValue) : Entity;
