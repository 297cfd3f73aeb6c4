namespace Lumo.Tables;

/// <summary>What the player gets on a day on the map. The rows follow each other, and begin anew after the last.</summary>
public sealed class DailyPresent : UDataBase
{
    /// <summary>Such as "Coins*50#Dice*1".</summary>
    public string Items { get; init; } = "";

    public IReadOnlyList<(InventoryItemType Item, int Amount)> Presents => ItemList.Parse(Items);

    public override IEnumerable<string> FindFaults() => ItemList.FindFaults(Items);
}
