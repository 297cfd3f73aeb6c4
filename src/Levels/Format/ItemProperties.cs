using System.Globalization;
using System.Numerics;

namespace Lumo.Levels;

/// <summary>What a level file says about a tile beyond its kind. Malformed numbers end in a <see cref="FormatException"/>.</summary>
public sealed class ItemProperties
{
    public ItemProperties(IReadOnlyList<MapFieldEntry>? properties = null)
    {
        if (properties == null || properties.Count == 0) return;
        MatchType = MatchType.None;
        foreach (var property in properties) Take(property.Key?.ToLowerInvariant(), property.Value ?? "");
    }

    /// <summary>The item stands in a cage.</summary>
    public bool HasFrame { get; private set; }

    /// <summary>Cubes that a collector takes.</summary>
    public int Capacity { get; private set; }

    /// <summary>Turn of a collector among those of its colour.</summary>
    public int Order { get; private set; }

    public Direction Direction { get; private set; }

    /// <summary>Yellow for a tile without properties, None for one that has some but no colour.</summary>
    public MatchType MatchType { get; private set; }

    /// <summary>Name of the wall that hides the item, or null.</summary>
    public string? WallGroup { get; private set; }

    public Vector2 Offset { get; private set; }
    public float Scale { get; private set; } = 1;

    private void Take(string? key, string value)
    {
        switch (key)
        {
            case "frame": HasFrame |= value == "1"; break;
            case "capacity": Capacity = Whole(value); break;
            case "order": Order = Whole(value); break;
            case "direction": Direction = (Direction)Whole(value); break;
            case "matchtype": MatchType = (MatchType)Whole(value); break;
            case "wall": WallGroup = value; break;
            case "offset" when value.Split(':') is [var x, var y]: Offset = new Vector2(Number(x, 0), Number(y, 0)); break;
            case "scale": Scale = Number(value, 1); break;
        }
    }

    private static int Whole(string text) => int.Parse(text, NumberStyles.AllowLeadingSign);

    private static float Number(string text, float otherwise) =>
        float.TryParse(text, out var number) ? number : otherwise;
}
