using Lumo.Game.Data;
using Lumo.Game.Gameplay;
using Lumo.Game.Reports;
using Lumo.Game.Store;

namespace Lumo.Game.Dialogs;

/// <summary>
/// Offers more moves for a level that has run out of them, each time with more special items. For some players one first
/// offer in so many is free. Who says no with crowns in hand is asked once more.
/// </summary>
public sealed class EgoDialog : SimpleDialog
{
    private const string KeyEgoCounter = "KeyEgoCounter";
    private const float InSeconds = 1.5f, ButtonsSeconds = 0.5f, OutSeconds = 0.6f, Overshoot = 0.8f, DarkSeconds = 0.5f, ContinueDelay = 0.2f;

    /// <summary>Reports don't tell later offers apart.</summary>
    private const int MostNamed = 5;

    private readonly Level _level;
    private readonly string _name;
    private readonly CoinPurchase _purchase;
    private Sequence? _inAnimation;
    private bool _isAccepted, _wasWarned;

    private EgoDialog(Level level, int offer)
    {
        _level = level;
        IsFree = offer == 1 && TakeFreeOffer();
        _name = $"EGO-{Math.Min(offer, MostNamed)}{(IsFree ? "-FREE" : "")}";
        _purchase = new CoinPurchase(StoreManager.GetExtraSteps(offer), _name, LogPage.Ego);
    }

    public bool IsFree { get; }
    public int Price => _purchase.Price;

    private static float Beyond => CameraHelper.Width * 1.5f;

    /// <param name="level">The level.</param>
    /// <param name="shown">Number of the offer in this level, from 1.</param>
    public static void Show(Level level, int shown)
    {
        if (AbDataHelper.Instance.GetMoveCountAccordingToAB() is > 0 and var moves) Level.ExtraMoveCountABValue = moves;
        AudioManager.PlayStinger(Stingers.StingerEndGameOfferIntro);
        var offer = Math.Min(shown, Level.OfferCount);
        DialogManager.Instance.ShowDialog(new Template("EgoDialog", () => EgoLook.Build(new EgoDialog(level, offer), offer)), showDarkBackground: false);
        DialogLibrary.Instance?.ShowDialogBackground(duration: DarkSeconds);
    }

    public override bool CanCloseOnBlackPanelTouch() => false;

    /// <summary>By the loss, or by a way to more coins.</summary>
    public override bool IsFollowed => !_isAccepted;

    public override void DialogCreated()
    {
        base.DialogCreated();
        Neighbours.Advertisements.ShowAD(AdMoment.Offer);
    }

    // ---- answers

    public void OnBuyClicked()
    {
        _isAccepted = _purchase.TryBuy();
        Close();
    }

    public void OnFreeClicked()
    {
        World.Current.Preferences.Set(KeyEgoCounter, 1);
        EventSender.Listener?.Hear(PlayerReports.Spending(_name, InventoryHelper.Instance.CachedCoin, 0, success: true, lifeRefillStatus: null));
        _isAccepted = true;
        Close();
    }

    public void FirstFreeRevive() => Neighbours.Advertisements.ShowWatchVideo(WatchVideoType.FirstFreeRevive, new(watched =>
    {
        if (watched && this != null) OnFreeClicked();
    }));

    public override void Close()
    {
        if (_isAccepted || _purchase.LacksCoins || _wasWarned || Neighbours.Events.CrownStage == 0) base.Close();
        else
        {
            _wasWarned = true;
            Object.GetBelow<CrownWarning>()!.Come();
        }
    }

    public override void OnDialogClosed()
    {
        if (_isAccepted) Continue();
        else if (_purchase.LacksCoins) _purchase.FindCoins(bought =>
        {
            BoosterManager.Instance?.UpdateBoosterCounts();
            if (bought) Continue();
            else PlayerLevelHost.Lose(_level);
        });
        else PlayerLevelHost.Lose(_level);
    }

    private void Continue()
    {
        AudioManager.PlayStinger(Stingers.StingerEndGameOfferAccepted, shouldPlaySong: true);
        _level.ContinueLevelAfterDelay(ContinueDelay);
    }

    /// <summary>Whether it is the turn of a free offer. It stays so until one is taken.</summary>
    private static bool TakeFreeOffer()
    {
        var interval = AbDataHelper.Instance.FreeEgoInterval();
        if (!AbDataHelper.Instance.IsFreeEgoABAvailable() || interval < 1) return false;
        var counter = World.Current.Preferences.GetInt(KeyEgoCounter);
        if (counter % interval == 0) return true;
        World.Current.Preferences.Set(KeyEgoCounter, counter + 1);
        return false;
    }

    // ---- from the left, and off to the right

    public override void PlayDialogInAnimation()
    {
        Object.Active = true;
        PutMiddle();
        Object.Position = Object.Position with { X = -Beyond };
        _inAnimation = new Sequence().Of(Object)
            .Append(Object.MoveXTo(0, InSeconds).Ease(Ease.OutBack, Overshoot))
            .CallAt(ButtonsSeconds, EnableColliders);
    }

    public override Sequence? PlayDialogOutAnimation()
    {
        _inAnimation?.Kill();
        DisableColliders();
        return new Sequence().Of(Object)
            .Append(Object.MoveXTo(Beyond, OutSeconds).Ease(Ease.InBack, Overshoot))
            .Call(() => Object.Active = false);
    }
}
