using Lumo.Game.Data;
using Lumo.Game.Rewards;

namespace Lumo.Game.Dialogs;

/// <summary>Celebrates the arrival at a new place. The music keeps quiet meanwhile.</summary>
public sealed class EpisodeUnlockedDialog : StageDialog
{
    private const float FrameY = 0.35f;

    private readonly int _episode;
    private readonly Action _revealed;
    private readonly SceneObject _frame, _headline, _continueButton;
    private readonly TextWave _letters;
    private readonly Particles _confetti = WinEffects.Confetti(), _burst = WinEffects.StarBurst();

    private EpisodeUnlockedDialog(int episode, Action revealed)
    {
        (_episode, _revealed) = (episode, revealed);
        _frame = PlaceFrame.Build(episode, isLocked: false);
        _headline = Kit.Label(Term.EpisodeUnlocked, new(0, 4.9f), Inks.Title, 9, 7.2f);
        _headline.Add(_letters = new TextWave(_headline.Get<Text>()!, TextCurver.Bow) { CurveScale = 0.5f, EaseOverShoot = 2 });
        _continueButton = PushButton.Build(Term.Continue, ButtonLook.Mint, new(0, -5.2f), 4.6f, Close);
    }

    /// <param name="episode">Its number.</param>
    /// <param name="revealed">Called when the place can be seen; the map behind the dialog follows.</param>
    public static void Show(int episode, Action revealed) => DialogManager.Instance.ShowDialog(
        new Template("EpisodeUnlockedDialog", () => new EpisodeUnlockedDialog(episode, revealed).Build()), showDarkBackground: false);

    public override bool CanHandleBackButton() => true;

    public override void OnDialogClosed()
    {
        base.OnDialogClosed();
        if (UserSettings.Instance.IsMusicEnabled()) AudioManager.PlaySong();
    }

    protected override IEnumerator<Wait> Play()
    {
        AudioManager.StopSong(fastStop: true);
        _frame.LocalScale = Vector3.Zero;
        _headline.Active = _continueButton.Active = false;
        yield return Wait.Seconds(0.3f);
        AudioManager.Play(AudioTag.UiEpisodeUnlockCelebration);
        _frame.ScaleTo(1, 0.55f).Ease(Ease.OutBack, 1.4f);
        _frame.LocalAngle = -8;
        _frame.TurnTo(0, 0.55f).Ease(Ease.OutBack, 2);
        yield return Wait.Seconds(0.25f);
        _burst.Play();
        _confetti.Play();
        _revealed();
        yield return Wait.Seconds(0.45f);
        AudioManager.Play(AudioTag.UiEpisodeUnlockLand);
        _headline.Active = true;
        _letters.Animate();
        yield return Wait.Seconds(0.9f);
        PopUp(_continueButton);
    }

    private SceneObject Build()
    {
        _frame.LocalPosition = new Vector3(0, FrameY, 0);
        return new SceneObject("EpisodeUnlockedDialog")
        {
            new SortingGroup { Layer = Layers.Dialogs },
            this,
            NightStage.Build(new(0, FrameY), _episode),
            _confetti.Object,
            new SceneObject("Burst", at: new(0, FrameY), scale: 1.6f) { _burst.Object },
            _frame,
            _headline,
            _continueButton,
        };
    }
}
