using System.Buffers.Binary;

namespace Lumo.Engine;

/// <summary>A file that holds one message behind its length, four bytes with the highest first.</summary>
public static class MessageFile
{
    private const int PrefixLength = 4;

    /// <summary>The message in the file; what follows it is left alone. An empty file holds none: ask before.</summary>
    public static ReadOnlySpan<byte> Open(ReadOnlySpan<byte> file)
    {
        if (file.Length < PrefixLength) throw new DamagedMessageException("The file ends inside its length.");
        var length = BinaryPrimitives.ReadUInt32BigEndian(file);
        var rest = file[PrefixLength..];
        if (length > rest.Length) throw new DamagedMessageException($"The file announces {length} bytes and has {rest.Length}.");
        return rest[..(int)length];
    }

    public static byte[] Wrap(ReadOnlySpan<byte> message)
    {
        var file = new byte[PrefixLength + message.Length];
        BinaryPrimitives.WriteInt32BigEndian(file, message.Length);
        message.CopyTo(file.AsSpan(PrefixLength));
        return file;
    }
}
