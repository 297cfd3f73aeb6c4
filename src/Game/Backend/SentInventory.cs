using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Backend;

/// <summary>What the player owned when the backend was told. What has changed by the time it answers is news that it lacks.</summary>
internal sealed class SentInventory
{
    private readonly int _unlimitedLife, _paidGoods = InventoryHelper.Instance.PaidGoods.Count;

    public SentInventory()
    {
        // this brings the lives up to date, so it comes first
        Record = new InventoryMetaData { LifeTime = LifeStatusHelper.Instance.GetSyncTime() };
        foreach (var amount in SyncedAmount.All) amount.Set(Record, InventoryHelper.Instance.GetItemAmount(amount.Item));
        _unlimitedLife = InventoryHelper.Instance.GetItemAmount(InventoryItemType.UnlimitedLife);
        // a window that is over has to be told as well, and 0 would not travel
        if (!InventoryHelper.Instance.IsSynced(InventoryItemType.UnlimitedLife))
            Record.UnlimitedLife = LifeStatusHelper.Instance.GetUnlimitedLifeTime() is > 0 and var left ? left : -1;
    }

    public InventoryMetaData Record { get; }

    /// <summary>No unlimited lives have been added, nor have they ended.</summary>
    public bool IsUnlimitedLifeCurrent => InventoryHelper.Instance.GetItemAmount(InventoryItemType.UnlimitedLife) == _unlimitedLife;

    /// <summary>The backend has taken it over, with all that was bought by then.</summary>
    public void Accepted() => InventoryHelper.Instance.PaidGoods = [.. InventoryHelper.Instance.PaidGoods.Skip(_paidGoods)];

    public bool AreAmountsCurrent => SyncedAmount.All.All(amount => amount.Get(Record) == InventoryHelper.Instance.GetItemAmount(amount.Item));
}
