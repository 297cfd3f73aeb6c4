using Lumo.Game.Data;

namespace Lumo.Game.Events;

/// <summary>Tells a player without a team of the chests that teams fill.</summary>
public sealed class TeamChestJoinTeamDialog : AnnouncementDialog
{
    public static void Show() => DialogManager.Instance.ShowDialog(new Template("TeamChestJoinTeamDialog", static () => new TeamChestJoinTeamDialog()
        .Build(Term.TeamChest, Art.Ui.TeamChest, Localization.Get(Term.TeamChestJoin), Term.Join, Neighbours.Map.ShowTeams)));
}
