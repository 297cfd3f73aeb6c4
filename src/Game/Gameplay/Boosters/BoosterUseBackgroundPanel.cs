using Lumo.Game.Data;

namespace Lumo.Game.Gameplay;

/// <summary>While a booster is ready, all but the board lies in the dark, and a panel at the top tells what to do.</summary>
public sealed class BoosterUseBackgroundPanel : Component
{
    private const float Dark = 0.8f, FadeSeconds = 0.2f, InSeconds = 0.4f, OutSeconds = 0.2f, TurnSeconds = 16;

    /// <summary>From the upper edge of the screen to the panel's middle, and how far it waits beyond that edge.</summary>
    private const float Depth = 1.75f, HiddenHeight = 2;

    private float _alpha;
    private Tween? _alphaTween, _infoTween;

    /// <summary>Dark sheets over the panels, and behind the board.</summary>
    public required Sprite TopPanel { get; init; }

    public required Sprite CenterPanel { get; init; }
    public required Sprite BottomPanel { get; init; }

    public required SceneObject InfoPanel { get; init; }
    public required SceneObject JapaneseSunContainer { get; init; }
    public required Sprite BoosterImage { get; init; }
    public required Text BoosterName { get; init; }
    public required Text BoosterDescription { get; init; }
    public required GamePlayCameraSizer CameraSizer { get; init; }

    /// <summary>False while a tutorial has its own words for a booster.</summary>
    public bool CanShow { get; set; } = true;

    public bool IsVisible { get; private set; }

    private static float TopOfView => CameraHelper.Height / 2;

    protected override void OnWake()
    {
        InfoPanel.LocalPosition = new(0, TopOfView + HiddenHeight, 0);
        JapaneseSunContainer.TurnBy(-360, TurnSeconds).Ease(Ease.Linear).Loop(repeat: Repeat.Onwards);
        CameraSizer.BoardMoved += _ => Fit();
        Fit();
        UpdateAlpha(0);
        SetSheets(false);
    }

    public void Show(BoosterKind kind)
    {
        if (IsVisible || !CanShow) return;
        IsVisible = true;
        BoosterImage.Picture = kind.Picture;
        (BoosterName.Words, BoosterDescription.Words) = (Localization.Get(kind.Name), Localization.Get(kind.Use));
        InfoPanel.Active = true;
        _infoTween?.Kill();
        _infoTween = InfoPanel.MoveYTo(TopOfView - Depth, InSeconds).Ease(Ease.OutBack, 1);
        FadeTo(Dark);
    }

    public void Hide()
    {
        if (!IsVisible) return;
        IsVisible = false;
        _infoTween?.Kill();
        _infoTween = InfoPanel.MoveYTo(TopOfView + HiddenHeight, OutSeconds).OnDone(() => InfoPanel.Active = false);
        FadeTo(0);
    }

    /// <summary>The three sheets touch and cover the whole screen.</summary>
    private void Fit()
    {
        var (center, top) = (CameraSizer.Center, TopOfView);
        Cover(TopPanel, center.Top, top);
        Cover(CenterPanel, center.Y, center.Top);
        Cover(BottomPanel, -top, center.Y);
        if (IsVisible) InfoPanel.Position = InfoPanel.Position with { Y = top - Depth };

        void Cover(Sprite sheet, float from, float to)
        {
            sheet.Object.Position = new(0, (from + to) / 2, 0);
            sheet.Size = new Vector2(center.Width + 1, to - from);
        }
    }

    private void FadeTo(float alpha)
    {
        _alphaTween?.Kill();
        if (alpha > 0) SetSheets(true);
        _alphaTween = Tweens.Number(_alpha, alpha, FadeSeconds, UpdateAlpha).Of(this);
        if (alpha == 0) _alphaTween.OnDone(() => SetSheets(false));
    }

    private void UpdateAlpha(float alpha)
    {
        _alpha = alpha;
        TopPanel.Color = CenterPanel.Color = BottomPanel.Color = Color.Black.WithAlpha(alpha);
    }

    private void SetSheets(bool enabled) => TopPanel.Enabled = CenterPanel.Enabled = BottomPanel.Enabled = enabled;
}
