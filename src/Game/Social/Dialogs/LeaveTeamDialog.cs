using Lumo.Game.Events;

namespace Lumo.Game.Social;

/// <summary>Asks whether the player really wants to leave the team.</summary>
public sealed class LeaveTeamDialog : TeamQuestionDialog
{
    /// <summary>What leaving costs a player whose team is in a tournament; empty for others.</summary>
    internal static string Warning =>
        GeneralEventManager.Instance.TeamTournament is { Status: TeamTournamentStatus.Joined } ? "\n" + Localization.Get(Term.LeaveTeamWarning) : "";

    public static void Show() => DialogManager.Instance.ShowDialog(new Template("LeaveTeamDialog", static () =>
        new LeaveTeamDialog().Build(Term.LeaveTeam, Art.Ui.HeartBroken, Localization.Get(Term.LeaveTeamQuestion) + Warning, Term.Leave,
            static () => SocialHelper.Instance?.Leave.Begin())));
}
