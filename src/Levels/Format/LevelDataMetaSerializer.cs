namespace Lumo.Levels;

/// <summary>Reads and writes level files.</summary>
public sealed class LevelDataMetaSerializer
{
    /// <summary>The level in a file; null for an empty one. A damaged one ends in a <see cref="DamagedMessageException"/>.</summary>
    public LevelMetaData? Read(ReadOnlySpan<byte> file) => file.IsEmpty ? null : MessageSerializer.Read<LevelMetaData>(MessageFile.Open(file));

    public byte[] Write(LevelMetaData level) => MessageFile.Wrap(MessageSerializer.Write(level));
}
