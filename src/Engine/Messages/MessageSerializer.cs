using System.Collections;
using System.Reflection;

namespace Lumo.Engine;

/// <summary>Turns messages into bytes and back.</summary>
public static class MessageSerializer
{
    /// <summary>They never change; each thread has its own because they are found as they are needed.</summary>
    [ThreadStatic] private static Dictionary<Type, Layout>? _layouts;

    public static byte[] Write(Message message)
    {
        var writer = new MessageWriter();
        Write(writer, message);
        return writer.Written.ToArray();
    }

    /// <summary>No bytes are a message too: one in which everything is as in a new one.</summary>
    /// <exception cref="DamagedMessageException">The bytes are no message of this kind.</exception>
    public static T Read<T>(ReadOnlySpan<byte> bytes)
        where T : Message, new()
    {
        var message = new T();
        Read(new MessageReader(bytes), message);
        return message;
    }

    private static void Write(MessageWriter writer, Message message)
    {
        foreach (var field in LayoutOf(message.GetType()).Fields)
        {
            var value = field.Property.GetValue(message);
            if (value is IList and not byte[])
                foreach (var element in (IList)value)
                    Write(writer, field.Number, element);
            else if (value != null && (field.Always || !value.Equals(field.Initial))) Write(writer, field.Number, value);
        }
        writer.Raw(message.Unknown);
    }

    private static void Write(MessageWriter writer, int number, object? value)
    {
        switch (value)
        {
            case string text: writer.Text(number, text); break;
            case byte[] bytes: writer.Bytes(number, bytes); break;
            case bool truth: writer.Bool(number, truth); break;
            case Enum choice: writer.Int(number, Checked(choice.GetType(), Convert.ToInt32(choice))); break;
            case Message inner:
                using (writer.Message(number)) Write(writer, inner);
                break;
            default: writer.Int(number, Convert.ToInt64(value)); break;
        }
    }

    private static void Read(MessageReader reader, Message message)
    {
        var layout = LayoutOf(message.GetType());
        while (reader.Next())
        {
            if (layout.Find(reader.Field) is not { } field) message.Unknown = [.. message.Unknown, .. reader.Skip()];
            else if (field.Element is not { } element)
                field.Property.SetValue(message, Read(ref reader, field.Property.PropertyType, field.Property.GetValue(message)));
            else
                switch (field.Property.GetValue(message))
                {
                    case List<int> numbers: reader.Numbers(numbers); break;
                    case List<long> numbers: reader.Numbers(numbers); break;
                    case IList list: list.Add(Read(ref reader, element, null)); break;
                }
        }
    }

    /// <param name="reader">Stands before the value.</param>
    /// <param name="type">What it is.</param>
    /// <param name="before">What came earlier under the same number: parts of bytes and of messages add up.</param>
    private static object Read(ref MessageReader reader, Type type, object? before)
    {
        if (type == typeof(int)) return reader.Int();
        if (type == typeof(long)) return reader.Long();
        if (type == typeof(bool)) return reader.Bool();
        if (type == typeof(string)) return reader.Text();
        if (type == typeof(byte[])) return (byte[])[.. before as byte[] ?? [], .. reader.Bytes()];
        if (type.IsEnum) return Enum.ToObject(type, Checked(type, reader.Int()));
        var inner = before as Message ?? (Message)Activator.CreateInstance(type)!;
        Read(reader.Message(), inner);
        return inner;
    }

    private static int Checked(Type type, int value) =>
        Enum.IsDefined(type, value) ? value : throw new DamagedMessageException($"There is no {type.Name} {value}.");

    private static Layout LayoutOf(Type type)
    {
        _layouts ??= [];
        return _layouts.TryGetValue(type, out var layout) ? layout : _layouts[type] = new Layout(type);
    }

    private sealed record Field(int Number, bool Always, PropertyInfo Property, object? Initial)
    {
        /// <summary>What a list holds; null for everything else.</summary>
        public Type? Element { get; } = Property.PropertyType is { IsGenericType: true } list ? list.GetGenericArguments()[0] : null;
    }

    /// <summary>The fields of a kind of message in the order of their numbers.</summary>
    private sealed class Layout
    {
        public Layout(Type type)
        {
            var initial = Activator.CreateInstance(type);
            Fields =
            [
                .. from property in type.GetProperties()
                   let field = property.GetCustomAttribute<FieldAttribute>()
                   where field != null
                   orderby field.Number
                   select new Field(field.Number, field.Always, property, property.GetValue(initial)),
            ];
        }

        public Field[] Fields { get; }

        public Field? Find(int number) => Array.Find(Fields, field => field.Number == number);
    }
}
