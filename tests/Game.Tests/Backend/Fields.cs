using System.Collections;
using System.Text;

namespace Lumo.Game.Tests.Backend;

/// <summary>
/// A message as plain numbers and values. It is written and read anew here, so that a number that the game has wrong
/// can't cancel out:
/// <code>
/// new Fields { { 1, 5 }, { 2, "text" }, { 3, new Fields { { 1, 7 } } } }
/// </code>
/// </summary>
public sealed class Fields : IEnumerable<KeyValuePair<int, object>>
{
    private readonly List<KeyValuePair<int, object>> _all = [];

    public void Add(int field, long value) => _all.Add(new(field, value));

    public void Add(int field, byte[] value) => _all.Add(new(field, value));

    public void Add(int field, string value) => Add(field, Encoding.UTF8.GetBytes(value));

    public void Add(int field, Fields value) => Add(field, value.Write());

    public void Remove(int field) => _all.RemoveAll(one => one.Key == field);

    /// <summary>Replaces what stands there.</summary>
    public void Set(int field, long value)
    {
        Remove(field);
        Add(field, value);
    }

    public bool Has(int field) => _all.Exists(one => one.Key == field);

    /// <summary>0 when the field is missing.</summary>
    public long Number(int field) => _all.FindLast(one => one.Key == field).Value is long value ? value : 0;

    /// <summary>Null when the field is missing.</summary>
    public byte[]? Bytes(int field) => _all.FindLast(one => one.Key == field).Value as byte[];

    /// <summary>Null when the field is missing.</summary>
    public string? Text(int field) => Bytes(field) is { } bytes ? Encoding.UTF8.GetString(bytes) : null;

    /// <summary>An empty one when the field is missing.</summary>
    public Fields Inner(int field) => Read(Bytes(field) ?? []);

    /// <summary>All messages under one number.</summary>
    public Fields[] Each(int field) => [.. _all.Where(one => one.Key == field).Select(static one => Read((byte[])one.Value))];

    /// <summary>A text that is there several times.</summary>
    public string[] Texts(int field) => [.. _all.Where(one => one.Key == field).Select(static one => Encoding.UTF8.GetString((byte[])one.Value))];

    public byte[] Write()
    {
        using var written = new MemoryStream();
        foreach (var (field, value) in _all)
        {
            WriteNumber(written, (ulong)field << 3 | (value is long ? 0u : 2u));
            if (value is long number) WriteNumber(written, (ulong)number);
            else if (value is byte[] bytes)
            {
                WriteNumber(written, (ulong)bytes.Length);
                written.Write(bytes);
            }
        }
        return written.ToArray();
    }

    public static Fields Read(byte[] bytes)
    {
        using var from = new MemoryStream(bytes);
        var fields = new Fields();
        while (from.Position < from.Length)
        {
            var head = ReadNumber(from);
            var value = ReadNumber(from);
            if ((head & 7) == 0) fields.Add((int)(head >> 3), (long)value);
            else if ((head & 7) == 2)
            {
                var content = new byte[value];
                from.ReadExactly(content);
                fields.Add((int)(head >> 3), content);
            }
            else throw new InvalidDataException($"Field {head >> 3} has the strange type {head & 7}.");
        }
        return fields;
    }

    public IEnumerator<KeyValuePair<int, object>> GetEnumerator() => _all.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private static void WriteNumber(Stream to, ulong value)
    {
        for (; value > 127; value >>= 7) to.WriteByte((byte)(value | 128));
        to.WriteByte((byte)value);
    }

    private static ulong ReadNumber(Stream from)
    {
        ulong value = 0;
        for (var shift = 0; ; shift += 7)
        {
            var next = from.ReadByte();
            if (next < 0) throw new EndOfStreamException();
            value |= (ulong)(next & 127) << shift;
            if (next < 128) return value;
        }
    }
}
