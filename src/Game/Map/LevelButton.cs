using Lumo.Game.Data;
using Lumo.Game.Events;

namespace Lumo.Game.Map;

/// <summary>The great button that leads to the next level, or to the next stage of the champions league.</summary>
public sealed class LevelButton : EventBasedSpriteButton, ILocalized
{
    private const float Width = 480 * Kit.Pixel, Height = 190 * Kit.Pixel, BodyWidth = 444 * Kit.Pixel, BodyHeight = 140 * Kit.Pixel;
    private const float CaptionY = 11 * Kit.Pixel, PressedBy = 7 * Kit.Pixel;

    private static readonly ButtonLook LevelLook = ButtonLook.Mint with { Face = Art.Ui.LevelButton, PressedFace = Art.Ui.LevelButtonPressed };
    private static readonly ButtonLook StageLook = ButtonLook.Violet with { Face = Art.Ui.StageButton, PressedFace = Art.Ui.StageButtonPressed };

    private readonly Sprite _face = new() { Size = Kit.ToPicture(new(Width, Height)) };
    private readonly Text _levelNumberText = Kit.Words(LevelLook.Ink, 7.2f, BodyWidth - 0.9f);
    private readonly Animator _animator = new(), _crownAnimator = new();
    private readonly CrownDisplay _crowns = CrownDisplay.Build(new(0, 1.13f));
    private readonly SceneObject _caption;
    private int _levelNo;
    private bool _isStage;

    /// <summary>After the last level the button only says that more will come, and has no crowns.</summary>
    private bool HasNext => _isStage || Episodes.HasLevel(_levelNo);

    /// <param name="at">Its middle.</param>
    /// <param name="start">What it does with the number of its level.</param>
    public LevelButton(Vector2 at, Action<int> start)
    {
        OnClick = () => start(_levelNo);
        _caption = new SceneObject("Words") { _levelNumberText };
        // it comes up from behind the button
        _crowns.Object.Add(new SortingGroup { Order = -1 });
        Show(pressed: false);
        _ = new SceneObject("LevelButton", at: at, tag: SpriteButtonListener.SpriteButtonTag)
        {
            new SortingGroup { Layer = Layers.UI },
            this,
            new Collider(BodyWidth, BodyHeight),
            _animator, _crownAnimator,
            new SceneObject("Body", part: LevelButtonClips.Body)
            {
                _crowns.Object,
                new SceneObject("Face", scale: Kit.PictureScale) { _face },
                new SceneObject("Caption", part: LevelButtonClips.Caption) { _caption },
            },
            new SceneObject("Glimmer") { new Particles(Twinkles.Glimmer) },
        };
    }

    /// <param name="levelNo">Number of the level or the stage.</param>
    /// <param name="isStage">It is a stage.</param>
    public void PrepareButton(int levelNo, bool isStage = false)
    {
        (_levelNo, _isStage) = (levelNo, isStage);
        Show(pressed: false);
    }

    /// <param name="forceCurrentLevel">
    /// False right after a win: the button still shows the level that was won and the crowns before it, until <see cref="PlayButtonAnimation"/>.
    /// </param>
    public void UpdateLevelButton(bool forceCurrentLevel)
    {
        UpdateLevelButtonText(forceCurrentLevel);
        UpdateCrownStage(forceCurrentLevel);
    }

    /// <summary>Celebrates the level that has just opened, and the crown that it was won with.</summary>
    public void PlayButtonAnimation()
    {
        _animator.Play(LevelButtonClips.LevelButtonUnlockAnimation);
        if (HasNext && GeneralEventManager.Instance.CrownRush is { CrownStage: > 0 } rush) _crownAnimator.Play(LevelButtonClips.CrownAnimations[rush.PreviousCrownStage]);
    }

    protected override void OnWake()
    {
        base.OnWake();
        _animator.Happened += Happen;
        _crownAnimator.Happened += _ => StartCrownParticles();
    }

    protected override float PressedSize => 0.97f;

    protected override void ShowPressed(bool pressed) => Show(pressed);

    public void Localized() => UpdateLevelButtonText(forceCurrentLevel: true);

    private void UpdateLevelButtonText(bool forceCurrentLevel)
    {
        var number = forceCurrentLevel ? _levelNo : _levelNo - 1;
        _levelNumberText.Words = _isStage ? ChampionsLeagueHelper.GetStageStringWithLevel(number)
            : Episodes.HasLevel(number) ? Localization.Get(Term.Level, number)
            : Localization.Get(Term.MoreLevels);
    }

    private void UpdateCrownStage(bool forceCurrentLevel)
    {
        var rush = GeneralEventManager.Instance.CrownRush;
        _crowns.PrepareCrown(!HasNext ? 0 : (forceCurrentLevel ? rush?.CrownStage : rush?.PreviousCrownStage) ?? 0);
    }

    private void StartCrownParticles()
    {
        if (GeneralEventManager.Instance.CrownRush is not { CrownStage: > 0 } rush) return;
        UpdateCrownStage(forceCurrentLevel: true);
        MapEffects.Play(rush.CrownStage == 1 ? MapEffects.FirstCrownParticle : MapEffects.CrownParticle, _crowns.PlaceOf(rush.CrownStage));
    }

    private void Happen(string what)
    {
        if (what == LevelButtonClips.ChangeLevelText) UpdateLevelButtonText(forceCurrentLevel: true);
        if (what != LevelButtonClips.StartParticles) return;
        AudioManager.Play(AudioTag.UiLevelUnlock);
        MapEffects.PlayBehind(MapEffects.LevelUnlockedLight, Object.Position);
        MapEffects.Play(MapEffects.LevelUnlockedParticle, Object.Position);
    }

    private void Show(bool pressed)
    {
        var look = _isStage ? StageLook : LevelLook;
        _face.Picture = pressed ? look.PressedFace : look.Face;
        _levelNumberText.Style = pressed ? look.PressedInk : look.Ink;
        _caption.LocalPosition = new Vector3(0, CaptionY - (pressed ? PressedBy : 0), 0);
    }
}
