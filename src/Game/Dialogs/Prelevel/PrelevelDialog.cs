using Lumo.Game.Core.Figures;
using Lumo.Game.Data;
using Lumo.Game.Events;
using Lumo.Game.Friends;
using Lumo.Game.Gameplay;
using Lumo.Game.Loading;

namespace Lumo.Game.Dialogs;

/// <summary>The door to a level, or to a stage of the champions league: what to take along, and the button that starts it.</summary>
public sealed class PrelevelDialog : BoosterSelectDialog
{
    private static readonly WorldValue<int> _chosenLevel = new(-1);

    private readonly Text _titleLabel = new();
    private int _levelNo;

    /// <summary>The level that the player has chosen; -1 while none is.</summary>
    public static int ChosenLevel
    {
        get => _chosenLevel.Value;
        private set => _chosenLevel.Value = value;
    }

    private bool IsStage { get; init; }

    public static void Show(int levelNo) =>
        DialogManager.Instance.ShowDialog(new Template("PrelevelDialog", static () => new PrelevelDialog().Build())).Get<PrelevelDialog>()!.SetContent(levelNo);

    /// <summary>For the current stage of the champions league.</summary>
    public static void ShowStage() =>
        DialogManager.Instance.ShowDialog(new Template("CLPrelevelDialog", static () => new PrelevelDialog { IsStage = true }.Build())).Get<PrelevelDialog>()!.SetContent(ChampionsLeagueHelper.Instance.Level);

    public void OnPlayClick()
    {
        if (LifeStatusHelper.Instance.CurrentLifeData().LivesCount < 1)
        {
            OutOfLivesDialog.Show(OutOfLivesDialog.StatusPlay, static () => { });
            return;
        }
        HalyardSceneManager.Play(new LevelRequest(_levelNo) { Items = SelectedItems, Stage = IsStage ? ChampionsLeagueHelper.Instance.LevelNo : 0 });
    }

    /// <summary>The player has chosen no level after all.</summary>
    public override void OnDialogClosed()
    {
        ChosenLevel = -1;
        if (LifeHackHelper.IsHacked) LifeHackDialog.Show();
    }

    protected override void PlayedIn()
    {
        if (!TakeTutorial()) return;
        DisableColliders();
        PrelevelTutorial.Show(this);
    }

    /// <summary>Whether the lesson is due. The first dialog that could have shown it uses it up, for whatever level it is.</summary>
    private bool TakeTutorial()
    {
        if (IsStage || !TutorialManager.ShouldDisplayPrelevelTutorial) return false;
        TutorialManager.ShouldDisplayPrelevelTutorial = false;
        if (_levelNo != BoosterKind.Rocket.UnlockLevel || OnceDataHelper.Instance.IsCompleted(OnceDataHelper.KeyTutorialPrelevel)) return false;
        OnceDataHelper.Instance.CompleteKey(OnceDataHelper.KeyTutorialPrelevel);
        return true;
    }

    private void SetContent(int levelNo)
    {
        _levelNo = ChosenLevel = levelNo;
        _titleLabel.Words = IsStage ? ChampionsLeagueHelper.Instance.StageString : Localization.Get(Term.Level, levelNo);
        if (!IsStage) HighScoresPanel.AddTo(this, levelNo, isBefore: true);
    }

    private SceneObject Build()
    {
        OffsetY = -0.8f;
        var size = new Vector2(Kit.PanelWidth, 6.7f);
        var dialog = Kit.DialogWithFigure(this, (Title)_titleLabel with { IsViolet = IsStage }, size, HodgeLook.BuildAsleep(),
            Kit.Label(Term.ChooseBoosters, new(0, 1.05f), Inks.Dark, 4.7f, 5.6f),
            BuildBoosters(-0.28f),
            PushButton.Build(Term.Play, ButtonLook.Mint, new(0, -2.2f), 4.97f, OnPlayClick));
        dialog.Add(CrownDisplay.Build(new(0, -size.Y / 2), Neighbours.Events.CrownStage).Object);
        return dialog;
    }
}
