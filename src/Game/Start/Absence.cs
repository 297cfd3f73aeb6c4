using Lumo.Game.Backend;
using Lumo.Game.Data;
using Lumo.Game.Events;
using Lumo.Game.Friends;
using Lumo.Game.Reminders;
using Lumo.Game.Reports;
using Lumo.Game.Tries;

namespace Lumo.Game.Start;

/// <summary>
/// Keeps what depends on time when the player leaves the game for a while or for good, and gives the player's files back
/// to the system meanwhile. Whoever fails outside of the game must not keep it from that.
/// </summary>
public static class Absence
{
    public static void Watch() => new FocusListener(Leave, Return, Quit).Init();

    private static void Quit()
    {
        RunningTime.Save();
        DatabaseManager.Instance.Close();
        World.Current.Guard(SupportHelper.QuitSupportSdk);
        LogManager.Quit();
    }

    private static void Leave()
    {
        Payload.Paused(away: true);
        LevelTry.Suspend();
        World.Current.Guard(Notifications.Prepare);
        LifeStatusHelper.Instance.SaveBeforeFocus();
        RunningTime.Save();
        GeneralEventManager.Instance.SaveDuration();
        DatabaseManager.Instance.Close();
    }

    private static void Return()
    {
        // without its try a level that is won later would bring nothing
        LevelTry.Resume();
        Payload.Paused(away: false);
        World.Current.Guard(HalyardNativeTools.Instance.CancelNotifications);
        World.Current.Guard(SupportHelper.RequestSupportSdkUnreadMessageCount);
        // questions about an account that is about to change would only confuse the backend
        if (!LoginUtils.LoginInprogress) Neighbours.Backend.SendFocusIn();
        GeneralEventManager.Instance.CheckDuration();
        CrownRushEventManager.Announce();
        // days may have passed, or the clock may have taken the crowns
        Neighbours.Map.Refresh();
    }
}
