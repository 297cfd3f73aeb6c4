using System.Globalization;

namespace Lumo.Levels;

/// <summary>What the barrels of a group hide, written as "r:1,b:2,d:3": rockets, bombs and disco balls with their weights.</summary>
public static class BarrelWeights
{
    private const string Usual = "r:1,b:1,d:1";

    public static IEnumerable<(ItemType Item, int Weight)> Read(string text) => (text.Length == 0 ? Usual : text).Split(',')
        .Select(entry => entry.Split(':') is [var letter, var weight]
            ? (ItemOf(letter), int.Parse(weight, NumberStyles.None))
            : throw new FormatException($"\"{text}\" are no barrel weights."));

    private static ItemType ItemOf(string letter) => letter switch { "b" => ItemType.Bomb, "d" => ItemType.DiscoBall, _ => ItemType.Rocket };
}
