using Lumo.Game.Data;
using Lumo.Game.Gameplay;
using Lumo.Game.Reports;
using Lumo.Game.Tries;

namespace Lumo.Game.Backend;

/// <summary>Makes room for another player, or for a new beginning.</summary>
public static class ResetManager
{
    private static readonly WorldValue<Action?> _resetting = new();

    /// <summary>Told after the player's data is gone, for whoever keeps something of the player elsewhere.</summary>
    public static event Action Resetting
    {
        add => _resetting.Value += value;
        remove => _resetting.Value -= value;
    }

    /// <summary>Another player takes over. The lives in the inbox wait in a file for the return of this one.</summary>
    public static void ResetAll()
    {
        LogManager.Debug(LogTags.ResetManager, "Removing all old data.");
        InboxDAO.Instance.SaveToFile(UserIdHelper.Instance.UserId.ToString());
        Reset();
    }

    /// <summary>Removes what belongs to the player; what belongs to the device stays.</summary>
    public static void Reset()
    {
        IReset[] belongings =
        [
            FastPropertiesHelper.Instance, InventoryHelper.Instance, LevelHelper.Instance, ChampionsLeagueHelper.Instance,
            OnceDataHelper.Instance, ChestHelper.Instance, InboxDAO.Instance,
        ];
        foreach (var belonging in belongings) belonging.Reset();
        LifeStatusHelper.Instance.ResetUnlimitedLife();
        // comes last: what waits for the player's return is kept under the player's id
        UserIdHelper.Instance.Reset();
        EventSender.Listener?.SetApplicationUserId(0);
        LevelBuilder.Reset();
        LevelTry.Forget();
        _resetting.Value?.Invoke();
    }

    public static void TruncateTables()
    {
        PlayersLeaderboardDAO.Instance.RemoveAll();
        TeamLeaderboardDAO.Instance.RemoveAll();
        TeamChestDao.Instance.RemoveAll();
        SimpleSyncPropertiesDAO.Instance.RemoveAll();
        SimpleDbPropertyDao.Instance.RemoveAll();
    }

    /// <summary>All progress goes, on the backend's word.</summary>
    public static void WipeAll()
    {
        Reset();
        TruncateTables();
        CloudService.ClearCloudData();
        ConsentHelper.Forget();
        EventSender.Listener?.ClearData();
    }
}
