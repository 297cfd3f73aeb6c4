namespace Lumo.Game.Loading;

/// <summary>
/// The one loading screen. It covers changes of scene, and whatever else the player has to wait for. Lives as long as the game.
/// </summary>
public sealed class LoadingScreenDisplayer : Component, IResized
{
    private const float FadeDuration = 0.3f;

    /// <summary>The screen is laid out in the units of dialogs, of which 8 fill the width of a phone.</summary>
    private const float DesignWidth = 8, LeastHeight = 11;

    private static readonly WorldValue<LoadingScreenDisplayer?> _instance = new();

    private readonly Camera _camera = new() { Depth = 10, Layers = [Layers.LoadingScreen] };
    private readonly SceneObject _renderGroup;
    private LoadingPanel? _panel;
    private LoadingType _currentLoadingType;
    private Sequence? _fade;

    private LoadingScreenDisplayer() => _renderGroup = new SceneObject("RenderGroup", active: false) { _camera };

    public static LoadingScreenDisplayer? Instance => _instance.Value.OrNull();

    /// <summary>From the wish to show it until it has faded out.</summary>
    public bool IsLoadingBeingDiplayed { get; private set; }

    /// <summary>The way in of a screen that stays. Null for one that is not there or goes.</summary>
    public Sequence? Arrival { get; private set; }

    /// <summary>Comes and goes without fading, while the game starts.</summary>
    public bool InstantFade { get; set; }

    public static LoadingScreenDisplayer Create()
    {
        if (Instance is { } old) old.Object.Destroy();
        var made = new LoadingScreenDisplayer();
        new SceneObject("LoadingScreen") { made, made._renderGroup }.Enter().KeepAcrossScenes();
        _instance.Value = made;
        return made;
    }

    /// <returns>Its way in. A newer wish breaks that off, and then the callback doesn't come.</returns>
    public Sequence ShowLoading(LoadingType type, Action? shown = null, string? bottomLineKey = null)
    {
        IsLoadingBeingDiplayed = true;
        if (_panel == null || type != _currentLoadingType || type != LoadingType.Initial) ReplacePanel(type, bottomLineKey);
        _currentLoadingType = type;
        _renderGroup.Active = true;
        Resized();
        return Arrival = Fade(1, InstantFade || type == LoadingType.Initial, () => shown?.Invoke());
    }

    public void StartFadeOut()
    {
        Arrival = null;
        Fade(0, InstantFade, () =>
        {
            IsLoadingBeingDiplayed = false;
            _renderGroup.Active = false;
            _panel?.Object.Destroy();
            _panel = null;
        });
    }

    private void ReplacePanel(LoadingType type, string? bottomLineKey)
    {
        // one that still fades out gives its place with the light that it has
        var opacity = _panel?.Opacity ?? 0;
        _panel?.Object.DestroyNow();
        _panel = LoadingLook.Build(type, bottomLineKey);
        _renderGroup.Add(_panel.Object);
        _panel.Opacity = opacity;
    }

    private Sequence Fade(float to, bool instant, Action done)
    {
        _fade?.Kill();
        _fade = new Sequence().Of(Object);
        if (_panel is { } panel)
        {
            if (instant) panel.Opacity = to;
            else _fade.Append(Tweens.Number(() => panel.Opacity, opacity => panel.Opacity = opacity, to, FadeDuration).Ease(Ease.Linear));
        }
        return _fade.Call(done);
    }

    public void Resized()
    {
        _camera.HalfHeight = MathF.Max(LeastHeight, DesignWidth / _camera.Aspect) / 2;
        _panel?.Fit(new Vector2(_camera.Width, _camera.Height));
    }
}
