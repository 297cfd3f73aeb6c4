using Lumo.Game.Core.Figures;
using Lumo.Game.Data;
using Lumo.Game.Friends;
using Lumo.Game.Gameplay;
using Lumo.Game.Loading;
using Lumo.Game.Reports;
using Lumo.Game.Rewards;

namespace Lumo.Game.Dialogs;

/// <summary>After a level that was not won: comfort, and another try with new boosters.</summary>
public sealed class LostDialog : BoosterSelectDialog
{
    private static readonly IReadOnlyList<InventoryItemType> VideoGifts =
        [InventoryItemType.Anvil, InventoryItemType.Bomb, InventoryItemType.BoxingGlove, InventoryItemType.DiscoBall];

    private readonly Text _titleLabel = new(), _comfort = Kit.Words(Inks.Dark, 5.4f, 5.6f);
    private Level _currentLevel = null!;
    private Action _report = static () => { };
    private bool _retry;

    /// <summary>Opens when the current dialog has closed.</summary>
    /// <param name="level">The level.</param>
    /// <param name="quit">The player has left it.</param>
    /// <param name="isBack">The player had no life for another try, and knows already that the level is lost. So does everybody else.</param>
    public static void Show(Level level, bool quit = false, bool isBack = false) =>
        DialogManager.Instance.ShowDialog(new Template("LostDialog", () => new LostDialog().Build(level)), showAfterActiveIsClosed: true).Get<LostDialog>()!.SetContent(level, quit, isBack);

    public override bool CanCloseOnBlackPanelTouch() => false;

    public override void DialogCreated()
    {
        base.DialogCreated();
        Neighbours.Advertisements.ShowAD(AdMoment.Loss);
    }

    public void SetContent(Level level, bool quit, bool isBack)
    {
        _currentLevel = level;
        _titleLabel.Words = LevelEnd.TitleOf(level);
        _comfort.Words = Localization.Get(quit ? Term.AnotherTry : Term.LevelFailed);
        if (!level.Request.IsStage) HighScoresPanel.AddTo(this, level.LevelNo);
        if (isBack) return;
        AudioManager.PlayStinger(Stingers.StingerLevelFailed);
        EventSender.Listener?.Hear(PublisherLogs.GameOver(isWin: false, level.TakenOffers, level.Score));
        _report = LevelEnd.Report(level, quit ? -1 : 0, LevelHelper.Instance.NextLevel);
    }

    public void OnRetryClicked()
    {
        _retry = true;
        Close();
    }

    /// <summary>Leaves for another try, or else for the map. On the way there the dialog stays, and goes with its scene.</summary>
    public override void Close()
    {
        if (_retry)
        {
            base.Close();
            return;
        }
        HalyardSceneManager.Load(Scenes.Map);
        _report();
    }

    public override void OnDialogClosed()
    {
        _report();
        if (LifeStatusHelper.Instance.CurrentLifeData().LivesCount < 1)
            OutOfLivesDialog.Show(OutOfLivesDialog.StatusTryAgain, () => Show(_currentLevel, isBack: true));
        else LevelBuilder.RetryLevel(SelectedItems);
    }

    public void WatchVideoFreeProp()
    {
        var gift = Chance.Looks.Pick(VideoGifts);
        Neighbours.Advertisements.ShowWatchVideo(WatchVideoType.SettlementProp, new(watched =>
        {
            if (!watched) return;
            Reward.Give(gift, 1);
            ItemGetDialog.Show([(gift, 1)]);
            if (this != null) UpdateBoosterCounts();
            BoosterManager.Instance?.UpdateBoosterCounts();
        }));
    }

    private SceneObject Build(Level level)
    {
        OffsetY = -0.8f;
        var hodge = new SceneObject("Figure", at: new(0.1f, -0.12f)) { HodgeLook.BuildAwake() };
        return Kit.DialogWithFigure(this, (Title)_titleLabel with { IsViolet = level.Request.IsStage }, new(Kit.PanelWidth, 7.1f), hodge,
            new SceneObject("Comfort", at: new(0, 1.2f)) { _comfort },
            BuildBoosters(-0.2f),
            VideoButton.BuildBeside(WatchVideoType.SettlementProp, Art.Ui.Gift, WatchVideoFreeProp, new(0, -2.25f), 5.4f,
                (at, width) => PushButton.Build(Term.TryAgain, ButtonLook.Mint, at, width, OnRetryClicked)));
    }
}
