namespace Lumo.Game.Gameplay;

/// <summary>Dims the whole level under the open settings and keeps taps away from it.</summary>
public sealed class BlackPanel : Component
{
    private const float Dark = 0.8f, FadeSeconds = 0.35f;

    private Tween? _fade;

    /// <summary>One white unit square.</summary>
    public required Sprite CurrentBlackwindow { get; init; }

    public required Collider CurrentCollider { get; init; }

    protected override void OnWake()
    {
        World.Current.Screen.Resized += Fit;
        Fit();
        CurrentBlackwindow.Color = Color.Black.WithAlpha(0);
        CurrentBlackwindow.Enabled = CurrentCollider.Enabled = false;
    }

    protected override void OnDestroyed() => World.Current.Screen.Resized -= Fit;

    public void ShowPanel()
    {
        CurrentCollider.Enabled = CurrentBlackwindow.Enabled = true;
        FadeTo(Dark);
    }

    public void HidePanel()
    {
        CurrentCollider.Enabled = false;
        FadeTo(0).OnDone(() => CurrentBlackwindow.Enabled = false);
    }

    /// <summary>Removes it at once, because something else dims the scene now.</summary>
    public void HidePanelFast()
    {
        _fade?.Kill();
        CurrentCollider.Enabled = CurrentBlackwindow.Enabled = false;
        CurrentBlackwindow.Alpha = 0;
    }

    /// <summary>Goes on from whatever shade is there.</summary>
    private Tween FadeTo(float alpha)
    {
        _fade?.Kill();
        return _fade = CurrentBlackwindow.FadeTo(alpha, FadeSeconds);
    }

    private void Fit() => Object.LocalScale = new Vector3(CameraHelper.Width, CameraHelper.Height, 1);
}
