using System.Text.Json;
using Lumo.Game.Backend;
using Lumo.Game.Data;
using Lumo.Game.Events;
using Lumo.Game.Reports;

namespace Lumo.Game.Social;

/// <summary>The player leaves the team.</summary>
public sealed class LeaveTeamAction : OneAction
{
    internal LeaveTeamAction(SocialHelper helper) : base(helper, needsUser: true)
    {
        Session.OnAnswer("response-leave-team", OnAnswer);
        Session.On("do-be-kicked", arguments => LeaveUser(new SocialUser(arguments.FirstOrDefault()), isKicked: true));
    }

    public void Begin() => Begin(() => Session.Emit("request-leave-team"));

    /// <summary>Forgets what the game keeps about the player's team, also in the events of teams.</summary>
    /// <param name="isPlayersWish">The player can't take part in a running tournament with another team.</param>
    internal static void ForgetTeam(bool isPlayersWish)
    {
        GeneralEventManager.Instance.TeamChest?.LeaveTeam();
        if (GeneralEventManager.Instance.TeamTournament is { } tournament)
            tournament.LeaveTeam(disabled: isPlayersWish && tournament.Status > TeamTournamentStatus.Open);
        UserIdHelper.Instance.UpdateUserTeam(0, "", 0);
    }

    protected override void Succeed(JsonElement payload) => LeaveUser(new SocialUser(payload), isKicked: false);

    protected override void Fail(SocialError? error)
    {
        if (!TryOtherHost(error)) base.Fail(error);
    }

    /// <param name="user">The player without a team.</param>
    /// <param name="isKicked">The others wanted it.</param>
    private void LeaveUser(SocialUser user, bool isKicked)
    {
        if (Session.JoinedTeam is { } team)
        {
            EventSender.Listener?.Hear(TeamReports.Leave(team, isKicked));
            Leaderboards.Move(team, comes: false);
            BackendCaller.Instance.Send(new TeamChangeCommand(TeamChange.Leave, UserIdHelper.Instance.UserId, team.Id));
        }
        ForgetTeam(isPlayersWish: true);
        Session.CurrentSocialUser = user;
        Session.JoinedTeam = null;
        Helper.Chat.Clear();
        Helper.SwitchState(SocialState.NotJoinedToAnyTeam);
    }
}
