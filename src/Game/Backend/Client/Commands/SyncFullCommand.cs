using System.Globalization;
using Lumo.Game.Backend.Protocol;
using Lumo.Game.Core;
using Lumo.Game.Data;

namespace Lumo.Game.Backend.Client;

/// <summary>
/// Lays all that this device knows of the player before the backend, and takes over what the backend decides. This is how
/// the two find together after they have lost each other.
/// </summary>
/// <param name="completed">Called once: whether it went well, and whether the progress of this device holds.</param>
public sealed class SyncFullCommand(Action<bool, bool>? completed) : Command<SyncFullResponseMessage>(MessageTypes.SYNC_FULL_MSG)
{
    /// <summary>What was won by a trick with the clock is not worth telling.</summary>
    private readonly List<LevelEntity> _levels = LifeHackHelper.IsHacked ? [] : LevelHelper.Instance.GetUnSyncedLevels() ?? [];

    protected override Message? Compose()
    {
        if (LifeHackHelper.IsHacked) return null;
        var message = new SyncFullMessage
        {
            Inventory = SyncInventoryCommand.CreateInventoryMetaData(),
            Chests = new ChestMetaData { LumoChest = ChestHelper.Instance.GetCurrentLumoChestLevel() },
        };
        message.LevelProgress.AddRange(_levels.Select(SyncLevelCommand.Write));
        var league = ChampionsLeagueHelper.Instance;
        if (league.IsInChampionsLeague) (message.ClLevel, message.ClId) = (league.LevelNo, league.LeagueId);
        return message;
    }

    protected override void Succeeded(SyncFullResponseMessage answer)
    {
        // an answer without this says nothing about the player, and must not cost them anything
        if (answer.Inventory is not { } inventory)
        {
            Failed(mayBeDone: true);
            return;
        }
        if (LifeHackHelper.IsHacked) LifeHackHelper.Restored();
        var isMerged = answer.DeltaInventory != null;
        if (answer.DeltaInventory is { } delta)
        {
            InventoryHelper.DeltaInventorySyncTimeStamp = Time.Running;
            Merge(inventory, delta);
        }
        try
        {
            TakeLevels(answer.LevelProgress);
            TakeInventory(inventory, answer.ServerTime, markSynced: !isMerged);
            ChestHelper.Instance.SyncChestsFromBackend(answer.Chests);
            if (isMerged) InventoryHelper.Instance.ForceSyncServerNow();
        }
        finally
        {
            Routine.InWorld(End(answer.ClientChosen == 1));
        }
    }

    protected override void Failed(bool mayBeDone) => completed?.Invoke(false, false);

    private static void Merge(InventoryMetaData inventory, InventoryMetaData delta)
    {
        foreach (var amount in SyncedAmount.All)
            if (amount.Item != InventoryItemType.UserType)
                amount.Set(inventory, Math.Max(0, amount.Get(inventory) + amount.Get(delta)));
        inventory.Life = Math.Min(inventory.Life, LifeStatusHelper.MaximumLifes);
        inventory.UnlimitedLife = Math.Max(0, inventory.UnlimitedLife + delta.UnlimitedLife);
    }

    /// <summary>The highest level says it all: whoever has won it has won those before.</summary>
    private static void TakeLevels(List<UserLevelProgressMetaData> levels)
    {
        LevelHelper.Instance.Reset();
        if (levels.MaxBy(static level => level.LevelNo) is { } highest) LevelHelper.Instance.SaveOrUpdateLevel(highest.LevelNo, highest.Score, highest.Stars);
    }

    private static void TakeInventory(InventoryMetaData inventory, long serverTime, bool markSynced)
    {
        HalyardDateTime.UpdateServerTimeAndResetEarnedLifeCount(serverTime, inventory.LifeTime);
        InventoryHelper.Instance.SyncInventoryFromBackend(inventory, markSynced);
        HalyardDateTime.UpdateServerTimeAndResetEarnedLifeCount(serverTime, null);
        LifeStatusHelper.Instance.ReInit();
        LifeStatusHelper.Instance.UpdateUnlimitedLifeFromBackend(inventory.UnlimitedLife, nonSynced: true);
    }

    private IEnumerator<Wait> End(bool clientChosen)
    {
        yield return Wait.Frame;
        completed?.Invoke(true, clientChosen);
        PushTags.Set("LevelTag", (LevelHelper.Instance.GetHighestLevelUserWon() + 1).ToString(CultureInfo.InvariantCulture));
    }
}
