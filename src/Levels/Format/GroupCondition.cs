using System.Text.RegularExpressions;

namespace Lumo.Levels;

/// <summary>A rule such as "at most two ducks on the board" that must hold for a group to give an item.</summary>
public sealed partial class GroupCondition
{
    /// <summary>Keys such as "countofduck".</summary>
    private static readonly IReadOnlyDictionary<string, ItemType> Counted =
        Enum.GetValues<ItemType>().ToDictionary(static type => "countof" + type.ToString().ToLowerInvariant());

    private readonly ItemType _counted;
    private readonly string _operand;
    private readonly int _target;

    private GroupCondition(ItemType counted, string condition)
    {
        var parts = Comparison().Match(condition);
        if (!parts.Success) throw new FormatException($"\"{condition}\" is no condition.");
        _counted = counted;
        _operand = parts.Groups[1].Value;
        _target = int.Parse(parts.Groups[2].Value);
    }

    /// <summary>The condition of a level file; null when nobody knows its key.</summary>
    public static GroupCondition? Read(MapFieldEntry entry)
    {
        var counted = Counted.GetValueOrDefault(entry.Key?.ToLowerInvariant() ?? "");
        return counted == ItemType.None ? null : new GroupCondition(counted, entry.Value ?? "");
    }

    /// <param name="itemCounts">Items on the board, by <see cref="ItemType"/>.</param>
    public bool IsMet(int[] itemCounts)
    {
        var count = itemCounts[(int)_counted];
        return _operand switch
        {
            "=" => count == _target,
            "!=" => count != _target,
            ">" => count > _target,
            "<" => count < _target,
            ">=" => count >= _target,
            _ => count <= _target,
        };
    }

    [GeneratedRegex(@"(<=|>=|!=|=|>|<)\s*([0-9]+)")]
    private static partial Regex Comparison();
}
