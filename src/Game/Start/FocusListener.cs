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
/// to the system meanwhile. Lives as long as the game.
/// </summary>
public sealed class FocusListener : Component, IPaused, IQuitting
{
    private static readonly WorldValue<FocusListener?> _instance = new();
    private static readonly WorldValue<int> _focusCounter = new();
    private static readonly WorldValue<float> _lastTimeFocused = new();

    /// <summary>Grows whenever the player goes or comes back: answers to older questions are out of date.</summary>
    public static int FocusCounter => _focusCounter.Value;

    /// <summary>When the player came back last, in game time; 0 before the first time.</summary>
    public static float LastTimeFocused => _lastTimeFocused.Value;

    public static void Init()
    {
        if (_instance.Value is { Destroyed: false } old) old.Object.Destroy();
        var made = new FocusListener();
        new SceneObject("FocusListener") { made }.Enter().KeepAcrossScenes();
        _instance.Value = made;
    }

    public void Paused(bool away)
    {
        LogManager.Debug(LogTags.FocusListener, "Game paused: {0}", away);
        _focusCounter.Value++;
        Payload.Paused(away);
        if (away) Leave();
        else Return();
    }

    public void Quitting()
    {
        RunningTime.Save();
        DatabaseManager.Instance.Close();
        LogManager.Quit();
    }

    private void Leave()
    {
        LevelTry.Suspend();
        Notifications.Prepare();
        LifeStatusHelper.Instance.SaveBeforeFocus();
        RunningTime.Save();
        GeneralEventManager.Instance.SaveDuration();
        DatabaseManager.Instance.Close();
    }

    private void Return()
    {
        _lastTimeFocused.Value = Time.Seconds;
        HalyardNativeTools.Instance.CancelNotifications();
        SupportHelper.RequestSupportSdkUnreadMessageCount();
        // questions about an account that is about to change would only confuse the backend
        if (!LoginUtils.LoginInprogress) Neighbours.Backend.SendFocusIn();
        GeneralEventManager.Instance.CheckDuration();
        CrownRushEventManager.Announce();
        LevelTry.Resume();
    }
}
