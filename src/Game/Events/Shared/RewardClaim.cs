using Lumo.Game.Data;

namespace Lumo.Game.Events;

/// <summary>The button that ends an event for the player: it takes the reward or, without one, just goes on. Either way the dialog closes.</summary>
public sealed class RewardClaim
{
    private readonly SimpleDialog _dialog;
    private RankReward? _reward;
    private bool _isReady;
    private int _coins;

    /// <param name="dialog">Closes by this button alone.</param>
    /// <param name="at">Middle of the button.</param>
    public RewardClaim(SimpleDialog dialog, Vector2 at)
    {
        _dialog = dialog;
        Button = PushButton.Build("", ButtonLook.Mint, at, 4.2f, Click);
        Caption = Term.Continue;
    }

    /// <summary>Asks the backend for the reward, and tells whether it agrees.</summary>
    public required Action<RankReward, Action<bool>> Claim { private get; init; }

    /// <summary>Ends the event without a reward.</summary>
    public required Action GoOn { private get; init; }

    /// <summary>Called once the reward belongs to the player.</summary>
    public required Action Claimed { private get; init; }

    public SceneObject Button { get; }

    private string Caption
    {
        set => Button.Get<PushButton>()!.Caption.Words = Localization.Get(value);
    }

    /// <summary>The ranking is up to date, so that rewards can be given by it.</summary>
    /// <param name="reward">What waits for the player, or null.</param>
    public void Offer(RankReward? reward)
    {
        (_reward, _isReady) = (reward, true);
        Caption = reward == null ? Term.Continue : Term.Claim;
    }

    /// <summary>To be called when the dialog has closed: coins fly to their counter.</summary>
    public void Fly() => ClaimedReward.Fly(_coins);

    private void Click()
    {
        if (_isReady && _reward != null)
        {
            Button.Get<PushButton>()!.DisableButton();
            Claim(_reward, End);
            return;
        }
        if (_isReady) GoOn();
        else Neighbours.Map.ShowError(Term.Error_Connection);
        _dialog.Close();
    }

    private void End(bool success)
    {
        // the map can have been loaded anew meanwhile, and with it the dialog is gone
        var isThere = _dialog != null;
        if (success) _coins = ClaimedReward.Give(_reward, isThere);
        else Neighbours.Map.ShowError(Term.Error_Connection);
        if (isThere) DialogManager.Instance.CloseDialog(_dialog, isForce: true);
        if (success) Claimed();
    }
}
