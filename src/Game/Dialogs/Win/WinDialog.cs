using Lumo.Game.Data;
using Lumo.Game.Friends;
using Lumo.Game.Gameplay;
using Lumo.Game.Loading;
using Lumo.Game.Rewards;
using Lumo.Game.Store;

namespace Lumo.Game.Dialogs;

/// <summary>The reward for a won level: the stars fly in, the score counts up, Mirelle dances. Its button leads on.</summary>
public sealed class WinDialog : SimpleDialog
{
    private const float FirstStar = 0.6f, StarInterval = 0.3f, AfterStars = 0.2f, CountSeconds = 1.2f, TickSeconds = 0.07f;

    /// <summary>Pace of the stars for a player who doesn't want to wait for them.</summary>
    private const float Hurry = 50;

    private Sequence? _winSequence;
    private Level _level = null!;
    private Action _report = null!;

    public Text TitleLabel { get; } = Kit.Words(Inks.Light, 3.6f, 3);
    public Text Score { get; } = Kit.Words(Inks.Dark, 4.3f, 3.1f);
    public WinGoal[] Goals { get; } = [new(), new(), new(), new()];
    public WinStar[] Stars { get; } = WinLook.BuildStars();

    /// <summary>Falls when all stars are there.</summary>
    public Particles Confetti { get; } = WinEffects.Confetti();

    public static void Show(Level level) => DialogManager.Instance.ShowDialog(new Template("WinDialog", () => WinLook.Build(new WinDialog(), level))).Get<WinDialog>()!.Win(level);

    public override bool CanCloseOnBlackPanelTouch() => false;

    /// <summary>It starts the next scene itself and stays in sight until that is there.</summary>
    public override bool ShouldBeClosedOnSceneChange() => false;

    public override void DialogCreated()
    {
        base.DialogCreated();
        Neighbours.Advertisements.ShowAD(AdMoment.Win);
    }

    /// <summary>Shows what the player has reached.</summary>
    public void Win(Level level)
    {
        _level = level;
        var stars = level.CountStars(level.Score);
        TitleLabel.Words = LevelEnd.TitleOf(level);
        _report = LevelEnd.Report(level, stars, level.HasWonBefore ? LevelHelper.Instance.NextLevel : level.LevelNo);
        PrepareGoals(level.Goals);
        PlayStars(stars);
        CountUp(level.Score);
        if (!level.Request.IsStage) HighScoresPanel.AddTo(this, level.LevelNo);
    }

    public void OnContinueClick()
    {
        if (_winSequence != null) _winSequence.Speed = Hurry;
        Close();
    }

    /// <summary>Leaves the level. The dialog goes with its scene.</summary>
    public override void Close()
    {
        // a new player goes on playing; the map comes after the second level
        if (_level.LevelNo == 1 && LevelHelper.Instance.GetHighestLevelUserWon() == 1)
            HalyardSceneManager.Play(new LevelRequest(2, LevelRequest.ByItself));
        else HalyardSceneManager.Load(Scenes.Map);
        _report();
        PushTags.Set("LevelTag", (_level.LevelNo + 1).ToString());
    }

    public void OnVideoClick() => CoinVideo.Show(WatchVideoType.SettlementCoin);

    /// <summary>Shows what was to be collected.</summary>
    private void PrepareGoals(List<Goal> goals)
    {
        for (var i = 0; i < Goals.Length; i++)
        {
            Goals[i].Object.Active = i < goals.Count;
            if (i < goals.Count) Goals[i].Show(goals[i].Type, i, goals.Count);
        }
    }

    private void PlayStars(int stars)
    {
        _winSequence = new Sequence().Of(this).Interval(0.2f);
        for (var i = 0; i < stars; i++) _winSequence.Insert(FirstStar + StarInterval * i, Stars[i].Fly());
        _winSequence.Interval(AfterStars).Call(() =>
        {
            for (var i = 0; i < stars; i++) Stars[i].Shine(i);
            if (stars > 0) Confetti.Play();
        });
    }

    private void CountUp(int score)
    {
        var heard = 0f;
        ShowScore(0);
        Tweens.Number(0, score, CountSeconds, shown =>
        {
            ShowScore((int)shown);
            if (Time.Seconds < heard + TickSeconds || (int)shown == score) return;
            heard = Time.Seconds;
            AudioManager.Play(AudioTag.ChestCardCountIncrease);
        }).Of(this).After(FirstStar).Ease(Ease.OutCubic);
    }

    private void ShowScore(int score) => Score.Words = Localization.Get(Term.Score, $"<color=#CA2A39>{score.FormatInt()}</color>");
}
