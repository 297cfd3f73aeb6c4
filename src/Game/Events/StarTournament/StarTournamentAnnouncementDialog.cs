namespace Lumo.Game.Events;

/// <summary>Tells of a star tournament that the player has yet to enter.</summary>
public sealed class StarTournamentAnnouncementDialog : AnnouncementDialog
{
    public static void Show() => DialogManager.Instance.ShowDialog(new Template("StarTournamentAnnouncementDialog", static () => new StarTournamentAnnouncementDialog()
        .Build(Term.StarTournament, Art.Ui.StarTournament, Localization.Get(Term.StarTournamentAnnouncement), Term.Continue)));
}
