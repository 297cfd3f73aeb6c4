using System.Numerics;
using Lumo.Game.Core;
using Lumo.Game.Core.Audio;
using Lumo.Game.Core.Buttons;
using Lumo.Game.Core.Dialogs;
using Lumo.Game.Core.Texts;

namespace Lumo.Game.Scenes;

/// <summary>The great button that leads to the next level.</summary>
public sealed class LevelButton : SpriteButton
{
    private const float Width = 480 * Kit.Pixel, Height = 190 * Kit.Pixel, BodyWidth = 444 * Kit.Pixel, BodyHeight = 140 * Kit.Pixel;
    private const float CaptionY = 11 * Kit.Pixel, PressedBy = 7 * Kit.Pixel;
    private const string StartParticles = "StartParticles", ChangeLevelText = "ChangeLevelText";

    private static readonly Part Body = new("Body"), Caption = new("Caption");

    /// <summary>Ducks, jumps with the new number on it, and comes to rest.</summary>
    private static readonly Clip LevelButtonUnlockAnimation = new("LevelButtonUnlockAnimation", 0.85f)
    {
        { Body, Moves.ScaleX, (0, 1), (0.14f, 1.08f), (0.28f, 0.93f), (0.42f, 1.05f), (0.58f, 0.98f), (0.75f, 1) },
        { Body, Moves.ScaleY, (0, 1), (0.14f, 0.84f), (0.28f, 1.16f), (0.42f, 0.95f), (0.58f, 1.03f), (0.75f, 1) },
        { Body, Moves.Y, (0, 0), (0.14f, -0.1f), (0.28f, 0.42f, Ease.OutSine), (0.42f, 0, Ease.InSine), (0.5f, 0.06f), (0.58f, 0) },
        { Caption, Moves.Scale, (0, 1), (0.2f, 1), (0.3f, 1.3f), (0.5f, 1) },
        { 0.2f, ChangeLevelText },
        { 0.2f, StartParticles },
    };

    private readonly Sprite _face = new() { Size = Kit.ToPicture(new(Width, Height)) };
    private readonly Text _levelNumberText = Kit.Words(ButtonLook.Mint.Ink, 7.2f, BodyWidth - 0.9f);
    private readonly Animator _animator = new();
    private readonly SceneObject _caption;
    private readonly Action<int> _start;
    private int _levelNo;

    private LevelButton(Action<int> start)
    {
        _start = start;
        _caption = new SceneObject("Words") { _levelNumberText };
        Show(pressed: false);
    }

    /// <param name="at">Its middle.</param>
    /// <param name="start">What it does with the number of its level.</param>
    public static LevelButton Build(Vector2 at, Action<int> start)
    {
        var button = new LevelButton(start);
        _ = new SceneObject("LevelButton", at: at, tag: SpriteButtonListener.SpriteButtonTag)
        {
            new SortingGroup { Layer = Layers.UI },
            button,
            new Collider(BodyWidth, BodyHeight),
            button._animator,
            new SceneObject("Body", part: Body)
            {
                new SceneObject("Face", scale: Kit.PictureScale) { button._face },
                new SceneObject("Caption", part: Caption) { button._caption },
            },
            new SceneObject("Glimmer") { new Particles(MapEffects.Glimmer) },
        };
        return button;
    }

    public void PrepareButton(int levelNo) => _levelNo = levelNo;

    /// <param name="forceCurrentLevel">False right after a win: the button still shows the level that was won, until <see cref="PlayButtonAnimation"/>.</param>
    public void UpdateLevelButton(bool forceCurrentLevel) =>
        _levelNumberText.Words = Localization.Get(Term.LevelButton, forceCurrentLevel ? _levelNo : _levelNo - 1);

    /// <summary>Celebrates the level that has just opened.</summary>
    public void PlayButtonAnimation() => _animator.Play(LevelButtonUnlockAnimation);

    protected override void OnWake()
    {
        base.OnWake();
        _animator.Happened += Happen;
        Localization.Localized += ChangeLanguageUpDate;
    }

    protected override void OnDestroyed() => Localization.Localized -= ChangeLanguageUpDate;

    protected override void PerformAction()
    {
        AudioManager.Play(AudioTag.UiClick, PlayMode.Multiple);
        _start(_levelNo);
    }

    protected override void ShowPressed(bool pressed) => Show(pressed);

    private void ChangeLanguageUpDate() => UpdateLevelButton(forceCurrentLevel: true);

    private void Happen(string what)
    {
        if (what == ChangeLevelText) UpdateLevelButton(forceCurrentLevel: true);
        if (what != StartParticles) return;
        AudioManager.Play(AudioTag.UiLevelUnlock);
        MapEffects.Play(MapEffects.LevelUnlockedParticle, Object.Position);
    }

    private void Show(bool pressed)
    {
        _face.Picture = pressed ? Art.Ui.LevelButtonPressed : Art.Ui.LevelButton;
        _levelNumberText.Style = pressed ? ButtonLook.Mint.PressedInk : ButtonLook.Mint.Ink;
        _caption.LocalPosition = new Vector3(0, CaptionY - (pressed ? PressedBy : 0), 0);
    }
}
