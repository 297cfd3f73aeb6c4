using Lumo.Game.Data;

namespace Lumo.Game.Events;

/// <summary>The button that ends a tournament for the player: it takes the reward or, without one, just goes on. Either way the dialog closes.</summary>
public sealed class RewardClaim
{
    private readonly OnCloseCallbackDialog _dialog;
    private readonly TournamentEventManager? _tournament;
    private readonly Action _report;
    private readonly SceneObject _loading = LoadingIndicator.Build();
    private RankReward? _reward;
    private int _rank, _coins;
    private bool _isReady;

    /// <param name="dialog">Closes by this button alone.</param>
    /// <param name="at">Middle of the button.</param>
    /// <param name="tournament">Null when there is none any more.</param>
    /// <param name="report">Tells that the player has ended it.</param>
    public RewardClaim(OnCloseCallbackDialog dialog, Vector2 at, TournamentEventManager? tournament, Action report)
    {
        (_dialog, _tournament, _report) = (dialog, tournament, report);
        Button = PushButton.Build("", ButtonLook.Mint, at, 4.2f, Click);
        Button.Get<PushButton>()!.Caption.Object.Add(_loading);
        Caption = Term.Continue;
        dialog.SetOnDialogClosedCallback(() => ClaimedReward.Fly(_coins));
    }

    public SceneObject Button { get; }

    private string Caption
    {
        set => Button.Get<PushButton>()!.Caption.Words = Localization.Get(value);
    }

    /// <summary>The ranking is up to date, so that rewards can be given by it.</summary>
    /// <param name="rank">That of the player, or of the team.</param>
    /// <param name="reward">What waits for the player, or null.</param>
    public void Offer(int rank, RankReward? reward)
    {
        (_rank, _reward, _isReady) = (rank, reward, true);
        Caption = reward == null ? Term.Continue : Term.Claim;
    }

    private void Click()
    {
        if (_reward != null)
        {
            ShowWaiting();
            _tournament!.ClaimRewards(_reward, End);
            return;
        }
        if (!_isReady) Neighbours.Map.ShowError(Term.Error_Connection);
        else if (_tournament is { Duration: 0 })
        {
            _tournament.ContinueRewards(_rank);
            _report();
        }
        _dialog.Close();
    }

    /// <summary>The backend thinks about it.</summary>
    private void ShowWaiting()
    {
        var button = Button.Get<PushButton>()!;
        button.DisableButton();
        button.Caption.Words = "";
        _loading.Active = true;
        _dialog.DisableColliders();
    }

    private void End(bool success)
    {
        // the map can have been loaded anew meanwhile, and with it the dialog is gone
        var isThere = _dialog != null;
        if (success) _coins = ClaimedReward.Give(_reward, isThere);
        else Neighbours.Map.ShowError(Term.Error_Connection);
        if (isThere) DialogManager.Instance.CloseDialog(_dialog, isForce: true);
        if (success) _report();
    }
}
