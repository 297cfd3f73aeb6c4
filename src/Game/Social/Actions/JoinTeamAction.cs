using System.Text.Json;
using Lumo.Game.Backend;
using Lumo.Game.Data;
using Lumo.Game.Events;
using Lumo.Game.Reports;

namespace Lumo.Game.Social;

/// <summary>
/// Brings the player to a team. Members go the same way whenever the game has connected: the answer is all that they see of
/// their team.
/// </summary>
public sealed class JoinTeamAction : OneAction
{
    private const string PendingKey = "social_team_", JoinedKey = "JoinTeam";

    private long _teamId;
    private JoinType _type;
    private Referral? _referral;
    private SuggestedTeam? _team;

    /// <summary>Brings the player to the team that has let them in while they were asking another one.</summary>
    private Action? _goHome;

    internal JoinTeamAction(SocialHelper helper) : base(helper, needsUser: true)
    {
        Session.OnAnswer("response-join-team", OnAnswer);
        Session.On("do-inform-can-join", OnDoInformCanJoin);
    }

    /// <summary>A closed team has been asked or has answered.</summary>
    public event Action? PendingChanged;

    /// <summary>Why the service didn't want the last one; null when it did, or has not answered.</summary>
    public SocialErrorNo? Refusal { get; private set; }

    /// <summary>The closed team has yet to answer the player.</summary>
    public static bool IsPending(long teamId) => OnceDataHelper.Instance.IsCompleted(KeyOf(teamId));

    /// <param name="teamId">The team.</param>
    /// <param name="type">Why.</param>
    /// <param name="referral">Where the player has found it.</param>
    /// <param name="team">What is known of it.</param>
    public void Begin(long teamId, JoinType type = JoinType.Return, Referral? referral = null, SuggestedTeam? team = null)
    {
        if (IsRunning) return;
        (_teamId, _type, _referral, _team, Refusal, _goHome) = (teamId, type, referral, team, null, null);
        Begin(() =>
        {
            Helper.Chat.Clear();
            Session.Emit("request-join-team", _teamId, UserModule.Level);
        });
    }

    /// <summary>The same for a team that has let the player in already. It may have to wait for what another one says.</summary>
    internal void Come(long teamId, JoinType type, Referral? referral = null)
    {
        if (IsRunning && teamId != _teamId) _goHome = () => Begin(teamId, type, referral);
        else Begin(teamId, type, referral);
    }

    /// <summary>A closed team doesn't want the player.</summary>
    internal void Rejected(long teamId)
    {
        OnceDataHelper.Instance.Remove(KeyOf(teamId));
        PendingChanged?.Invoke();
        EventSender.Listener?.Hear(TeamReports.Respond(teamId, accepts: false));
    }

    protected override void Succeed(JsonElement payload)
    {
        var data = new JoinData(payload);
        var team = data.CurrentTeam;
        var properties = FastPropertiesHelper.Instance;
        if (_type != JoinType.Return && (!properties.IsInSocialTeam || Session.JoinedTeam is { } former && former.Id != team.Id))
        {
            EventSender.Listener?.Hear(TeamReports.Join(team, _type, _referral));
            Milestones.TeamJoined();
            Leaderboards.Move(team, comes: true);
        }
        properties.IsInSocialTeam = true;
        MapLessons.Complete(MapLessons.KeySocial);
        OnceDataHelper.Instance.RemoveAllStartingWith(PendingKey);
        OnceDataHelper.Instance.CompleteKey(JoinedKey);
        team.BeginWeek(HalyardDateTime.GetServerWeek());

        var user = UserIdHelper.Instance;
        TellBackend(team);
        user.UpdateUserTeam(team.Id, team.Name, team.Members.Count);
        Session.JoinedTeam = team;
        Session.CurrentSocialUser!.TeamId = team.Id;
        if (Helper.User.TakeNews()) EventSender.Listener?.Hear(TeamReports.Nickname(Session.CurrentSocialUser, isFounder: _type == JoinType.Create));
        Helper.Members.RequestOnlineUsers();
        Helper.Lives.Joined(team, data.ServerTime);
        Helper.Chat.Load(data.Messages);
        Helper.SwitchState(SocialState.JoinedToTeam);
        Helper.Lives.RequestInbox();
    }

    protected override void Fail(SocialError? error)
    {
        Refusal = error?.ErrorNo;
        switch (Refusal)
        {
            case SocialErrorNo.OtherHost when TryOtherHost(error):
            // the service has an old level of the player
            case SocialErrorNo.LowLevel when UserModule.Level >= error!.Level && TryAgain(Helper.User.RequestUpdateMaxLevel):
                return;
            case SocialErrorNo.LowLevel when UserModule.Level < error!.Level:
                Neighbours.Map.ShowError(Term.Error_LowLevel);
                break;
            case SocialErrorNo.TeamFull:
                if (_referral == Referral.Suggested && _team != null)
                    EventSender.Listener?.Hear(TeamReports.SuggestedTeamFull(_team));
                Neighbours.Map.ShowError(Term.Error_TeamFull);
                break;
            case SocialErrorNo.Pending:
                OnceDataHelper.Instance.CompleteKey(KeyOf(_teamId));
                PendingChanged?.Invoke();
                EventSender.Listener?.Hear(TeamReports.Request(_teamId, _team));
                Neighbours.Map.ShowError(Term.Error_Pending);
                break;
            case SocialErrorNo.Rejected:
                Neighbours.Map.ShowError(Term.Error_Rejected);
                break;
            case SocialErrorNo.Kicked:
                Neighbours.Map.ShowError(Term.Error_Kicked);
                break;
            default:
                base.Fail(error);
                break;
        }
        if (Session.JoinedTeam != null) return;
        if (_goHome != null) _goHome();
        // a member whom the team doesn't know any more
        else Helper.SwitchState(SocialState.NotJoinedToAnyTeam);
    }

    private void TellBackend(Team team)
    {
        List<Command> commands = [];
        var highest = ServerInfoDataHelper.Instance.MaxLevel;
        long[] champions = [.. team.Members.Values.Where(member => member.MaxLevelReached >= highest).Select(static member => member.Id)];
        if (champions.Length > 0) commands.Add(Helper.Members.RequestScores(champions));
        var former = UserIdHelper.Instance.TeamId;
        if (former == 0 && GeneralEventManager.Instance.TeamChest is { } chest)
        {
            chest.LeaveTeam();
            commands.Add(new TcGetStatusCommand(team.Id, chest.EventId));
        }
        if (team.Id != former)
        {
            commands.Add(new TeamChangeCommand(TeamChange.Join, UserIdHelper.Instance.UserId, team.Id));
            if (GeneralEventManager.Instance.TeamTournament is { } tournament)
                commands.Add(new TtGetStatusCommand(tournament.EventId, tournament.GroupId, team.Id));
        }
        if (commands.Count > 0) BackendCaller.Instance.Send(commands);
    }

    /// <summary>A closed team wants the player.</summary>
    private void OnDoInformCanJoin(JsonElement[] arguments)
    {
        var teamId = arguments.FirstOrDefault().ToNumber();
        Helper.Run(ComeIfFree(teamId));
        EventSender.Listener?.Hear(TeamReports.Respond(teamId, accepts: true));
    }

    /// <summary>The player may have found or founded another team since, and stays there.</summary>
    private IEnumerator<Wait> ComeIfFree(long teamId)
    {
        while (Helper.Leave.IsRunning || Helper.Create.IsRunning) yield return Wait.Frame;
        if (Session.JoinedTeam is not { } own || own.Id == teamId) Come(teamId, JoinType.Accept, Referral.Search);
    }

    private static string KeyOf(long teamId) => PendingKey + teamId.ToString();
}
