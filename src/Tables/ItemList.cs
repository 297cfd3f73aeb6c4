using System.Globalization;

namespace Lumo.Tables;

/// <summary>Things with their amounts in one cell of a table: "Coins*50#Dice*1".</summary>
public static class ItemList
{
    public static IReadOnlyList<(InventoryItemType Item, int Amount)> Parse(string text) => [.. text.Split('#').Select(Read).OfType<(InventoryItemType, int)>()];

    public static IEnumerable<string> FindFaults(string text) =>
        text.Split('#').Where(static entry => Read(entry) == null).Select(static entry => $"\"{entry}\" is no item with its amount, such as \"Coins*50\"");

    private static (InventoryItemType, int)? Read(string entry) =>
        entry.Split('*') is [var item, var count]
        && Enum.GetNames<InventoryItemType>().Contains(item)
        && int.TryParse(count, NumberStyles.None, null, out var amount) && amount > 0
            ? (Enum.Parse<InventoryItemType>(item), amount)
            : null;
}
