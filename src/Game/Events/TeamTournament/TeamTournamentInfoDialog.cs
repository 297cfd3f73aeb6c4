namespace Lumo.Game.Events;

/// <summary>The team tournament while it runs, and for a day after the reward was taken.</summary>
public sealed class TeamTournamentInfoDialog : TeamTournamentDialog
{
    private ResultPanel? _result;

    public static void Show() => DialogManager.Instance.ShowDialog(new Template("TeamTournamentInfoDialog", static () => new TeamTournamentInfoDialog().Build()));

    protected override void ListsCreated(bool success) => _result?.Show(TeamRank, Tournament!.IsUserDisabled ? null : Reward, RewardedRanks);

    private SceneObject Build()
    {
        var room = new TallDialog(this, EventBanner.Height);
        if (Tournament is not { Status: TeamTournamentStatus.Finished })
            return Build(room, EventBanner.Build(room, Art.Ui.TeamTournament, Term.TeamTournamentMessage, () => Tournament?.Duration ?? 0));
        _result = ResultPanel.Build(room, Term.TeamTournamentRank);
        return Build(room, _result.Object);
    }
}
