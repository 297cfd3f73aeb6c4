using System.Text;

namespace Lumo.Engine;

/// <summary>
/// Reads one protobuf message, field by field: call <see cref="Next"/> until it answers false, look at
/// <see cref="Field"/>, and take the value or <see cref="Skip"/> it.
/// </summary>
public ref struct MessageReader(ReadOnlySpan<byte> message)
{
    private readonly ReadOnlySpan<byte> _message = message;
    private int _at, _start;
    private WireType _type;

    /// <summary>Number of the field whose value comes next.</summary>
    public int Field { get; private set; }

    /// <summary>Goes to the next field; false at the end of the message.</summary>
    public bool Next()
    {
        if (_at == _message.Length) return false;
        _start = _at;
        var header = Varint();
        _type = (WireType)(header & 7);
        if (header >> 3 is 0 or > 0x1FFFFFFF) throw new DamagedMessageException("A field has an impossible number.");
        Field = (int)(header >> 3);
        return true;
    }

    public int Int()
    {
        Expect(WireType.Varint);
        return (int)Varint();
    }

    public long Long()
    {
        Expect(WireType.Varint);
        return (long)Varint();
    }

    public bool Bool()
    {
        Expect(WireType.Varint);
        return Varint() switch
        {
            0 => false,
            1 => true,
            _ => throw new DamagedMessageException($"Field {Field} is neither true nor false."),
        };
    }

    public string Text() => Encoding.UTF8.GetString(Bytes());

    public ReadOnlySpan<byte> Bytes()
    {
        Expect(WireType.Bytes);
        return Take(Varint());
    }

    /// <summary>A message inside this one.</summary>
    public MessageReader Message() => new(Bytes());

    /// <summary>Adds one number, or all numbers of a packed field, to a list.</summary>
    public void Numbers<T>(List<T> numbers)
        where T : INumberBase<T>
    {
        if (_type != WireType.Bytes)
        {
            numbers.Add(T.CreateTruncating(Long()));
            return;
        }
        for (var packed = Message(); packed._at < packed._message.Length;) numbers.Add(T.CreateTruncating((long)packed.Varint()));
    }

    /// <summary>Passes over the value and returns the whole field as it stands, header included.</summary>
    public ReadOnlySpan<byte> Skip()
    {
        switch (_type)
        {
            case WireType.Varint: Varint(); break;
            case WireType.Fixed64: Take(8); break;
            case WireType.Bytes: Take(Varint()); break;
            case WireType.Fixed32: Take(4); break;
            default: throw new DamagedMessageException($"Field {Field} has an unknown layout.");
        }
        return _message[_start.._at];
    }

    private readonly void Expect(WireType type)
    {
        if (_type != type) throw new DamagedMessageException($"Field {Field} has another layout than expected.");
    }

    private ReadOnlySpan<byte> Take(ulong length)
    {
        if (length > (ulong)(_message.Length - _at)) throw new DamagedMessageException("A field is longer than its message.");
        var taken = _message.Slice(_at, (int)length);
        _at += (int)length;
        return taken;
    }

    private ulong Varint()
    {
        ulong value = 0;
        for (var shift = 0; shift < 70; shift += 7)
        {
            if (_at == _message.Length) throw new DamagedMessageException("The message ends inside a number.");
            var next = _message[_at++];
            value |= (ulong)(next & 0x7F) << shift;
            if (next < 0x80) return value;
        }
        throw new DamagedMessageException("A number is longer than ten bytes.");
    }
}
