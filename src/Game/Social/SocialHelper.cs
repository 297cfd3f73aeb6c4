using Lumo.Game.Data;

namespace Lumo.Game.Social;

/// <summary>
/// Everything about teams, for the pages and dialogs of the map. It connects to the service as long as the map is there, and
/// knows what the page of the teams has to show.
/// </summary>
public sealed class SocialHelper : Component, ITeams, IPaused
{
    /// <summary>The level that opens the teams.</summary>
    public const int FirstLevel = 20;

    /// <summary>Seconds after the player's return in which a lost connection may still come back without a word.</summary>
    private const float WaitFocusLoading = 4, Mercy = 5;

    private const float CheckInterval = 0.33f;
    private const int MostMissingChecks = 10;

    private static readonly WorldValue<SocialHelper?> _instance = new();

    private readonly OneAction[] _actions;
    private Routine? _noConnection;

    public SocialHelper()
    {
        Session = new SocialSession(this);
        User = new UserModule(this);
        Members = new Members(this);
        Lives = new Lives(this);
        Chat = new TeamChat(this);
        Change = new ChangeTeamAction(this);
        _actions =
        [
            Suggestions = new FetchTeamAction(this), Join = new JoinTeamAction(this), Leave = new LeaveTeamAction(this),
            Create = new CreateTeamAction(this), Search = new SearchTeamAction(this), Edit = new EditTeamAction(this),
        ];
    }

    /// <summary>The one of the map, or null on other scenes.</summary>
    public static SocialHelper? Instance => _instance.Value.OrNull();

    /// <summary>The page has something else to show.</summary>
    public event Action? StateChanged;

    /// <summary>Something is new about the player's team or its members.</summary>
    public event Action? TeamChanged;

    public SocialState State { get; private set; } = SocialState.Loading;

    /// <summary>The player waits for the service. Lists of teams wait for themselves.</summary>
    public bool IsLoading =>
        State == SocialState.Loading || _noConnection != null || Array.Exists(_actions, static action => action is { IsRunning: true } and not FindTeamsAction);

    public SocialSession Session { get; }
    public UserModule User { get; }
    public Members Members { get; }
    public Lives Lives { get; }
    public TeamChat Chat { get; }
    public ChatReports Reports { get; } = new();

    // ---- what the player can do

    public FetchTeamAction Suggestions { get; }
    public SearchTeamAction Search { get; }
    public JoinTeamAction Join { get; }
    public LeaveTeamAction Leave { get; }
    public CreateTeamAction Create { get; }
    public EditTeamAction Edit { get; }
    public ChangeTeamAction Change { get; }

    /// <summary>Whether this player can have a team.</summary>
    public static bool IsOpen => SocialSession.Exists && LevelHelper.Instance.GetHighestLevelUserWon() >= FirstLevel;

    /// <summary>The player has just come back, when connections are often lost.</summary>
    internal static bool JustAfterFocusIn => FocusListener.LastTimeFocused > 0 && Time.Seconds - FocusListener.LastTimeFocused < WaitFocusLoading;

    void ITeams.RefreshUser() => Session.Reconnect();

    long ITeams.Leader => Session.JoinedTeam?.Manager ?? 0;

    void ITeams.Show(long teamId, Referral referral) => TeamInfoJoinDialog.Show(teamId, referral);

    public void Paused(bool away)
    {
        if (!away) Session.OnApplicationResumed();
    }

    public void SwitchState(SocialState state)
    {
        _noConnection?.Stop();
        _noConnection = null;
        if (Destroyed) return;
        if (state == SocialState.NoConnection && JustAfterFocusIn)
        {
            _noConnection = Run(ShowNoConnection());
            return;
        }
        if (State == state) return;
        State = state;
        StateChanged?.Invoke();
    }

    internal void TellOfTeam() => TeamChanged?.Invoke();

    /// <summary>There is no connection: what waits for answers waits in vain.</summary>
    internal void Disconnected()
    {
        foreach (var action in _actions) action.Cancel();
    }

    protected override void OnWake()
    {
        _instance.Value = this;
        Neighbours.Teams = this;
    }

    protected override void OnStart()
    {
        if (LevelHelper.Instance.GetHighestLevelUserWon() < FirstLevel) SwitchState(SocialState.TooEarly);
        else if (!SocialSession.Exists) SwitchState(SocialState.NoConnection);
        else Run(InternetChecker());
    }

    protected override void OnDestroyed()
    {
        Neighbours.Teams = null;
        Session.End();
    }

    private IEnumerator<Wait> ShowNoConnection()
    {
        yield return Wait.RealSeconds(Mercy);
        _noConnection = null;
        SwitchState(SocialState.NoConnection);
    }

    private IEnumerator<Wait> InternetChecker()
    {
        // without an account nobody can log in
        if (UserIdHelper.Instance.UserId <= 0) SwitchState(SocialState.NoConnection);
        while (UserIdHelper.Instance.UserId <= 0) yield return Wait.Frame;
        SwitchState(SocialState.Loading);
        var missing = 0;
        while (true)
        {
            missing = SocialSession.IsReachable ? 0 : missing + 1;
            if (missing is 0 or > MostMissingChecks) Session.UpdateInternet(missing == 0);
            yield return Wait.Seconds(CheckInterval);
        }
    }
}
