using System.Text.Json;
using Lumo.Game.Backend;
using Lumo.Game.Core.Net;
using Lumo.Game.Data;
using Lumo.Game.Reports;

namespace Lumo.Game.Social;

/// <summary>
/// The player's line to the service for teams. It finds the right server, logs the player in whenever a connection has come
/// about, and knows who the player is there and in which team.
/// </summary>
public sealed class SocialSession(SocialHelper helper)
{
    /// <summary>
    /// Seconds without a connection after which the game asks whether somebody works on the service. After as many again it
    /// gives up.
    /// </summary>
    private const float Patience = 5;

    /// <summary>Connections to the team's own server before another one is tried.</summary>
    private const int MostReconnects = 2;

    private const string Path = "/socket.io/";

    private readonly Dictionary<string, Action<JsonElement[]>> _handlers = [];
    private SocketClient? _socket;
    private string _address = "";
    private string? _lastError;
    private int _errors, _reconnects;
    private bool _changingHost, _hasClosed, _hasAskedForStatus, _isInMaintenance;

    /// <summary>Whether there is such a service at all.</summary>
    public static bool Exists => AnyAddress.Length > 0;

    /// <summary>Whether there is a network to reach it.</summary>
    public static bool IsReachable => ServiceAddresses.CanReach(AnyAddress);

    public bool IsConnected => _socket is { IsConnected: true };

    /// <summary>The service has accepted the player on this connection.</summary>
    public bool IsAuthenticated { get; internal set; }

    /// <summary>Null for a player who has no name there yet.</summary>
    public SocialUser? CurrentSocialUser { get; internal set; }

    public Team? JoinedTeam { get; set; }

    /// <summary>The server to which the service has sent the game last.</summary>
    public string? LatestHost { get; private set; }

    /// <summary>It can only be used where there is one.</summary>
    private static bool UsesDoor =>
        ServiceAddresses.Current is { TeamsDoor.Length: > 0 } services && (ServerSwitches.SingleConnectionEndpoint || services.Teams.Count == 0);

    private static string AnyAddress => UsesDoor ? ServiceAddresses.Current.TeamsDoor : ServiceAddresses.Current.Teams.FirstOrDefault("");

    // ---- events

    /// <summary>Names who takes an event of the service.</summary>
    internal void On(string name, Action<JsonElement[]> handler) => _handlers.Add(name, handler);

    /// <summary>The same for an answer.</summary>
    internal void OnAnswer(string name, Action<SocialAnswer> handler) => On(name, arguments => handler(SocialAnswer.Read(arguments)));

    internal void Emit(string name, params ReadOnlySpan<object> arguments) => _socket?.Emit(name, arguments);

    /// <summary>One event that can't be read is no reason to miss the others.</summary>
    private void Receive(string name, JsonElement[] arguments)
    {
        try
        {
            if (_handlers.TryGetValue(name, out var handler)) handler(arguments);
        }
        catch (FormatException e)
        {
            LogManager.Error(LogTags.SocialSession, "The event {0} can't be read. {1}", name, e.Message);
        }
    }

    // ---- the connection

    /// <summary>The network is there, or has been away for a while.</summary>
    internal void UpdateInternet(bool isUp)
    {
        if (isUp && _socket == null && !_isInMaintenance) ConnectSmart();
        if (isUp) return;
        _changingHost = false;
        if (_socket != null) Close();
        else if (!_isInMaintenance) GiveUp();
    }

    /// <summary>Connects to the server of the player's team, or to any for a player without one.</summary>
    private void ConnectSmart()
    {
        var (services, user) = (ServiceAddresses.Current, UserIdHelper.Instance);
        var id = user.TeamId != 0 ? user.TeamId : user.UserId;
        if (UsesDoor) Connect(services.TeamsDoor + id);
        else if (user.TeamId != 0 && _reconnects < MostReconnects) Connect(WithPath(services.Teams[(int)(user.TeamId % services.Teams.Count)]));
        else
        {
            _reconnects = 0;
            Connect(WithPath(Chance.Looks.Pick(services.Teams)));
        }
    }

    /// <summary>Who names a server means the place where such servers listen.</summary>
    private static string WithPath(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var place) && place.AbsolutePath == "/" ? new Uri(place, Path).ToString() : address;

    /// <summary>Begins anew, so that the service sees the player as they are now.</summary>
    public void Reconnect()
    {
        if (_socket == null && !_isInMaintenance) return;
        Close();
        _reconnects++;
        ConnectSmart();
        helper.SwitchState(SocialState.Loading);
    }

    /// <summary>Goes on at another server, which has the team.</summary>
    /// <param name="host">As the service names it.</param>
    internal void ChangeHost(string host)
    {
        LatestHost = host;
        _changingHost = true;
        Close();
        Connect($"{new Uri(_address).Scheme}://{host}{Path}");
    }

    /// <summary>Ends the connection. All that depends on it has ended when this returns.</summary>
    private void Close()
    {
        if (_socket == null) return;
        _hasClosed = true;
        _socket.Close();
        _socket = null;
        OnDisconnect();
    }

    /// <summary>The map is gone, and nobody needs to hear of anything any more.</summary>
    internal void End() => _socket?.Close();

    /// <summary>The player is back. Perhaps the service is, too.</summary>
    internal void OnApplicationResumed()
    {
        if (_isInMaintenance) Reconnect();
        _isInMaintenance = _hasAskedForStatus = false;
    }

    private void Connect(string address)
    {
        _address = address;
        _errors = 0;
        _socket = new SocketClient(address) { Connected = OnConnect, Disconnected = OnDisconnect, Failed = OnError, Received = Receive };
        _socket.Open();
        Routine.InScene(ConnectionMonitor(_socket));
    }

    private void OnConnect() => _changingHost = _isInMaintenance = _hasAskedForStatus = false;

    private void OnDisconnect()
    {
        if (!_changingHost) helper.SwitchState(SocialState.NoConnection);
        (CurrentSocialUser, JoinedTeam, IsAuthenticated) = (null, null, false);
        helper.Disconnected();
        if (!_hasClosed && !SocialHelper.JustAfterFocusIn) EventSender.Listener?.HearWithPing(TeamReports.SocketDisconnected(_lastError));
    }

    private void OnError(string reason)
    {
        _lastError = reason;
        LogManager.Warning(LogTags.SocketHelper, "Socket error: {0}", reason);
        if (_errors++ > 0) GiveUp();
        else EventSender.Listener?.HearWithPing(TeamReports.SocketConnectionError(reason));
    }

    /// <summary>Nobody has to wait for a connection that doesn't come about.</summary>
    private void GiveUp()
    {
        helper.SwitchState(SocialState.NoConnection);
        helper.Disconnected();
    }

    private IEnumerator<Wait> ConnectionMonitor(SocketClient socket)
    {
        yield return Wait.RealSeconds(Patience);
        if (IsConnected || _socket != socket) yield break;
        if (!_hasAskedForStatus && ServiceAddresses.Current.TeamsStatus is { Length: > 0 } status)
        {
            _hasAskedForStatus = true;
            new HttpRequest(HttpMethod.Get, status, OnStatus).Send();
        }
        yield return Wait.RealSeconds(Patience);
        if (!IsConnected && _socket == socket) GiveUp();
    }

    private void OnStatus(HttpRequest request, HttpResponse? response)
    {
        // who has connected in the meantime knows better
        if (helper.Destroyed || IsConnected) return;
        if (response is not { IsSuccess: true } || !response.Text.Contains("\"error\":99", StringComparison.Ordinal)) return;
        Close();
        _isInMaintenance = true;
        helper.SwitchState(SocialState.Maintenance);
    }
}
