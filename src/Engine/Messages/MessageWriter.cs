using System.Text;

namespace Lumo.Engine;

/// <summary>Writes one protobuf message. What is called is written; leaving out defaults is up to the caller.</summary>
public sealed class MessageWriter
{
    private byte[] _bytes = new byte[256];
    private int _length;

    public ReadOnlySpan<byte> Written => _bytes.AsSpan(0, _length);

    /// <summary>A whole number; a negative one takes ten bytes.</summary>
    public void Int(int field, long value)
    {
        Header(field, WireType.Varint);
        Varint((ulong)value);
    }

    public void Bool(int field, bool value) => Int(field, value ? 1 : 0);

    public void Text(int field, string value)
    {
        Header(field, WireType.Bytes);
        var length = Encoding.UTF8.GetByteCount(value);
        Varint((ulong)length);
        Encoding.UTF8.GetBytes(value, Reserve(length));
    }

    public void Bytes(int field, ReadOnlySpan<byte> value)
    {
        Header(field, WireType.Bytes);
        Varint((ulong)value.Length);
        value.CopyTo(Reserve(value.Length));
    }

    /// <summary>Adds a field as it was read before; see <see cref="MessageReader.Skip"/>.</summary>
    public void Raw(ReadOnlySpan<byte> field) => field.CopyTo(Reserve(field.Length));

    /// <summary>Starts a message inside this one: what is written until the result is disposed of belongs to it.</summary>
    public Inner Message(int field)
    {
        Header(field, WireType.Bytes);
        return new Inner(this, _length);
    }

    private void Header(int field, WireType type) => Varint((ulong)field << 3 | (uint)type);

    private void Varint(ulong value)
    {
        for (; value >= 0x80; value >>= 7) Reserve(1)[0] = (byte)(value | 0x80);
        Reserve(1)[0] = (byte)value;
    }

    private Span<byte> Reserve(int count)
    {
        if (_length + count > _bytes.Length) Array.Resize(ref _bytes, Math.Max(_length + count, _bytes.Length * 2));
        _length += count;
        return _bytes.AsSpan(_length - count, count);
    }

    /// <summary>The length of a message is known when it ends, so it is put in front of it then.</summary>
    private void End(int start)
    {
        var length = _length - start;
        Varint((ulong)length);
        var prefix = _bytes.AsSpan(start + length, _length - start - length).ToArray();
        _bytes.AsSpan(start, length).CopyTo(_bytes.AsSpan(start + prefix.Length));
        prefix.CopyTo(_bytes, start);
    }

    public readonly struct Inner(MessageWriter writer, int start) : IDisposable
    {
        public void Dispose() => writer.End(start);
    }
}
