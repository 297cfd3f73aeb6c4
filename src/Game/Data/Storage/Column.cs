using System.Reflection;

namespace Lumo.Game.Data;

/// <summary>A column of a table, and the property of a record that is kept there: "levelNo" and "level_no" keep <c>LevelNo</c>.</summary>
internal sealed class Column
{
    private readonly PropertyInfo _property;
    private readonly bool _canBeNull;

    /// <param name="record">The class of the records.</param>
    /// <param name="declaration">As the database reads it: "levelNo INTEGER NOT NULL".</param>
    public Column(Type record, string declaration)
    {
        var name = declaration.Split(' ')[0];
        (Name, Declaration) = ($"`{name}`", $"`{name}`{declaration[name.Length..]}");
        _property = record.GetProperty(name.Replace("_", ""), BindingFlags.Instance | BindingFlags.Public | BindingFlags.IgnoreCase)
            ?? throw new MissingMemberException(record.Name, name);
        _canBeNull = new NullabilityInfoContext().Create(_property).ReadState == NullabilityState.Nullable;
    }

    /// <summary>Both in quotes: some are words of the database.</summary>
    public string Name { get; }
    public string Declaration { get; }

    public object? ValueOf(Entity record) => _property.GetValue(record) is var value && value is Enum ? Convert.ToInt32(value) : value;

    public void Fill(Entity record, DataRow row)
    {
        if (!_property.CanWrite) return;
        var (type, column) = (_property.PropertyType, Name.Trim('`'));
        _property.SetValue(record,
            type == typeof(string) ? row[column] as string ?? (_canBeNull ? null : "")
            : type == typeof(long) ? row.Long(column)
            : type == typeof(bool) ? row.Long(column) != 0
            : type.IsEnum ? Enum.ToObject(type, row.Int(column))
            : row.Int(column));
    }
}
