using Lumo.Game.Backend;
using Lumo.Game.Data;
using Lumo.Game.Reports;

namespace Lumo.Game.Events;

/// <summary>Ends the champions league for the player, who takes what the rank has brought.</summary>
public sealed class CLRewardsDialog : FullscreenDialog
{
    private const float SecondsBeforeLoading = 0.5f;

    private readonly int _rank = ChampionsLeagueHelper.Instance.Rank;
    private readonly RankReward? _rewardItem;
    private readonly SceneObject _loadingIndicator = LoadingIndicator.Build();
    private RankingList _list = null!;
    private SceneObject _closeButton = null!;
    private Routine? _waiting;
    private int _coins;

    private CLRewardsDialog() => _rewardItem = ChampionsLeagueHelper.Instance.GetRewards()?.Of(_rank);

    /// <summary>Opens when the current dialog has closed.</summary>
    public static void Show() => DialogManager.Instance.ShowDialog(new Template("CLRewardsDialog", static () => new CLRewardsDialog().Build()), showAfterActiveIsClosed: true);

    /// <summary>Who can't reach the backend may leave, and comes back another time.</summary>
    public override bool CanHandleBackButton() => _closeButton is { Active: true };

    public void ClaimClicked()
    {
        DisableColliders();
        // nobody leaves before the answer, and is offered the same prize once more
        _closeButton.Active = false;
        _waiting = Run(WaitAndStartLoadingIndicator());
        var league = ChampionsLeagueHelper.Instance.LeagueId;
        BackendCaller.Instance.Send(new CLClaimCommand(league, PaidPrizes.Ask(ChampionsLeagueHelper.Name, league, _rank, _rewardItem, End)));
    }

    public override void OnDialogClosed()
    {
        ClaimedReward.Fly(_coins);
        base.OnDialogClosed();
    }

    protected override void OnStart() => Run(ShowRanking());

    /// <summary>Right after the start of the program the backend has yet to tell of the group.</summary>
    private IEnumerator<Wait> ShowRanking()
    {
        if (ChampionsLeagueHelper.Instance.Leaderboard == null) yield return Wait.Until(static () => ChampionsLeagueHelper.Instance.Leaderboard != null);
        _list.Show(LeagueRows.Read()!);
        _list.ScrollToOwn();
    }

    private void End(bool success)
    {
        // the map can have been loaded anew meanwhile, and with it the dialog is gone
        var isThere = this != null;
        if (success)
        {
            _coins = ClaimedReward.Give(_rewardItem, isThere);
            if (_rewardItem != null) EventSender.Listener?.Hear(EventReports.LeagueClaim(_rewardItem));
            ChampionsLeagueHelper.Instance.RewardsClaimed();
            Neighbours.Map.Refresh();
            if (isThere) DialogManager.Instance.CloseDialog(this, isForce: true);
            return;
        }
        if (!isThere) return;
        _waiting?.Stop();
        _loadingIndicator.Active = false;
        _closeButton.Active = true;
        EnableColliders();
        Neighbours.Map.ShowError(Term.Error_Connection);
    }

    private IEnumerator<Wait> WaitAndStartLoadingIndicator()
    {
        yield return Wait.Seconds(SecondsBeforeLoading);
        _loadingIndicator.Active = true;
    }

    private SceneObject Build()
    {
        var room = new TallDialog(this, ResultPanel.Height, foot: 1.4f);
        _list = RankingList.Build(room, LeagueRows.Columns);
        _closeButton = Kit.CloseButton(Close, room.Corner);
        _closeButton.Active = false;
        _loadingIndicator.LocalPosition = new(room.List, 0);
        var result = ResultPanel.Build(room, Term.YourRank);
        result.Show(_rank, _rewardItem);
        return room.Build((Title)Term.ChampionsLeague with { IsViolet = true },
            list: [LeaguePlace.Build(), _list.Object, _loadingIndicator],
            head: [result.Object, _closeButton],
            foot: [PushButton.Build(_rewardItem == null ? Term.Continue : Term.Claim, ButtonLook.Mint, room.Foot, 3.6f, ClaimClicked)]);
    }
}
