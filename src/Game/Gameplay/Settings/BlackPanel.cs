namespace Lumo.Game.Gameplay;

/// <summary>Dims the whole level under the open settings and keeps taps away from it.</summary>
public sealed class BlackPanel : Component, IResized
{
    private const float Dark = 0.8f, FadeSeconds = 0.35f;

    private readonly Sprite _sheet;
    private readonly Collider _cover = new(1, 1);

    private Tween? _fade;

    /// <summary>It stands for itself in the scene, because it covers the whole screen.</summary>
    public BlackPanel(int order)
    {
        _sheet = new Sprite(Picture.White) { Layer = Layers.UI, Order = order };
        new SceneObject("BlackPanel") { this, _sheet, _cover }.Enter();
    }

    protected override void OnWake()
    {
        Resized();
        _sheet.Color = Color.Black.WithAlpha(0);
        _sheet.Enabled = _cover.Enabled = false;
    }

    public void ShowPanel()
    {
        _cover.Enabled = _sheet.Enabled = true;
        FadeTo(Dark);
    }

    public void HidePanel()
    {
        _cover.Enabled = false;
        FadeTo(0).OnDone(() => _sheet.Enabled = false);
    }

    /// <summary>Removes it at once, because something else dims the scene now.</summary>
    public void HidePanelFast()
    {
        _fade?.Kill();
        _cover.Enabled = _sheet.Enabled = false;
        _sheet.Alpha = 0;
    }

    /// <summary>Goes on from whatever shade is there.</summary>
    private Tween FadeTo(float alpha)
    {
        _fade?.Kill();
        return _fade = _sheet.FadeTo(alpha, FadeSeconds);
    }

    public void Resized() => Object.LocalScale = new Vector3(CameraHelper.Width, CameraHelper.Height, 1);
}
