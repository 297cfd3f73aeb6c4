using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Backend;

/// <summary>Tells the backend what the player owns.</summary>
/// <param name="ended">Called once, however it ends, also when there is nothing to tell.</param>
internal sealed class SyncInventoryCommand(Action? ended = null) : Command<SyncInventoryResponseMessage>(MessageTypes.SYNC_INVENTORY_MSG)
{
    private SentInventory _sent = null!;

    public override bool IsValid()
    {
        if (InventoryHelper.Instance.AreThereUnsyncedItems()) return true;
        ended?.Invoke();
        return false;
    }

    protected override Message Compose()
    {
        _sent = new SentInventory();
        return new SyncInventoryMessage { Inventory = _sent.Record };
    }

    protected override void Succeeded(SyncInventoryResponseMessage answer)
    {
        _sent.Accepted();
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
        var knowsUnlimitedLife = _sent.IsUnlimitedLifeCurrent;
        if (knowsUnlimitedLife) LifeStatusHelper.Instance.UpdateUnlimitedLifeFromBackend(answer.UnlimitedLife, nonSynced: false);
        HalyardDateTime.UpdateServerTimeAndResetEarnedLifeCount(answer.ServerTime, null);
        if (knowsUnlimitedLife && _sent.AreAmountsCurrent) InventoryHelper.Instance.MarkInventoriesAsSynced();
    }
}
