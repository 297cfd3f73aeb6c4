namespace Lumo.Engine;

/// <summary>
/// A protobuf message. The properties that carry a <see cref="FieldAttribute"/> travel; those
/// that still hold what a new message holds stay at home.
/// </summary>
public abstract class Message
{
    /// <summary>Fields that a newer writer has added. They are written back as they came.</summary>
    internal byte[] Unknown { get; set; } = [];
}
