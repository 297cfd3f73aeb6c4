using Lumo.Game.Backend;
using Lumo.Game.Reports;

namespace Lumo.Game.Events;

/// <summary>Ends a star tournament for the player, who takes what the rank has brought.</summary>
/// <param name="asksForEvents">Asks for new events as well, because this one is over.</param>
public sealed class StarTournamentRewardsDialog(bool asksForEvents) : StarTournamentDialog
{
    private ResultPanel _result = null!;
    private RewardClaim _claim = null!;

    public static void Show(bool asksForEvents = false) => DialogManager.Instance.ShowDialog(
        new Template("StarTournamentRewardsDialog", () => new StarTournamentRewardsDialog(asksForEvents).Build()));

    public override bool CanHandleBackButton() => false;
    public override bool CanCloseOnBlackPanelTouch() => false;

    protected override void OnStart()
    {
        if (Tournament == null) return;
        var status = new StGetStatusCommand(Tournament.GroupId, withList: true, OnCommandResponse);
        if (asksForEvents) BackendCaller.Instance.Send(new GetEventsCommand(), status);
        else BackendCaller.Instance.Send(status);
    }

    private void OnCommandResponse(bool success)
    {
        if (this == null || !CreateLeaderboard()) return;
        _result.Show(Rank, Reward);
        if (success) _claim.Offer(Rank, Tournament is { Status: StarTournamentStatus.Joined, Duration: 0 } ? Reward : null);
    }

    private void Report() => EventSender.Listener?.Hear(EventReports.StarTournamentClaim(Tournament!.EventId, Tournament.Rank, Reward));

    private SceneObject Build()
    {
        var room = new TallDialog(this, ResultPanel.Height, foot: 1.4f);
        _result = ResultPanel.Build(room, Term.YourRank);
        _claim = new RewardClaim(this, room.Foot, Tournament, Report);
        return Build(room, _result.Object, _claim.Button);
    }
}
