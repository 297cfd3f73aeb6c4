using Lumo.Game.Data;

namespace Lumo.Game.Gameplay;

/// <summary>While a booster is ready, all but the board lies in the dark, and a panel at the top tells what to do.</summary>
public sealed class BoosterUseBackgroundPanel : Component
{
    private const float Dark = 0.8f, FadeSeconds = 0.2f, InSeconds = 0.4f, OutSeconds = 0.2f, TurnSeconds = 16;

    /// <summary>From the upper edge of the screen to the panel's middle, and how far it waits beyond that edge.</summary>
    private const float Depth = 1.75f, HiddenHeight = 2;

    /// <summary>Of the dark sheets over the panels.</summary>
    private const int DimOrder = 290;

    private readonly GamePlayCameraSizer _screen;

    /// <summary>Dark sheets over the panels, and behind the board.</summary>
    private readonly Sprite _top = Sheet(Layers.UI, DimOrder), _center = Sheet(Layers.Default, 0), _bottom = Sheet(Layers.UI, DimOrder);

    private readonly Sprite _picture = new() { Order = 3 };
    private readonly Text _name = new() { Style = Inks.Outlined("#FFE58A", "#1E1450"), Size = 6, Box = new(5.9f, 0.9f), Fits = true, Align = TextAlign.Left, Order = 3 };
    private readonly Text _explanation = new() { Style = Inks.Light, Size = 3.7f, Box = new(5.9f, 0.9f), Fits = true, Align = TextAlign.Left, Order = 3 };
    private readonly SceneObject _info, _rays = new("Rays", at: new(-3.1f, 0.05f), scale: 0.42f) { new Sprite(Art.Ui.SunRays) { Color = Color.Hex("#FFD97A66"), Order = 1 } };

    private float _alpha;
    private Tween? _alphaTween, _infoTween;

    /// <param name="screen">Knows where the board lies.</param>
    public BoosterUseBackgroundPanel(GamePlayCameraSizer screen)
    {
        _screen = screen;
        _info = new SceneObject("Info", active: false)
        {
            new SortingGroup { Layer = Layers.UI, Order = DimOrder + 20 },
            new Sprite(Art.Ui.PanelNight) { Size = new(10.1f, 3.5f) },
            new SceneObject("Window", at: new(0, 0.14f)) { new Mask(8.8f, 2.1f), _rays },
            new SceneObject("Picture", at: new(-3.1f, 0.1f), scale: 1.55f) { _picture },
            new SceneObject("Name", at: new(1.3f, 0.52f)) { _name },
            new SceneObject("Explanation", at: new(1.3f, -0.28f)) { _explanation },
        };
        _ = new SceneObject("BoosterUse") { this, _top.Object, _center.Object, _bottom.Object, _info };
    }

    /// <summary>False while a tutorial has its own words for a booster.</summary>
    public bool CanShow { get; set; } = true;

    public bool IsVisible { get; private set; }

    private static float TopOfView => CameraHelper.Height / 2;

    /// <summary>Height of the panel's middle while it is shown: below an advertisement's banner.</summary>
    private static float InfoHeight => TopOfView - CameraHelper.Banner - Depth;

    protected override void OnWake()
    {
        _info.LocalPosition = new(0, TopOfView + HiddenHeight, 0);
        _rays.TurnBy(-360, TurnSeconds).Ease(Ease.Linear).Loop(repeat: Repeat.Onwards);
        _screen.BoardMoved += _ => Fit();
        Fit();
        UpdateAlpha(0);
        SetSheets(false);
    }

    public void Show(BoosterKind kind)
    {
        if (IsVisible || !CanShow) return;
        IsVisible = true;
        _picture.Picture = kind.Picture;
        (_name.Words, _explanation.Words) = (Localization.Get(kind.Name), Localization.Get(kind.Use));
        _info.Active = true;
        _infoTween?.Kill();
        _infoTween = _info.MoveYTo(InfoHeight, InSeconds).Ease(Ease.OutBack, 1);
        FadeTo(Dark);
    }

    public void Hide()
    {
        if (!IsVisible) return;
        IsVisible = false;
        _infoTween?.Kill();
        _infoTween = _info.MoveYTo(TopOfView + HiddenHeight, OutSeconds).OnDone(() => _info.Active = false);
        FadeTo(0);
    }

    /// <summary>The three sheets touch and cover the whole screen.</summary>
    private void Fit()
    {
        var (center, top) = (_screen.Center, TopOfView);
        Cover(_top, center.Top, top);
        Cover(_center, center.Y, center.Top);
        Cover(_bottom, -top, center.Y);
        if (IsVisible) _info.Position = _info.Position with { Y = InfoHeight };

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
        _top.Color = _center.Color = _bottom.Color = Color.Black.WithAlpha(alpha);
    }

    private void SetSheets(bool enabled) => _top.Enabled = _center.Enabled = _bottom.Enabled = enabled;

    private static Sprite Sheet(Layer layer, int order)
    {
        var sheet = new Sprite(Picture.White) { Layer = layer, Order = order };
        _ = new SceneObject("Sheet") { sheet };
        return sheet;
    }
}
