using Lumo.Game.Data;
using Lumo.Game.Loading;
using Lumo.Game.Protocol;
using Lumo.Game.Tries;

namespace Lumo.Game.Backend;

/// <summary>
/// Lays all that this device knows of the player before the backend, and takes over what the backend decides. This is how
/// the two find together after they have lost each other.
/// </summary>
/// <param name="ended">Told once whether the two agree now.</param>
internal sealed class SyncFullCommand(Action<bool>? ended = null) : Command<SyncFullResponseMessage>(MessageTypes.SYNC_FULL_MSG)
{
    private static readonly WorldValue<bool> _isAnotherAhead = new();

    private List<LevelEntity> _levels = [];
    private SentInventory? _inventory;
    private int _chest;
    private string _device = "";

    /// <summary>Another device may have told the backend more of this account than this one knows.</summary>
    public static ref bool IsAnotherAhead => ref _isAnotherAhead.Value;

    /// <summary>Whether the map shows by itself what has changed.</summary>
    public bool RefreshesMap { get; init; } = true;

    protected override Message? Compose()
    {
        _device = UserIdHelper.Instance.DeviceId;
        // From now on the backend lets the progress of this device hold. If that of another one is on its way here and gets lost, this one
        // knows nothing of it, and must not put its own in its place: without an answer it comes back as a stranger.
        if (IsAnotherAhead) UserIdHelper.Instance.RenewDevice();
        // what was won by a trick with the clock is not worth telling
        if (LifeHackHelper.IsHacked) return null;
        _levels = LevelHelper.Instance.GetUnSyncedLevels() ?? [];
        _inventory = new SentInventory();
        _chest = ChestHelper.Instance.GetCurrentLumoChestLevel();
        var message = new SyncFullMessage
        {
            Inventory = _inventory.Record,
            Chests = new ChestMetaData { LumoChest = _chest },
        };
        message.LevelProgress.AddRange(_levels.Select(SyncLevelCommand.Write));
        var league = ChampionsLeagueHelper.Instance;
        if (league.IsInChampionsLeague) (message.ClLevel, message.ClId) = (league.LevelNo, league.LeagueId);
        return message;
    }

    protected override void Succeeded(SyncFullResponseMessage answer)
    {
        // an answer without this says nothing about the player, and must not cost them anything
        if (answer.Inventory == null)
        {
            Failed(mayBeDone: true);
            return;
        }
        IsAnotherAhead = false;
        UserIdHelper.Instance.DeviceId = _device;
        UserIdHelper.Instance.WriteToDb();
        if (LifeHackHelper.IsHacked) LifeHackHelper.Restored();
        var isOurs = answer.ClientChosen == 1;
        try
        {
            TakeLevels(answer.LevelProgress, isOurs);
            TakeInventory(answer, isOurs);
            // one that was opened while the backend was thinking stays open
            if (!isOurs || _chest == ChestHelper.Instance.GetCurrentLumoChestLevel()) ChestHelper.Instance.SyncChestsFromBackend(answer.Chests);
            if (answer.DeltaInventory != null) InventoryHelper.Instance.ForceSyncServerNow();
            PushTags.Set("LevelTag", LevelHelper.Instance.NextLevel.ToString());
        }
        finally
        {
            End(isOurs, agree: true);
        }
        // the league depends on the progress
        BackendCaller.Instance.Send(new CLSyncLevelCommand(), new CLGetStatusCommand(ChampionsLeagueHelper.TakeStatusOnMapLoad));
    }

    protected override void Failed(bool mayBeDone) => End(isOurs: true, agree: false);

    /// <param name="levels">Those of the backend. The highest one says it all: whoever has won it has won those before.</param>
    /// <param name="isOurs">They are those of this device, so what was won since they were sent comes on top.</param>
    private void TakeLevels(List<UserLevelProgressMetaData> levels, bool isOurs)
    {
        // a backend that lets those of this device hold need not say them again
        if (isOurs && levels.Count == 0) return;
        var helper = LevelHelper.Instance;
        var news = isOurs ? (helper.GetUnSyncedLevels() ?? []).Except(_levels).ToList() : [];
        helper.Reset();
        if (levels.MaxBy(static level => level.LevelNo) is { } highest) helper.SaveOrUpdateLevel(highest.LevelNo, highest.Score, highest.Stars);
        foreach (var level in news) helper.SaveOrUpdateLevel(level.LevelNo, level.Score, level.Stars);
    }

    private void TakeInventory(SyncFullResponseMessage answer, bool isOurs)
    {
        var lives = LifeStatusHelper.Instance;
        var inventory = answer.Inventory!;
        var hasNews = isOurs && _inventory is { } sent && !(IsFresh && sent.AreAmountsCurrent && sent.IsUnlimitedLifeCurrent);
        if (isOurs) _inventory?.Accepted();
        else LevelTry.PurseReplaced();
        if (hasNews)
        {
            // bought or spent while the backend was thinking, or used up while the player was away
            inventory = new SentInventory().Record;
            inventory.UnlimitedLife = lives.GetUnlimitedLifeTime();
        }
        if (answer.DeltaInventory is { } delta)
        {
            InventoryHelper.DeltaInventorySyncTimeStamp = Time.Running;
            Merge(inventory, delta);
        }
        TakeTime(inventory.LifeTime);
        InventoryHelper.Instance.SyncInventoryFromBackend(inventory, markInventoriesSynced: !hasNews && answer.DeltaInventory == null);
        TakeTime(null);
        lives.ReInit();
        lives.UpdateUnlimitedLifeFromBackend(inventory.UnlimitedLife, nonSynced: true);
        // the other device knows nothing of it, and it has cost money
        if (!isOurs) Reward.Give(InventoryHelper.Instance.PaidGoods, LivesGo.ToInbox, coinsFly: false);

        // in an answer that has waited for the player's return it is long over, and would look like a trick with the clock
        void TakeTime(string? lifeTime)
        {
            if (IsFresh) HalyardDateTime.UpdateServerTimeAndResetEarnedLifeCount(answer.ServerTime, lifeTime);
        }
    }

    private static void Merge(InventoryMetaData inventory, InventoryMetaData delta)
    {
        foreach (var amount in SyncedAmount.All)
            if (amount.Item != InventoryItemType.UserType)
                amount.Set(inventory, Math.Max(0, amount.Get(inventory) + amount.Get(delta)));
        inventory.Life = Math.Min(inventory.Life, LifeStatusHelper.MaximumLifes);
        inventory.UnlimitedLife = Math.Max(0, inventory.UnlimitedLife + delta.UnlimitedLife);
    }

    private void End(bool isOurs, bool agree)
    {
        // after a trick with the clock the map has something to say in any case
        if (RefreshesMap && (!isOurs || LifeHackHelper.IsHacked)) Routine.InWorld(RefreshMap());
        ended?.Invoke(agree);
    }

    /// <summary>Shows the progress that holds from now on. A level that was begun before ends, and costs the player nothing.</summary>
    private static IEnumerator<Wait> RefreshMap()
    {
        yield return Wait.While(static () =>
            HalyardSceneManager.IsBusy || HalyardSceneManager.CurrentScene is not (Scenes.GamePlay or Scenes.Map));
        LevelTry.Recover();
        HalyardSceneManager.Load(Scenes.Map, Term.Refreshing);
    }
}
