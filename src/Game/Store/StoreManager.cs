using Lumo.Game.Data;

namespace Lumo.Game.Store;

/// <summary>
/// All that can be bought, and the prices. A level chest holds about 20 coins. Each step up in price brings more for the same
/// money, and a bundle brings fewer coins than they cost alone, but much else.
/// </summary>
public static class StoreManager
{
    /// <summary>What it costs to found a team, what one gets for helping a member, and what a win of the team brings to each.</summary>
    public const int TeamCreat = 100, SocialHelp = 5, TeamPrize = 50;

    private const string KeyHighestBoughtPackage = "KeyHighestBoughtPackage";

    private static readonly IReadOnlyList<StoreData> Items =
    [
        new(InventoryItemType.Rocket, 3, 45),
        new(InventoryItemType.Bomb, 3, 60),
        new(InventoryItemType.DiscoBall, 3, 90),
        new(InventoryItemType.Hammer, 3, 60),
        new(InventoryItemType.BoxingGlove, 3, 75),
        new(InventoryItemType.Anvil, 3, 75),
        new(InventoryItemType.Dice, 3, 45),
        new(InventoryItemType.Life, LifeStatusHelper.MaximumLifes, 60),
    ];

    /// <summary>More moves for a level that has run out of them. Each offer in a level brings more special items along than the one before.</summary>
    private static readonly IReadOnlyList<StoreData> ExtraSteps =
    [
        new(InventoryItemType.Extra5Moves, 1, 50),
        new(InventoryItemType.Extra5Moves, 1, 60),
        new(InventoryItemType.Extra5Moves, 1, 75),
        new(InventoryItemType.Extra5Moves, 1, 95),
        new(InventoryItemType.Extra5Moves, 1, 120),
    ];

    /// <summary>From the smallest to the largest.</summary>
    public static IReadOnlyList<StorePack> CoinPacks { get; } =
    [
        new(101, Art.Ui.CoinPile5, 6, 0.99m, (InventoryItemType.Coins, 150)),
        new(102, Art.Ui.CoinPile4, 18, 2.99m, (InventoryItemType.Coins, 600)),
        new(103, Art.Ui.CoinPile3, 30, 4.99m, (InventoryItemType.Coins, 1200)),
        new(104, Art.Ui.CoinPile2, 50, 7.99m, (InventoryItemType.Coins, 2400)),
        new(105, Art.Ui.CoinPile1, 98, 14.99m, (InventoryItemType.Coins, 5000)),
        new(106, Art.Ui.CoinTreasure, 168, 24.99m, (InventoryItemType.Coins, 10000)),
    ];

    /// <summary>From the smallest to the richest.</summary>
    public static IReadOnlyList<StorePack> Bundles { get; } =
    [
        new(201, Art.Bundles.BundleImage_01, 6, 0.99m,
            (InventoryItemType.Coins, 200), (InventoryItemType.UnlimitedLife, 1), (InventoryItemType.Rocket, 2), (InventoryItemType.Bomb, 1))
        { Order = 1, StoreName = Term.PackWelcome, IsBestSale = true },
        new(202, Art.Bundles.BundleImage_02, 18, 2.99m,
            (InventoryItemType.Coins, 500), (InventoryItemType.UnlimitedLife, 1), (InventoryItemType.Rocket, 3), (InventoryItemType.Bomb, 3))
        { Order = 2, StoreName = Term.PackStarter },
        new(203, Art.Bundles.BundleImage_03, 30, 4.99m,
            (InventoryItemType.Coins, 1000), (InventoryItemType.UnlimitedLife, 2), (InventoryItemType.Rocket, 4), (InventoryItemType.Bomb, 4),
            (InventoryItemType.DiscoBall, 2), (InventoryItemType.Hammer, 2))
        { Order = 3, StoreName = Term.PackTreasure },
        new(204, Art.Bundles.BundleImage_04, 50, 7.99m,
            (InventoryItemType.Coins, 2000), (InventoryItemType.UnlimitedLife, 6), (InventoryItemType.Rocket, 5), (InventoryItemType.Bomb, 5),
            (InventoryItemType.DiscoBall, 4), (InventoryItemType.Hammer, 3), (InventoryItemType.BoxingGlove, 3))
        { Order = 4, StoreName = Term.PackStar },
        new(205, Art.Bundles.BundleImage_05, 98, 14.99m,
            (InventoryItemType.Coins, 4000), (InventoryItemType.UnlimitedLife, 12), (InventoryItemType.Rocket, 10), (InventoryItemType.Bomb, 10),
            (InventoryItemType.DiscoBall, 8), (InventoryItemType.Hammer, 5), (InventoryItemType.BoxingGlove, 5), (InventoryItemType.Anvil, 5))
        { Order = 5, StoreName = Term.PackGrand },
        new(206, Art.Bundles.BundleImage_06, 168, 24.99m,
            (InventoryItemType.Coins, 8000), (InventoryItemType.UnlimitedLife, 24), (InventoryItemType.Rocket, 20), (InventoryItemType.Bomb, 20),
            (InventoryItemType.DiscoBall, 15), (InventoryItemType.Hammer, 10), (InventoryItemType.BoxingGlove, 10), (InventoryItemType.Anvil, 10),
            (InventoryItemType.Dice, 10))
        { Order = 6, StoreName = Term.PackRoyal, IsBestSale = true },
    ];

    /// <summary>Place of the richest bundle that was bought on this device, from 1; 0 when there was none.</summary>
    private static int HighestBoughtPackage => (int)SimpleDbPropertyDao.Instance.FindNumberByKey(KeyHighestBoughtPackage);

    public static StoreData GetStoreData(InventoryItemType item) => Items.First(data => data.Item == item);

    /// <param name="offer">Its number in the level, from 1. The last one holds for all that follow.</param>
    public static StoreData GetExtraSteps(int offer) => ExtraSteps[Math.Min(offer, ExtraSteps.Count) - 1];

    /// <summary>The smallest that brings so many coins, or else the largest.</summary>
    public static StorePack GetCoinsPackage(int need) => CoinPacks.FirstOrDefault(pack => pack.Coins >= need) ?? CoinPacks[^1];

    /// <summary>The bundles for this player, from above. After the first purchase the newcomer's is gone and the richest leads.</summary>
    public static IEnumerable<StorePack> GetOfferedBundles() => HighestBoughtPackage == 0 ? Bundles : Bundles.Skip(1).Reverse();

    /// <summary>Gives the player all that is inside.</summary>
    public static void CliamAllRewards(StorePack package)
    {
        Reward.Give(package.Rewards, LivesGo.ToInbox);
        if (package.Order > HighestBoughtPackage) SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey(KeyHighestBoughtPackage, package.Order);
    }
}
