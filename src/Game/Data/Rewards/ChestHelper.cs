using Lumo.Game.Protocol;

namespace Lumo.Game.Data;

/// <summary>
/// The chests: when the level chest and the star chest open, and what lies in them. Better boosters come with higher levels.
/// </summary>
public sealed class ChestHelper : IReset
{
    /// <summary>Stars that fill the star chest.</summary>
    public const int StarChestCollectCount = 20;

    private const string KeyLumoChest = "LumoChest";
    private const int LumoChestInterval = 10;

    private static readonly WorldValue<ChestHelper> _instance = new(() => new ChestHelper());

    private ChestHelper()
    {
        foreach (var key in new[] { "StarChest_Available_Time", "StarChest_Old_Available_Time", "StarChest_Marked" })
            SimpleDbPropertyDao.Instance.RemoveKey(key);
    }

    public static ChestHelper Instance => _instance.Value;

    /// <summary>Stars of the last won level that the map has yet to put into the star chest. Those that land after it was set to 0 count no more.</summary>
    public int StarCollectCount
    {
        get;
        set => field = Math.Max(0, value);
    }

    private static int HighestLevel => LevelHelper.Instance.GetHighestLevelUserWon();

    // ---- level chest

    /// <summary>The next level to play when a level chest was last opened.</summary>
    public int GetCurrentLumoChestLevel() =>
        SimpleSyncPropertiesDAO.Instance.FindValueByKey(KeyLumoChest, "0", synced: false).ToNumber<int>();

    public int GetNextLumoChestLevel() => GetCurrentLumoChestLevel() / LumoChestInterval * LumoChestInterval + LumoChestInterval;

    public bool UserHasLumoChest() => HighestLevel + 1 >= GetNextLumoChestLevel();

    /// <summary>The chest was opened.</summary>
    public void UpdateLevelLumoChestId() => SetLumoChestLevel(HighestLevel + 1, synced: false);

    public bool IsLumoChestSynced() => SimpleSyncPropertiesDAO.Instance.IsKeySynced(KeyLumoChest);

    /// <param name="chests">Null confirms what is known here.</param>
    public void SyncChestsFromBackend(ChestMetaData? chests) =>
        SetLumoChestLevel(chests?.LumoChest ?? GetCurrentLumoChestLevel(), synced: true);

    public void MarkUnsynced() => SetLumoChestLevel(GetCurrentLumoChestLevel(), synced: false);

    public void Reset()
    {
        SimpleSyncPropertiesDAO.Instance.DeleteByKey(KeyLumoChest);
        StarCollectCount = 0;
    }

    // ---- star chest

    public bool StarChestAvailable() => HighestLevel > 1;

    // ---- what lies in them

    /// <param name="level">The highest that the player has won.</param>
    public List<InventoryItemType> GetPrelevelBoosters(int level) =>
        [.. BoosterKind.BeforeLevel.Select(static booster => booster.Item), .. Open(level, BoosterKind.Dice)];

    /// <summary>Null while there is none.</summary>
    public List<InventoryItemType>? GetInGameBoosters(int level) =>
        Open(level, BoosterKind.Hammer, BoosterKind.BoxingGlove, BoosterKind.Anvil).ToList() is { Count: > 0 } boosters ? boosters : null;

    public List<(InventoryItemType Item, int Amount)> GetLumoChestRewards()
    {
        var level = HighestLevel;
        var rewards = Coins(10, 15, 20, 25, 30);
        rewards.Add((Chance.Play.Pick(GetPrelevelBoosters(level)), 1));
        if (GetInGameBoosters(level) is { } boosters) rewards.Add((Chance.Play.Pick(boosters), 1));
        return rewards;
    }

    /// <summary>Who is short of lives gets them filled up.</summary>
    public List<(InventoryItemType Item, int Amount)> GetStarChestRewards()
    {
        var level = HighestLevel;
        var rewards = Coins(10, 15, 20);
        var prelevel = GetPrelevelBoosters(level);
        var lives = LifeStatusHelper.Instance.CurrentLifeData().LivesCount;
        if (lives < LifeStatusHelper.MaximumLifes - 1)
        {
            rewards.Add((Chance.Play.Pick(GetInGameBoosters(level) ?? prelevel), 1));
            rewards.Add((InventoryItemType.Life, LifeStatusHelper.MaximumLifes - lives));
            return rewards;
        }
        var first = Chance.Play.Pick(prelevel);
        prelevel.Remove(first);
        rewards.Add((first, 1));
        rewards.Add((Chance.Play.Pick(GetInGameBoosters(level) ?? prelevel), 1));
        return rewards;
    }

    public List<(InventoryItemType Item, int Amount)> GetTeamChestRewards()
    {
        var level = HighestLevel;
        var rewards = Coins(200, 210, 220, 230, 240, 250);
        var inGame = Chance.Play.Range(4, 6);
        rewards.Add((Chance.Play.Pick(GetPrelevelBoosters(level)), 8 - inGame));
        if (GetInGameBoosters(level) is { } boosters) rewards.Add((Chance.Play.Pick(boosters), inGame));
        return rewards;
    }

    private static IEnumerable<InventoryItemType> Open(int level, params IEnumerable<BoosterKind> boosters) =>
        boosters.Where(booster => booster.UnlockLevel <= level + 1).Select(static booster => booster.Item);

    private static List<(InventoryItemType, int)> Coins(params int[] amounts) => [(InventoryItemType.Coins, Chance.Play.Pick(amounts))];

    private static void SetLumoChestLevel(int level, bool synced) =>
        SimpleSyncPropertiesDAO.Instance.UpdateOrCreateValueByKey(KeyLumoChest, level.ToString(), synced);
}
