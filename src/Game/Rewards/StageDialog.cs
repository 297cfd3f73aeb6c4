using Lumo.Game.Data;

namespace Lumo.Game.Rewards;

/// <summary>
/// Has the whole screen to itself and goes its own course, in place of popping up. Another dialog over it doesn't hold that
/// up, so nothing is lost between two of its steps. It fades when it closes.
/// </summary>
public abstract class StageDialog : FullscreenDialog
{
    private const float FadeSeconds = 0.25f;
    private const int MostCoinsToSee = 15;

    private bool _hasBegun, _closes;

    /// <summary>All that happens on it.</summary>
    protected abstract IEnumerator<Wait> Play();

    public override void PlayDialogInAnimation()
    {
        EnableColliders();
        if (_hasBegun) return;
        _hasBegun = true;
        Object.Active = true;
        PutMiddle();
        Run(Play());
    }

    /// <summary>Another dialog that lies over it stays.</summary>
    public override void Close()
    {
        _closes = true;
        DialogManager.Instance.CloseDialog(this, isForce: true);
    }

    public override Sequence? PlayDialogOutAnimation()
    {
        DisableColliders();
        if (!_closes) return null;
        var leaving = new Sequence().Of(Object);
        foreach (var visual in Object.CollectBelow<Visual>())
        {
            // one that still comes in turns back
            visual.KillTweens();
            leaving.Insert(0, visual.FadeTo(0, FadeSeconds));
        }
        return leaving.Call(HideSelf);
    }

    public override void PlayDialogOutFast() => DisableColliders();

    /// <summary>Shows a button when its time has come.</summary>
    protected static void PopUp(SceneObject button)
    {
        button.Active = true;
        button.LocalScale = Vector3.Zero;
        button.ScaleTo(1, 0.35f).Ease(Ease.OutBack);
    }

    /// <summary>Lets coins that were shown fly to their counter on the map.</summary>
    protected static void FlyCoins(int coins) => Neighbours.Map.FlyCoins(coins, MostCoinsToSee);
}
