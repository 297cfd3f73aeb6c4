namespace Lumo.Engine;

/// <summary>Bytes that are no message of the expected kind.</summary>
public sealed class DamagedMessageException(string what) : Exception(what);
