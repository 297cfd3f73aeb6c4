using Lumo.Game.Data;
using Lumo.Game.Reports;
using Lumo.Game.Store;

namespace Lumo.Game.Dialogs;

/// <summary>Counts down to the next life, and offers ways not to wait for it.</summary>
public sealed class OutOfLivesDialog : SimpleDialog
{
    /// <summary>What the player was about to do, for reports.</summary>
    public const string StatusPlay = "play", StatusTryAgain = "tryagain";

    /// <summary>For so long a hasty second tap doesn't buy anything.</summary>
    private const float SafeSeconds = 0.8f;

    private readonly string _refillStatus;
    private readonly Action _closed;
    private readonly CoinPurchase _refill;
    private readonly Text _lifeCount = Kit.Words(ButtonLook.Red.Ink, 12, 1.6f);
    private readonly Text _timeLeft = Kit.Words(Inks.Dark, 7, 3.2f);
    private readonly Text _title = new();
    private PushButton _refillButton = null!;
    private bool _isDismissed, _isFull;

    private OutOfLivesDialog(string refillStatus, Action closed)
    {
        _refillStatus = refillStatus;
        _closed = closed;
        _refill = new CoinPurchase(StoreManager.GetStoreData(InventoryItemType.Life), "Life", LogPage.OutOfLives, refillStatus);
    }

    /// <summary>Names what the player finds on the page with the lives.</summary>
    private static string WayToLives => InboxDAO.Instance.GetCount() > 0 ? Term.LivesWaiting : FastPropertiesHelper.Instance.IsInSocialTeam ? Term.AskFriends : Term.FindTeam;

    /// <param name="refillStatus">What the player was about to do.</param>
    /// <param name="closed">Called when it has closed, with or without a new life.</param>
    public static void Show(string refillStatus, Action closed) =>
        DialogManager.Instance.ShowDialog(new Template("OutOfLivesDialog", () => new OutOfLivesDialog(refillStatus, closed).Build()));

    // also when it comes back from under another dialog
    protected override void OnEnabled() => Run(CountDown());

    protected override void PlayedIn() => Run(OpenRefill());

    public void Refill()
    {
        _refill.TryBuy();
        Close();
    }

    public void WatchVideoAddLife() => Neighbours.Advertisements.ShowWatchVideo(WatchVideoType.MainNoLife, new(watched =>
    {
        if (!watched) return;
        Reward.Give(InventoryItemType.Life, 1);
        if (this != null) Dismiss();
    }));

    public void AskFriends()
    {
        Dismiss();
        Neighbours.Map.ShowLivesPage();
    }

    public override void OnDialogClosed()
    {
        base.OnDialogClosed();
        if (!_refill.LacksCoins) _closed();
        else _refill.FindCoins(bought =>
        {
            if (bought) _closed();
            else Show(_refillStatus, _closed);
        });
    }

    /// <summary>Closes it with all that waits below: the player goes elsewhere.</summary>
    private void Dismiss()
    {
        if (_isDismissed) return;
        _isDismissed = true;
        DialogManager.Instance.ClearStackWithoutAnimation();
        Close();
    }

    private IEnumerator<Wait> OpenRefill()
    {
        _refillButton.CanBeClicked = false;
        yield return Wait.Seconds(SafeSeconds);
        _refillButton.CanBeClicked = !_isFull;
    }

    private IEnumerator<Wait> CountDown()
    {
        while (true)
        {
            var (timeLeft, lives) = LifeStatusHelper.Instance.CurrentLifeData();
            _lifeCount.Words = lives.ToString();
            if (lives > 0) _title.Words = Localization.Get(Term.MoreLives);
            if (lives >= LifeStatusHelper.MaximumLifes) break;
            _timeLeft.Words = DateTimeExtensions.FormatTimeLeft(timeLeft, "<size=90%>:</size>");
            yield return Wait.Seconds(1);
        }
        _timeLeft.Words = Localization.Get(Term.Full);
        _isFull = true;
        _refillButton.DisableButton();
    }

    private SceneObject Build()
    {
        _title.Words = Localization.Get(Term.NoLives);
        var asksFriends = Neighbours.Map.HasLivesPage;
        var middle = asksFriends ? 0.75f : 0;
        var dialog = Kit.Dialog(this, _title, new(Kit.PanelWidth, 6.3f + 2 * middle),
            BeatingHeart.Build(Art.Ui.Heart, new(-1.5f, 0.55f + middle), 2.4f),
            new SceneObject("Lives", at: new(-1.5f, 0.6f + middle)) { _lifeCount },
            Kit.Label(Term.NextLife, new(1.35f, 1.05f + middle), Inks.Soft, 4, 3),
            new SceneObject("Time left", at: new(1.35f, 0.25f + middle)) { _timeLeft },
            VideoButton.BuildBeside(WatchVideoType.MainNoLife, Art.Ui.Heart, WatchVideoAddLife, new(0, -1.85f + middle), 5.6f, BuildRefill));
        if (asksFriends) dialog.Add(PushButton.Build(WayToLives, ButtonLook.Violet, new(0, -2.45f), 5.6f, AskFriends));
        return dialog;
    }

    private SceneObject BuildRefill(Vector2 at, float width)
    {
        var button = PriceButton.Build(Term.Refill, _refill.Price, ButtonLook.Mint, at, width, Refill);
        _refillButton = button.Get<PushButton>()!;
        return button;
    }
}
