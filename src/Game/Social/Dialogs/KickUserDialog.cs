using Lumo.Game.Events;

namespace Lumo.Game.Social;

/// <summary>Asks the leader whether a member really has to go.</summary>
public sealed class KickUserDialog : TeamQuestionDialog
{
    public static void Show(long userId, string nick) => DialogManager.Instance.ShowDialog(new Template("KickUserDialog", () =>
    {
        var question = Localization.Get(Term.KickMemberQuestion, nick);
        if (GeneralEventManager.Instance.TeamTournament != null) question += "\n" + Localization.Get(Term.KickMemberWarning);
        return new KickUserDialog().Build(Term.Kick, Art.Ui.Team, question, Term.Kick, () => SocialHelper.Instance?.Members.RequestKick(userId));
    }));
}
