using Lumo.Game.Data;

namespace Lumo.Game.Store;

/// <summary>All that can be bought. What it costs and what is in it stands in <c>content/tables</c>.</summary>
public static class StoreManager
{
    private const string KeyHighestBoughtPackage = "KeyHighestBoughtPackage";

    /// <summary>From the smallest to the largest.</summary>
    private static readonly IReadOnlyList<Picture> Heaps = [Art.Ui.CoinPile5, Art.Ui.CoinPile4, Art.Ui.CoinPile3, Art.Ui.CoinPile2, Art.Ui.CoinPile1, Art.Ui.CoinTreasure];

    private static readonly IReadOnlyList<Picture> Boxes =
    [
        Art.Bundles.BundleImage_01, Art.Bundles.BundleImage_02, Art.Bundles.BundleImage_03, Art.Bundles.BundleImage_04, Art.Bundles.BundleImage_05, Art.Bundles.BundleImage_06,
    ];

    private static readonly WorldValue<IReadOnlyList<StorePack>> _coinPacks = new(static () => Packs(SDKItemID.金币150, Heaps));
    private static readonly WorldValue<IReadOnlyList<StorePack>> _bundles = new(static () => Packs(SDKItemID.新人礼包, Boxes));

    /// <summary>What it costs to found a team, what one gets for helping a member, and what a win of the team brings to each.</summary>
    public static int TeamCreat => PriceOf(SDKItemID.TeamCreat);
    public static int SocialHelp => PriceOf(SDKItemID.SocialHelp);
    public static int TeamPrize => PriceOf(SDKItemID.TeamPrize);

    /// <summary>From the smallest to the largest.</summary>
    public static IReadOnlyList<StorePack> CoinPacks => _coinPacks.Value;

    /// <summary>From the smallest to the richest.</summary>
    public static IReadOnlyList<StorePack> Bundles => _bundles.Value;

    public static bool HasBoughtBundle => HighestBoughtPackage > 0;

    /// <summary>Place of the richest bundle that was bought on this device, from 1; 0 when there was none.</summary>
    private static int HighestBoughtPackage => (int)SimpleDbPropertyDao.Instance.FindNumberByKey(KeyHighestBoughtPackage);

    /// <exception cref="InvalidOperationException">It is not for sale.</exception>
    public static StoreData GetStoreData(InventoryItemType item)
    {
        var entry = EntryOf(item.GetSDKItemID());
        return new(item, entry.Count, entry.Coins);
    }

    /// <param name="offer">Its number in the level, from 1. The last one holds for all that follow.</param>
    public static StoreData GetExtraSteps(int offer)
    {
        var offers = UDataManager.All<ExtraMoves>();
        return new(InventoryItemType.Extra5Moves, 1, offers[Math.Min(offer, offers.Count) - 1].Coins);
    }

    /// <summary>The smallest that brings so many coins, or else the largest.</summary>
    public static StorePack GetCoinsPackage(int need) => CoinPacks.FirstOrDefault(pack => pack.Coins >= need) ?? CoinPacks[^1];

    /// <summary>The bundles for this player, from above. After the first purchase the newcomer's is gone and the richest leads.</summary>
    public static IEnumerable<StorePack> GetOfferedBundles() => !HasBoughtBundle ? Bundles : Bundles.Skip(1).Reverse();

    /// <summary>Gives the player all that is inside.</summary>
    /// <param name="coinsFly">The map counts the coins when they have flown to their counter.</param>
    public static void CliamAllRewards(StorePack package, bool coinsFly = true)
    {
        Reward.Give(package.Rewards, LivesGo.ToInbox, coinsFly);
        InventoryHelper.Instance.PaidGoods = [.. InventoryHelper.Instance.PaidGoods, .. package.Rewards];
        if (package.IsBundle && package.Entry.Order > HighestBoughtPackage) SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey(KeyHighestBoughtPackage, package.Entry.Order);
    }

    private static StoreEntry EntryOf(SDKItemID item) =>
        UDataManager.GetValueById<StoreEntry>((int)item) ?? throw new InvalidOperationException($"{item} is not for sale.");

    private static int PriceOf(SDKItemID item) => EntryOf(item).Coins;

    private static IReadOnlyList<StorePack> Packs(SDKItemID first, IReadOnlyList<Picture> pictures) =>
        [.. pictures.Select((picture, place) => new StorePack(EntryOf(first + place), picture)).OrderBy(static pack => pack.Entry.Order)];
}
