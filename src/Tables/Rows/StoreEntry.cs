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

    /// <summary>What costs money: coins, and bundles of coins and other things.</summary>
    public static IReadOnlyList<SDKItemID> Packs { get; } = [.. Enum.GetValues<SDKItemID>().Where(static item => item is >= SDKItemID.金币150 and <= SDKItemID.终极礼包)];

    public IReadOnlyList<(InventoryItemType Item, int Amount)> Contents => Rewards.Length == 0 ? [] : ItemList.Parse(Rewards);

    public override IEnumerable<int> NeededIds => Packs.Concat(
    [
        SDKItemID.Hammer, SDKItemID.Anvil, SDKItemID.BoxingGlove, SDKItemID.Rocket, SDKItemID.Bomb, SDKItemID.DiscoBall, SDKItemID.Dice, SDKItemID.Life,
        SDKItemID.TeamCreat, SDKItemID.SocialHelp, SDKItemID.TeamPrize,
    ]).Cast<int>();

    public override IEnumerable<string> FindFaults()
    {
        if (!Enum.IsDefined((SDKItemID)Id)) yield return $"there is no thing with the id {Id}";
        var isPack = Packs.Contains((SDKItemID)Id);
        if (isPack != (Coins == 0)) yield return isPack ? "a pack costs money, not coins" : "it has no price in coins";
        if (isPack && !Rewards.StartsWith(nameof(InventoryItemType.Coins), StringComparison.Ordinal)) yield return "a pack begins with its coins";
        if (Rewards.Length > 0)
            foreach (var fault in ItemList.FindFaults(Rewards))
                yield return fault;
    }
}
