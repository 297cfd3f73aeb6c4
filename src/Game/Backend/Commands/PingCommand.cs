using Lumo.Game.Core.Net;
using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Backend;

/// <summary>
/// Asks whether the game and the backend still agree. The answer brings the true time. After it goes out what is new here,
/// or everything when the two have lost each other.
/// </summary>
internal sealed class PingCommand() : Command<PingResponseMessage>(MessageTypes.PING_MSG)
{
    /// <summary>Bit of the backend's switches that asks for a check of the lives' clock.</summary>
    private const int LifeHackCheck = 1 << 8;

    /// <summary>Bit that brings all players of teams through one door.</summary>
    private const int SingleConnectionEndpoint = 1 << 10;

    /// <summary>Bits of single requests: for the log, and to forget the player in the cloud.</summary>
    private const int WantsLog = 1 << 0, ClearsCloud = 1 << 1;

    /// <summary>Bits that open the way to the people who help, and let the device remind the player.</summary>
    private const int HasSupport = 1 << 9, HasReminders = 1 << 11;

    private const float RetrySeconds = 0.5f;

    /// <summary>The backend says this in place of a device when any will do.</summary>
    private const string AnyDevice = "skip";

    protected override Message? Compose()
    {
        LifeHackHelper.PingSent();
        return null;
    }

    protected override void Succeeded(PingResponseMessage answer)
    {
        if (!IsFresh) return;
        SyncFullCommand.IsAnotherAhead = answer.LastDeviceId != AnyDevice && answer.LastDeviceId != UserIdHelper.Instance.DeviceId;
        if ((answer.Command & WantsLog) != 0) SendLog();
        if ((answer.Command & ClearsCloud) != 0) CloudService.ClearCloudData();
        SupportHelper.IsEnabledByBackend = (answer.Command & HasSupport) != 0;
        ServerSwitches.HasReminders = (answer.Command & HasReminders) != 0;
        ServerSwitches.SingleConnectionEndpoint = (answer.Command & SingleConnectionEndpoint) != 0;
        LifeHackHelper.FeatureFlagLifeHack = (answer.Command & LifeHackCheck) != 0;
        if (LifeHackHelper.FeatureFlagLifeHack)
        {
            var lives = LifeStatusHelper.Instance;
            lives.CurrentLifeData();
            if (LifeHackHelper.IsHacked && !LifeHackHelper.NeedHackCheck) return;
            var isHacked = !lives.CheckEarnedLifeCountIsValid(answer.ServerTime);
            LifeHackHelper.Hacked(isHacked);
            if (isHacked)
            {
                SyncFull();
                return;
            }
        }
        HalyardDateTime.UpdateServerTimeAndResetEarnedLifeCount(answer.ServerTime, null);
        if (InventoryHelper.IsDeltaUnderWay) return;
        if (IsInSync(answer)) Neighbours.Backend.SendGameStart();
        else SyncFull();
    }

    protected override void Failed(bool mayBeDone)
    {
        HalyardDateTime.GoOffline();
        HalyardDateTime.RecordTime(null);
        if (LifeHackHelper.PingFailed()) Routine.InWorld(Retry());
    }

    private static void SendLog() => SupportHelper.PackLog(static log =>
    {
        if (log != null) BackendCaller.Instance.Send(new SupportCommand(ServiceAddresses.Current.Reports, "FORCED Ticket", static _ => { }) { Log = log });
    });

    private static bool IsInSync(PingResponseMessage answer)
    {
        var known = FastPropertiesHelper.Instance.SyncId;
        return !SyncFullCommand.IsAnotherAhead
            // one more: the backend counts the very request that it answers
            && (answer.SyncId == known || answer.SyncId == known + 1);
    }

    private static void SyncFull() => BackendCaller.Instance.Send(new SyncFullCommand());

    private static IEnumerator<Wait> Retry()
    {
        yield return Wait.Seconds(RetrySeconds);
        BackendCaller.Instance.Send(new PingCommand());
    }
}
