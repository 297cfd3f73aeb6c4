using Lumo.Game.Core.Net;
using Lumo.Game.Data;
using Lumo.Game.Loading;
using Lumo.Game.Protocol;
using Lumo.Game.Reports;

namespace Lumo.Game.Backend;

/// <summary>
/// The commands that travel in one request, and what becomes of them. When the backend and the game have lost each other,
/// this is where they find together again.
/// </summary>
/// <param name="commands">In the order in which they are answered.</param>
/// <param name="outOfSync">How often in a row the backend has said that the game is behind it.</param>
internal sealed class BackendRequestHandler(List<Command> commands, int outOfSync)
{
    /// <summary>A backend that says so as often as this will not be asked again.</summary>
    private const int MostOutOfSync = 3;

    private const int FirstErrorStatus = 400;

    /// <summary>Seconds in which one look at the way to the backend says enough.</summary>
    private const float TraceSeconds = 600;

    private static readonly WorldValue<float> _traced = new(float.NegativeInfinity);

    private readonly long _user = UserIdHelper.Instance.UserId;

    /// <summary>Whether the request names an account, if only one that the cloud remembers.</summary>
    private readonly bool _hasAccount = UserIdHelper.Instance.UserId != 0 || CloudService.Instance is { ActiveCloudUser.IsValid: true };

    public List<Command> Commands => commands;

    public int OutOfSync => outOfSync;

    public void Fail(bool mayBeDone)
    {
        foreach (var command in commands) command.Fail(mayBeDone);
    }

    /// <summary>The request has ended, one way or another.</summary>
    public void OnRequestFinished(HttpRequest request, HttpResponse? response)
    {
        BackendCaller.Instance.RequestEnded();
        if (response != null && Read(response) is { } answer)
        {
            Take(answer);
            return;
        }
        if (BackendCaller.IsThereConnection) EventSender.Listener?.HearWithPing(ServiceReports.BackendFailure(commands, request));
        if (request.MayBeDone) Fail(mayBeDone: true);
        else Refuse();
    }

    /// <summary>Null for what is no answer of the backend's.</summary>
    private static Response? Read(HttpResponse response) =>
        // a broken server in between answers with an error and nothing else, which would read as "all is well"
        response.Body is not { } body || body.Length == 0 && response.Status >= FirstErrorStatus ? null : BackendCaller.Read<Response>(body, LogTags.BackendRequestHandler);

    private void Take(Response answer)
    {
        switch (answer.ResultCode)
        {
            case ResultCodes.RESULT_SUCCESS:
                if (answer.SyncId >= 0) FastPropertiesHelper.Instance.SyncId = answer.SyncId;
                foreach (var command in commands) command.Answer(answer.Messages.Find(message => message.Id == command.Id));
                foreach (var command in commands) World.Current.Guard(command.AllAnswered, command);
                break;
            case ResultCodes.RESULT_OUT_OF_SYNC:
                FindTogether(answer, outOfSync + 1);
                break;
            case ResultCodes.RESULT_DELETED_USER when _hasAccount:
                // the game starts anew, as soon as nobody covers the screen to wait for an answer
                Fail(mayBeDone: false);
                Routine.InWorld(WipeProgress());
                break;
            default:
                if (answer.ResultCode is ResultCodes.RESULT_NO_SUCH_USER or ResultCodes.RESULT_INVALID_TOKEN) ForgetLogin();
                Refuse();
                break;
        }
    }

    private void FindTogether(Response answer, int times)
    {
        var isSameDevice = answer.LastDeviceId == UserIdHelper.Instance.DeviceId;
        SyncFullCommand.IsAnotherAhead = !isSameDevice;
        if (isSameDevice && times < MostOutOfSync)
        {
            // an answer got lost on its way: the same commands once more, with the number that the backend expects
            FastPropertiesHelper.Instance.SyncId = answer.SyncId;
            BackendCaller.Instance.Send(commands, times);
            return;
        }
        Refuse();
        if (!isSameDevice && times < MostOutOfSync) BackendCaller.Instance.Send([new SyncFullCommand()], times);
    }

    /// <summary>Nothing of it was done. Where the way to the backend ends may tell those who look into it why.</summary>
    private void Refuse()
    {
        Fail(mayBeDone: false);
        if (Time.Running - _traced.Value < TraceSeconds || !Uri.TryCreate(BackendCaller.AddressOf(""), UriKind.Absolute, out var backend)) return;
        _traced.Value = Time.Running;
        HalyardNativeTools.Instance.StartTraceroute(backend.Host);
    }

    /// <summary>The next request logs in again. The account that this brings knows nothing, so it is told all that the device has.</summary>
    private static void ForgetLogin()
    {
        LogManager.Error(LogTags.BackendRequestHandler, "The backend does not accept the login of user {0}.", UserIdHelper.Instance.UserId);
        UserIdHelper.Instance.UserId = 0;
        UserIdHelper.Instance.Token = null;
        LevelHelper.Instance.MarkUnsynced();
        InventoryDao.Instance.MarkInventories(synced: false);
        ChestHelper.Instance.MarkUnsynced();
    }

    private IEnumerator<Wait> WipeProgress()
    {
        yield return Wait.While(static () => HalyardSceneManager.IsBusy);
        yield return Wait.Frame;
        // several requests can have been under way, and the player has begun anew since
        if (UserIdHelper.Instance.UserId != _user) yield break;
        ResetManager.WipeAll();
        LifeStatusHelper.Instance.Refill();
        World.Current.Scenes.Load(HalyardSceneManager.FirstScene);
    }
}
