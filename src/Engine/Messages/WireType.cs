namespace Lumo.Engine;

/// <summary>How the value of a field is laid out in a message.</summary>
public enum WireType { Varint = 0, Fixed64 = 1, Bytes = 2, Fixed32 = 5 }
