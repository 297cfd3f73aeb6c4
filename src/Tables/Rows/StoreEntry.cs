namespace Lumo.Tables;

/// <summary>Something that is for sale. Its id is a <see cref="SDKItemID"/>.</summary>
public sealed class StoreEntry : UDataBase
{
    /// <summary>Place among those of its kind: bundles and coin packs, and offers of more moves.</summary>
    public int Order { get; init; }

    /// <summary>How many come at once.</summary>
    public int Count { get; init; } = 1;

    /// <summary>The price in coins. What has none costs money, see "UDatapayConfig".</summary>
    public int Coins { get; init; }

    /// <summary>Id of a bundle's name.</summary>
    public string Title { get; init; } = "";

    /// <summary>What is inside a pack, coins first. Unlimited lives are counted in hours.</summary>
    public string Rewards { get; init; } = "";

    /// <summary>It has the ribbon of those that are worth most.</summary>
    public bool IsBest { get; init; }

    public IReadOnlyList<(InventoryItemType Item, int Amount)> Contents => Rewards.Length == 0 ? [] : ItemList.Parse(Rewards);

    public override IEnumerable<string> FindFaults()
    {
        if (!Enum.IsDefined((SDKItemID)Id)) yield return $"there is no thing with the id {Id}";
        var isPack = Id is >= (int)SDKItemID.金币150 and <= (int)SDKItemID.终极礼包;
        if (isPack != (Coins == 0)) yield return isPack ? "a pack costs money, not coins" : "it has no price in coins";
        if (isPack && !Rewards.StartsWith(nameof(InventoryItemType.Coins), StringComparison.Ordinal)) yield return "a pack begins with its coins";
        if (Rewards.Length > 0)
            foreach (var fault in ItemList.FindFaults(Rewards))
                yield return fault;
    }
}
