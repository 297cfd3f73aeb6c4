using Lumo.Game.Rewards;

namespace Lumo.Game.Events;

/// <summary>Explains the crown rush. A bar stands as high as the player has come, and after a win it grows to the next crown.</summary>
public sealed class CrownRushInfoDialog : SimpleDialog
{
    private const float MoveSeconds = 0.7f, FadeAt = 0.2f, BurstAt = 0.75f * MoveSeconds;
    private const float BarX = -2.5f, BarBottom = -1.87f, BarTop = 2.52f, BarMargin = 0.09f;

    /// <summary>How far the filling reaches above the middle of its marker, which hides the end.</summary>
    private const float AboveMarker = 0.36f;

    /// <summary>Where the marker stands without a crown, and at the middle of each row.</summary>
    private static readonly float[] _heights = [-1.75f, -1.13f, 0.43f, 1.99f];

    private readonly CrownRushInfoDialogStage[] _stages = new CrownRushInfoDialogStage[CrownRushEventManager.MaxCrowns];
    private readonly Sprite _filling = new(Art.Ui.GaugeGold);
    private readonly Particles _burst = WinEffects.StarBurst();
    private readonly SceneObject _marker;
    private readonly int _next;
    private int _current;

    /// <param name="current">Crowns that the player has seen here.</param>
    /// <param name="next">Those that the player has.</param>
    private CrownRushInfoDialog(int current, int next)
    {
        (_current, _next) = (current, next);
        _marker = new SceneObject("Marker")
        {
            new SceneObject("Picture", scale: 0.78f * Kit.PictureScale) { new Sprite(Art.Ui.CrownMarker) },
            new SceneObject("Burst", scale: 0.5f) { _burst },
        };
    }

    public static void Show() => DialogManager.Instance.ShowDialog(new Template("CrownRushInfoDialog", static () =>
    {
        if (GeneralEventManager.Instance.CrownRush is not { } rush) return new CrownRushInfoDialog(0, 0).Build(static () => 0);
        var isNews = rush.ShouldShowInfoPopupAutomatically;
        rush.InfoPopupDisplayedAutomatically();
        return new CrownRushInfoDialog(isNews ? rush.PreviousCrownStage : rush.CrownStage, rush.CrownStage).Build(() => rush.Duration);
    }));

    protected override void PlayedIn()
    {
        if (_next == 0) return;
        if (_next == _current) _stages[_next - 1].PlayShine();
        else PlayStageAnimation();
        _current = _next;
    }

    private void PlayStageAnimation()
    {
        AudioManager.Play(AudioTag.CrownInfoDialogFill);
        new Sequence().Of(Object)
            .Append(Tweens.Number(_heights[_current], _heights[_next], MoveSeconds, MoveMarker).Ease(Ease.InOutQuad))
            .CallAt(FadeAt, () => Select(_next, fades: true))
            .CallAt(BurstAt, () =>
            {
                AudioManager.Play(AudioTag.CrownInfoDialogParticle);
                _burst.Play();
                _stages[_next - 1].PlayBounceAnimation();
                _stages[_next - 1].PlayShine();
            });
    }

    private void MoveMarker(float height)
    {
        _marker.LocalPosition = new(BarX, height, 0);
        var filled = height + AboveMarker - BarBottom;
        _filling.Size = Kit.ToPicture(new(0.46f, filled));
        _filling.Object.LocalPosition = new(BarX, BarBottom + BarMargin + filled / 2, 0);
    }

    private void Select(int crowns, bool fades)
    {
        for (var i = 0; i < _stages.Length; i++) _stages[i].SetStatus(i == crowns - 1, fades);
    }

    private SceneObject Build(Func<long> duration)
    {
        for (var i = 0; i < _stages.Length; i++) _stages[i] = CrownRushInfoDialogStage.Build(i + 1, new(0.52f, _heights[i + 1]));
        var filling = new SceneObject("Filling", scale: Kit.PictureScale) { _filling };
        var dialog = Kit.Dialog(this, Term.CrownRush, new(Kit.PanelWidth, 10),
            Countdown.Build(new(0, 3.25f), duration),
            Kit.Stretched(Art.Ui.GaugeGroove, new(BarX, (BarBottom + BarTop) / 2), new(0.62f, BarTop - BarBottom)),
            filling, _stages[0].Object, _stages[1].Object, _stages[2].Object, _marker,
            Kit.Paragraph(Term.CrownRushMessage, new(0, -2.5f), Inks.Dark, 3.7f, new(5.7f, 0.95f)),
            PushButton.Build(Term.OK, ButtonLook.Mint, new(0, -3.92f), 3.6f, Close));
        MoveMarker(_heights[_current]);
        filling.Active = _marker.Active = _next > 0;
        Select(_current, fades: false);
        return dialog;
    }
}
