using Lumo.Game.Backend;
using Lumo.Game.Data;

namespace Lumo.Game.Events;

/// <summary>Tells of a team tournament that the player's team has yet to enter.</summary>
public sealed class TeamTournamentAnnouncementDialog : AnnouncementDialog
{
    public static void Show() => DialogManager.Instance.ShowDialog(new Template("TeamTournamentAnnouncementDialog", static () => new TeamTournamentAnnouncementDialog().Build()));

    protected override void OnStart()
    {
        if (GeneralEventManager.Instance.TeamTournament is { ShouldUpdateFromBackend: true } tournament)
            BackendCaller.Instance.Send(new TtGetStatusCommand(tournament.EventId, tournament.GroupId, UserIdHelper.Instance.TeamId));
    }

    private SceneObject Build()
    {
        if (!FastPropertiesHelper.Instance.IsInSocialTeam)
            return Build(Term.TeamTournament, Art.Ui.TeamTournament, Localization.Get(Term.TeamTournamentJoin), Term.Join, Neighbours.Map.ShowTeams);
        var limit = GeneralEventManager.Instance.TeamTournament?.Config.UserRewardLimit ?? 0;
        var message = UserIdHelper.Instance.TeamMemberCount >= limit
            ? Localization.Get(Term.TeamTournamentWinLevel)
            : Localization.Get(Term.TeamTournamentPlayerLimit, limit);
        return Build(Term.TeamTournament, Art.Ui.TeamTournament, message, Term.Continue);
    }
}
