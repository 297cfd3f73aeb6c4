using Lumo.Game.Backend;
using Lumo.Game.Data;
using Lumo.Game.Events;
using Lumo.Game.Reports;

namespace Lumo.Game.Social;

/// <summary>Asks players for a name who take part in the star tournament without one, and shows them there with it.</summary>
public sealed class StarTournamentCreateUserDialog : NickDialog
{
    public static void Show() => DialogManager.Instance.ShowDialog(new Template("StarTournamentCreateUserDialog", static () => new StarTournamentCreateUserDialog().Build(Term.LeagueNicknameMessage)));

    protected override void Take(string nick)
    {
        DisableColliders();
        BackendCaller.Instance.Send(new CreateSocialUserCommand(nick, error => Answered(nick, isAccepted: error == 0)));
    }

    private void Answered(string nick, bool isAccepted)
    {
        if (isAccepted)
        {
            EventSender.Listener?.Hear(EventReports.StarTournamentNickname(nick));
            UserIdHelper.Instance.UpdateNickName(nick);
            Neighbours.Teams.RefreshUser();
        }
        // the map can have been loaded anew meanwhile, and with it the dialog is gone
        if (this == null) return;
        if (isAccepted)
        {
            CloseAndThen(static () => StarTournamentInfoDialog.Show(nameless: Show));
            return;
        }
        EnableColliders();
        Neighbours.Map.ShowError(Term.Error_Connection);
    }
}
