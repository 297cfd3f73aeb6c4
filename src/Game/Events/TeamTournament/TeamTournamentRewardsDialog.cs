using Lumo.Game.Reports;

namespace Lumo.Game.Events;

/// <summary>Ends a team tournament for the player, who takes a share of what the team has won.</summary>
public sealed class TeamTournamentRewardsDialog : TeamTournamentDialog
{
    private ResultPanel _result = null!;
    private RewardClaim _claim = null!;

    public static void Show() => DialogManager.Instance.ShowDialog(new Template("TeamTournamentRewardDialog", static () => new TeamTournamentRewardsDialog().Build()));

    public override bool CanHandleBackButton() => false;
    public override bool CanCloseOnBlackPanelTouch() => false;

    protected override void ListsCreated(bool success)
    {
        _result.Show(TeamRank, Reward, RewardedRanks);
        if (success) _claim.Offer(TeamRank, Tournament is { ShouldShowClaimButton: true } ? Reward : null);
    }

    private void Report() => EventSender.Listener?.Hear(EventReports.TeamTournamentClaim(Tournament!.EventId, TeamRank, Tournament.RewardedMemberCount, Reward));

    private SceneObject Build()
    {
        var room = new TallDialog(this, ResultPanel.Height, foot: 1.4f);
        _result = ResultPanel.Build(room, Term.TeamTournamentRank);
        _claim = new RewardClaim(this, room.Foot, Tournament, Report);
        return Build(room, _result.Object, _claim.Button);
    }
}
