using Lumo.Game.Protocol;
using Task = Lumo.Game.Core.Task;

namespace Lumo.Game.Data;

/// <summary>
/// The player's purse: coins, boosters, stars, lives. A change is stored at once and counts as unsynced until the
/// backend has confirmed it; all changes of a frame are sent together.
/// </summary>
public sealed class InventoryHelper : IReset
{
    private const int DefaultUserCoins = 200, DefaultUserLife = 5;

    private const float DeltaSeconds = 5;

    private const string KeyPaidGoods = "PaidGoods";

    private static readonly WorldValue<InventoryHelper?> _instance = new();
    private static readonly WorldValue<float> _deltaInventorySyncTimeStamp = new(-DeltaSeconds);

    private readonly InventoryDao _dao = InventoryDao.Instance;
    private Task? _inventoryUpdate;

    public static InventoryHelper Instance => _instance.Value ??= new InventoryHelper();

    /// <summary>Running time at which the backend last sent a difference to be merged; below 0 when that is settled.</summary>
    public static ref float DeltaInventorySyncTimeStamp => ref _deltaInventorySyncTimeStamp.Value;

    /// <summary>The backend settles that difference. Questions meanwhile would only confuse the two.</summary>
    public static bool IsDeltaUnderWay => Time.Running - DeltaInventorySyncTimeStamp < DeltaSeconds;

    public int CachedCoin => GetItemAmount(InventoryItemType.Coins);

    /// <summary>Coins that the player owns already while they still fly to the coin display.</summary>
    public int DelayedCoins { get; set; }

    /// <summary>Bought with money, and not yet known to the backend. It comes on top of a purse of another device or account that replaces this one.</summary>
    public Goods PaidGoods
    {
        get => ItemList.Parse(SimpleDbPropertyDao.Instance.FindValueByKey(KeyPaidGoods) ?? "");
        set => SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey(KeyPaidGoods, string.Join('#', value.Select(static goods => $"{goods.Item}*{goods.Amount}")));
    }

    public int GetItemAmount(InventoryItemType type) => _dao.GetInventoryItemCount(type);

    /// <summary>Returns the new amount. Nothing and less than nothing can't be added.</summary>
    public int AddItemAmount(InventoryItemType type, int amount, bool syncNow)
    {
        var before = GetItemAmount(type);
        if (amount < 0) LogManager.Error(LogTags.InventoryHelper, "A negative value can not be added to balance for type {0}", type);
        if (amount <= 0) return before;
        Save(type, before + amount, synced: false, syncNow);
        LogManager.Debug(LogTags.InventoryHelper, "{0} added and new balance is {1} for {2}", amount, before + amount, type);
        return before + amount;
    }

    /// <summary>False when there is not enough; then nothing is taken.</summary>
    public bool SpendItemIfPossible(InventoryItemType type, int amount, bool syncNow)
    {
        var before = GetItemAmount(type);
        if (before < amount)
        {
            LogManager.Debug(LogTags.InventoryHelper, "Not enough balance ({0}) for value {1} of type {2}", before, amount, type);
            return false;
        }
        Save(type, before - amount, synced: false, syncNow);
        LogManager.Debug(LogTags.InventoryHelper, "{0} decreased and new balance is {1} for type {2}", amount, before - amount, type);
        return true;
    }

    /// <param name="amount">Stored as it is.</param>
    /// <param name="notSynced">Marks it unsynced; otherwise it stays as synced as it was.</param>
    /// <param name="syncNow">Sends the inventory in the next frame.</param>
    public void SetItemAmount(InventoryItemType type, int amount, bool notSynced, bool syncNow)
    {
        if (amount < 0) LogManager.Error(LogTags.InventoryHelper, "A negative value can not be set for type:");
        Save(type, amount, !notSynced && IsSynced(type), syncNow);
        LogManager.Debug(LogTags.InventoryHelper, "Forced balance is {0} for {1}", amount, type);
    }

    public bool IsSynced(InventoryItemType type) => _dao.GetInventoryItemEntity(type).Synced;

    public bool AreThereUnsyncedItems() => _dao.AreThereUnsyncedItems();

    public void MarkInventoriesAsSynced() => _dao.MarkInventories(synced: true);

    public void SetUserType(UserType type, bool nonSynced) =>
        SetItemAmount(InventoryItemType.UserType, (GetItemAmount(InventoryItemType.UserType) | (int)type) & 0xFF, nonSynced, syncNow: true);

    public bool IsUserTypeExists(UserType type) => ((UserType)GetItemAmount(InventoryItemType.UserType) & type) == type;

    /// <summary>Older versions saved coins in a piggy bank.</summary>
    public void RemovePiggyBankCoins() => _dao.Remove(InventoryItemType.PiggyBank);

    /// <summary>What a new player begins with.</summary>
    public void SetInitialValues()
    {
        if (!_dao.HasInventoryItemCount(InventoryItemType.Coins))
            SetItemAmount(InventoryItemType.Coins, DefaultUserCoins, notSynced: true, syncNow: true);
        if (!_dao.HasInventoryItemCount(InventoryItemType.Life))
            SetItemAmount(InventoryItemType.Life, DefaultUserLife, notSynced: true, syncNow: true);
    }

    /// <summary>Takes over what the backend has. Without the mark all of it goes back as unsynced.</summary>
    public void SyncInventoryFromBackend(InventoryMetaData inventory, bool markInventoriesSynced)
    {
        DelayedCoins = 0;
        foreach (var amount in SyncedAmount.All)
            if (amount.Item != InventoryItemType.Life) Take(amount.Item, amount.Get(inventory));
        Take(InventoryItemType.UnlimitedLife, inventory.UnlimitedLife);
        LifeStatusHelper.Instance.UpdateLifeAndTimeFromBackend(Math.Clamp(inventory.Life, 0, LifeStatusHelper.MaximumLifes), inventory.LifeTime);
        if (IsUserTypeExists(UserType.USER_TYPE_PAID)) PushTags.Set("PayerTag", "1");
        if (!markInventoriesSynced) return;
        DeltaInventorySyncTimeStamp = -DeltaSeconds;
        MarkInventoriesAsSynced();

        void Take(InventoryItemType type, int amount) => SetItemAmount(type, amount, notSynced: true, syncNow: false);
    }

    /// <summary>Sends the inventory at once, whatever is pending.</summary>
    public void ForceSyncServerNow()
    {
        LogManager.Debug(LogTags.InventoryHelper, "Force Sync Server Now!");
        StopUpdate();
        Neighbours.Backend.SyncInventory(ForceSyncReplied);
    }

    /// <summary>The next use finds an empty purse.</summary>
    public void Reset()
    {
        StopUpdate();
        _dao.RemoveAll();
        _instance.Value = null;
    }

    private void Save(InventoryItemType type, int amount, bool synced, bool syncNow)
    {
        _dao.CreateOrUpdate(_dao.GetInventoryItemEntity(type) with { Amount = amount, Synced = synced });
        if (syncNow) _inventoryUpdate ??= new Task(SyncSoon(), lifeTime: LifeTime.App);
    }

    private IEnumerator<Wait> SyncSoon()
    {
        yield return Wait.Frame;
        if (!LifeHackHelper.WaitHackCheck && AreThereUnsyncedItems()) Neighbours.Backend.SyncInventory(SyncReplied);
        else SyncReplied();
    }

    /// <summary>From now on a change starts a new update.</summary>
    private void SyncReplied() => _inventoryUpdate = null;

    private void ForceSyncReplied()
    {
        DeltaInventorySyncTimeStamp = -DeltaSeconds;
        SyncReplied();
    }

    private void StopUpdate()
    {
        _inventoryUpdate?.Stop();
        _inventoryUpdate = null;
    }
}
