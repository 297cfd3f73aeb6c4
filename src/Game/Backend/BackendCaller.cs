using Lumo.Game.Core.Net;
using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Backend;

/// <summary>
/// The way to the backend. One request is under way at a time, in the order in which they were given, and a player whom the
/// backend doesn't know yet is logged in first. Without a backend every command fails at once.
/// </summary>
public sealed class BackendCaller
{
    internal const string ProtobufType = "application/x-protobuf";

    /// <summary>Seconds after which nobody waits for a request or a login any more that was never answered.</summary>
    private const float Patience = 30;

    /// <summary>Seconds from which on a request goes where long ones are served.</summary>
    private const int LongTimeout = 12;

    private const int LeastTimeout = 10, ConnectTimeout = 5;

    private static readonly WorldValue<BackendCaller> _instance = new(static () => new BackendCaller());

    private float _requestStarted = float.NegativeInfinity, _loginStarted = float.NegativeInfinity;

    private BackendCaller() { }

    public static BackendCaller Instance => _instance.Value;

    public static bool Exists => Address.Length > 0;

    /// <summary>Whether there is a backend and a network to reach it.</summary>
    public static bool IsThereConnection => ServiceAddresses.CanReach(Address);

    private static string Address => ServiceAddresses.Current.Backend;

    internal static string AddressOf(string what) => $"{Address.TrimEnd('/')}/{what}";

    /// <summary>Null for what can't be read, as the log says then.</summary>
    internal static T? Read<T>(byte[] message, LogTags tag)
        where T : Message, new()
    {
        try
        {
            return BackendSerializer.Read<T>(message);
        }
        catch (DamagedMessageException e)
        {
            LogManager.Error(tag, "{0} can't be read. {1}", typeof(T).Name, e.Message);
            return null;
        }
    }

    /// <summary>Sends commands together. Each hears how it went; nobody waits here.</summary>
    public void Send(params List<Command> commands) => Send(commands, outOfSync: 0);

    /// <param name="outOfSync">How often in a row the backend has said that the game is behind it.</param>
    internal void Send(List<Command> commands, int outOfSync)
    {
        var batch = new BackendRequestHandler(commands, outOfSync);
        if (IsThereConnection) Routine.InWorld(WaitAndPerformSend(batch));
        else batch.Fail(mayBeDone: false);
    }

    /// <summary>The request that was under way has ended.</summary>
    internal void RequestEnded() => _requestStarted = float.NegativeInfinity;

    /// <summary>The login that was under way has ended, and the account that it has found is loaded.</summary>
    internal void LoginEnded() => _loginStarted = float.NegativeInfinity;

    private IEnumerator<Wait> LoginAndThenSend(BackendRequestHandler batch)
    {
        // perhaps the cloud knows who the player is
        yield return Wait.While(() => !CloudService.IsReady || IsRecent(_loginStarted));
        if (UserIdHelper.Instance.UserId == 0)
        {
            _loginStarted = Time.Running;
            batch = new BackendRequestHandler([new LoginCommand(batch)], batch.OutOfSync);
        }
        yield return Wait.For(WaitAndPerformSend(batch));
    }

    private IEnumerator<Wait> WaitAndPerformSend(BackendRequestHandler batch)
    {
        // an account that a login has found is loaded before anybody tells it what this device has
        yield return Wait.While(() => IsRecent(_requestStarted) || IsRecent(_loginStarted) && batch.Commands is not [LoginCommand or SyncFullCommand]);
        if (UserIdHelper.Instance.UserId == 0 && batch.Commands is not [LoginCommand])
        {
            // a new player, or one whom the request before this one has cost the account
            Routine.InWorld(LoginAndThenSend(batch));
            yield break;
        }
        try
        {
            PerformSend(batch);
        }
        catch (Exception e)
        {
            World.Current.Report(e);
            batch.Fail(mayBeDone: false);
        }
    }

    private void PerformSend(BackendRequestHandler batch)
    {
        var commands = batch.Commands;
        commands.RemoveAll(static command => !command.IsValid());
        if (commands.Count == 0) return;
        for (var i = 0; i < commands.Count; i++) commands[i].Id = i;
        var timeout = Math.Max(LeastTimeout, commands.Max(static command => command.Timeout));
        new HttpRequest(HttpMethod.Post, AddressOf(timeout < LongTimeout ? "command" : "lcommand"), batch.OnRequestFinished)
        {
            Content = new ByteArrayContent(BackendSerializer.Write(Compose(commands))) { Headers = { ContentType = new(ProtobufType) } },
            ConnectTimeout = ConnectTimeout,
            Timeout = timeout,
            Headers = { ["Accept"] = ProtobufType },
        }.Send();
        _requestStarted = Time.Running;
    }

    private static Request Compose(List<Command> commands)
    {
        var user = UserIdHelper.Instance;
        var request = new Request { SyncId = FastPropertiesHelper.Instance.SyncId, DeviceId = user.DeviceId, VersionNo = GameVersionManager.Version };
        // after the device was named: one of them may give it another name, from the next request on
        request.Messages.AddRange(commands.Select(static command => command.Write()));
        if (user.UserId <= 0) return request;
        request.User = new UserMetaData { UserId = user.UserId, Token = user.Token ?? "" };
        if (user.IsConnectedToFb()) (request.User.FbId, request.User.FbToken) = (user.FacebookId ?? "", user.FacebookToken ?? "");
        return request;
    }

    private static bool IsRecent(float started) => Time.Running - started < Patience;
}
