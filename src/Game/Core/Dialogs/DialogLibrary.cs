namespace Lumo.Game.Core.Dialogs;

/// <summary>The dark sheet between a scene and its dialogs. Every scene that shows dialogs holds one.</summary>
public sealed class DialogLibrary(Sprite dialogBackground) : Component, IUpdated
{
    public const float FadeDuration = 0.12f;

    /// <summary>A dialog that follows at once, as the map's news do, finds the scene still dark.</summary>
    private const float BeforeLight = 0.05f;

    private const float Dark = 0.8f, Lighter = 0.2f, Darkest = 0.89f;

    private static readonly WorldValue<DialogLibrary?> _instance = new();

    private Tween? _backgroundFadeTween;
    private bool _isBackgroundActive;
    private float _banner;

    /// <summary>Covers everything of the scene, and no dialog.</summary>
    private const int TopOrder = 30000;

    /// <summary>Builds it, for a scene that shows dialogs.</summary>
    public static SceneObject Build()
    {
        var background = new Sprite(Picture.White) { Layer = Layers.Tutorial, Order = TopOrder };
        return new SceneObject("DialogLibrary") { new DialogLibrary(background), new SceneObject("Background") { background } };
    }

    /// <summary>The one of the current scene, or null between scenes.</summary>
    public static DialogLibrary? Instance => _instance.Value.OrNull();

    /// <summary>One white unit square, stretched over the view.</summary>
    public Sprite DialogBackground { get; } = dialogBackground;

    private SceneObject Sheet => DialogBackground.Object;

    private static Vector3 ViewSize => new(CameraHelper.Width, CameraHelper.Height, 1);

    protected override void OnWake()
    {
        _instance.Value = this;
        DialogBackground.Enabled = false;
        // a dialog that came up since the last scene is gone, and would block this one for ever
        DialogManager.Instance.Reset();
    }

    /// <summary>The player can change the window while a dialog is open.</summary>
    public void Update()
    {
        if (Sheet.LocalScale == ViewSize && _banner == CameraHelper.Banner) return;
        _banner = CameraHelper.Banner;
        Fit();
        DialogManager.Instance.RescaleDialogs();
    }

    public void ShowDialogBackground(bool lighter = false, float duration = FadeDuration, float delay = 0)
    {
        if (_isBackgroundActive) return;
        _isBackgroundActive = true;
        // a show that interrupts a hide goes on from the shade that is there
        if (_backgroundFadeTween is { Ended: false }) _backgroundFadeTween.Kill();
        else DialogBackground.Color = Color.Black.WithAlpha(0);
        Fit();
        DialogBackground.Enabled = true;
        _backgroundFadeTween = DialogBackground.ColorTo(Color.Black.WithAlpha(lighter ? Lighter : Dark), duration).After(delay);
    }

    public void ShowDialogBackgroundFast()
    {
        if (_isBackgroundActive) return;
        ShowDialogBackground();
        _backgroundFadeTween!.Complete();
    }

    public void HideDialogBackground()
    {
        if (!_isBackgroundActive) return;
        _isBackgroundActive = false;
        _backgroundFadeTween?.Kill();
        _backgroundFadeTween = DialogBackground.ColorTo(Color.Black.WithAlpha(0), FadeDuration).After(BeforeLight)
            .OnDone(() => DialogBackground.Enabled = false);
    }

    /// <summary>Leaves the dark that still lies over the scene to another sheet, which comes right after the last dialog.</summary>
    /// <returns>How dark it is: 0 for a scene in full light.</returns>
    public float HandOver()
    {
        if (_isBackgroundActive || !DialogBackground.Enabled) return 0;
        var dark = DialogBackground.Alpha;
        _backgroundFadeTween!.Complete();
        return dark;
    }

    /// <summary>Makes the sheet a shade darker for a dialog over another one.</summary>
    public void DarkenBackground() => DialogBackground.ColorTo(Color.Black.WithAlpha(Darkest), FadeDuration);

    private void Fit() => Sheet.LocalScale = ViewSize;
}
