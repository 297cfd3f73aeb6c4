namespace Lumo.Game.Backend.Protocol;

/// <summary>Bytes that are no message of the expected kind.</summary>
public sealed class DamagedMessageException(string what) : Exception(what);
