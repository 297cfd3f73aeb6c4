using Lumo.Game.Backend.Protocol;
using Lumo.Game.Data;

namespace Lumo.Game.Backend.Client;

/// <summary>Tells the backend what the player owns.</summary>
/// <param name="ended">Called once, however it ends, also when there is nothing to tell.</param>
public sealed class SyncInventoryCommand(Action? ended = null) : Command<SyncInventoryResponseMessage>(MessageTypes.SYNC_INVENTORY_MSG)
{
    private InventoryMetaData _sent = new();
    private int _unlimitedLife;

    public static InventoryMetaData CreateInventoryMetaData()
    {
        var inventory = InventoryHelper.Instance;
        var lives = LifeStatusHelper.Instance;
        // this brings the lives up to date, so it comes first
        var record = new InventoryMetaData { LifeTime = lives.GetSyncTime() };
        foreach (var amount in SyncedAmount.All) amount.Set(record, inventory.GetItemAmount(amount.Item));
        // a window that is over has to be told as well, and 0 would not travel
        if (!inventory.IsSynced(InventoryItemType.UnlimitedLife)) record.UnlimitedLife = lives.GetUnlimitedLifeTime() is > 0 and var left ? left : -1;
        return record;
    }

    public override bool IsValid()
    {
        if (InventoryHelper.Instance.AreThereUnsyncedItems()) return true;
        ended?.Invoke();
        return false;
    }

    protected override Message Compose()
    {
        _sent = CreateInventoryMetaData();
        _unlimitedLife = InventoryHelper.Instance.GetItemAmount(InventoryItemType.UnlimitedLife);
        return new SyncInventoryMessage { Inventory = _sent };
    }

    protected override void Succeeded(SyncInventoryResponseMessage answer)
    {
        try
        {
            if (IsFresh) Take(answer);
        }
        finally
        {
            ended?.Invoke();
        }
    }

    protected override void Failed(bool mayBeDone) => ended?.Invoke();

    private void Take(SyncInventoryResponseMessage answer)
    {
        var inventory = InventoryHelper.Instance;
        HalyardDateTime.UpdateServerTimeAndResetEarnedLifeCount(answer.ServerTime, null);
        // hours that were added meanwhile are news to the backend
        if (inventory.GetItemAmount(InventoryItemType.UnlimitedLife) != _unlimitedLife) return;
        LifeStatusHelper.Instance.UpdateUnlimitedLifeFromBackend(answer.UnlimitedLife, nonSynced: false);
        if (SyncedAmount.AreCurrent(_sent)) inventory.MarkInventoriesAsSynced();
    }
}
