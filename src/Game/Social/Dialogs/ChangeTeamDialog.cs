using Lumo.Game.Data;

namespace Lumo.Game.Social;

/// <summary>Asks whether the player really wants another team.</summary>
public sealed class ChangeTeamDialog : TeamQuestionDialog
{
    /// <param name="name">Of the new team.</param>
    /// <param name="badge">Of the new team.</param>
    /// <param name="act">Changes the team.</param>
    public static void Show(string name, string? badge, Action act) => DialogManager.Instance.ShowDialog(new Template("ChangeTeamDialog", () =>
        new ChangeTeamDialog().Build(Term.ChangeTeam, Badges.GetBadge(badge),
            Localization.Get(Term.ChangeTeamQuestion, UserIdHelper.Instance.TeamName, name) + LeaveTeamDialog.Warning, Term.Change, act)));
}
