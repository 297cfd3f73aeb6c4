namespace Lumo.Game.Map;

/// <summary>
/// Holds the five pages side by side and moves them. A slide is the number of a page as seen from the map, which is 0:
/// -2 to 2, from the settings to the shop. Tabs and the veil over the map follow the pages wherever they are.
/// </summary>
public sealed class ContainerManager : Component, ILateUpdated
{
    public const int LastSlide = 2;

    private const float PageTransitionDuration = 0.5f, MenuTransitionDuration = 0.35f;

    /// <summary>How dark the place on the map gets behind the other pages.</summary>
    private const float VeilAlpha = 0.6f;

    private static readonly IReadOnlyList<MapPage> Pages = [MapPage.Setting, MapPage.Lives, MapPage.Map, MapPage.Leaderboard, MapPage.Shop];

    private readonly SceneObject _container = new("Container");
    private readonly SceneObject[] _pages;
    private readonly Sprite _veil;
    private Tween? _slide;
    private float _pageWidth;
    private int? _punched;

    /// <param name="pages">In their order from the left.</param>
    /// <param name="tabs">Shows where the player is.</param>
    /// <param name="veil">Covers the place on the map.</param>
    public ContainerManager(SceneObject[] pages, TabBar tabs, Sprite veil)
    {
        (_pages, Tabs, _veil) = (pages, tabs, veil);
        foreach (var page in pages) _container.Add(page);
    }

    /// <summary>Told of the page that the player goes to, and when it stands still.</summary>
    public event Action<MapPage>? PageWillBeActive, PageOpened;

    public TabBar Tabs { get; }

    public int CurrentSlideNo { get; private set; }

    public MapPage GetActivePage() => Pages[CurrentSlideNo + LastSlide];

    /// <summary>Where the pages are at the moment, in slides.</summary>
    public float Place => -_container.LocalPosition.X / CameraHelper.Width;

    public void SlideToPosition(int position)
    {
        CurrentSlideNo = Math.Clamp(position, -LastSlide, LastSlide);
        var page = GetActivePage();
        PageWillBeActive?.Invoke(page);
        _slide?.Kill();
        _slide = _container.LocalMoveXTo(-CameraHelper.Width * CurrentSlideNo, PageTransitionDuration).Ease(Ease.OutExpo).OnDone(() => PageOpened?.Invoke(page));
        PunchTab();
    }

    /// <param name="direction">Where the finger went: above 0 to the right, which brings the page on the left.</param>
    public void SlideToNext(float direction) => SlideToPosition(CurrentSlideNo - MathF.Sign(direction));

    public void SlideToNearest() => SlideToPosition((int)MathF.Round(Place));

    /// <summary>The player's finger has taken hold of the pages.</summary>
    public void KillTweens() => _slide?.Kill();

    /// <summary>Puts the pages where the finger wants them.</summary>
    public void MoveTo(float x) => _container.LocalPosition = new Vector3(x, 0, 0);

    public void LateUpdate()
    {
        if (_pageWidth != CameraHelper.Width) Fit();
        Tabs.Show(Place);
        var shade = MathF.Min(1, MathF.Abs(Place)) * VeilAlpha;
        // the map doesn't flash up when a slide only passes it
        _veil.Alpha = _slide is { IsPlaying: true } && CurrentSlideNo != 0 ? MathF.Max(shade, _veil.Alpha) : shade;
    }

    protected override void OnWake()
    {
        Object.Add(_container);
        Fit();
    }

    protected override void OnStart() => PunchTab();

    /// <summary>The tab of a new page greets the player.</summary>
    private void PunchTab()
    {
        if (_punched == CurrentSlideNo) return;
        _punched = CurrentSlideNo;
        Tabs[CurrentSlideNo].Punch(0.5f, MenuTransitionDuration, 3);
    }

    private void Fit()
    {
        _slide?.Kill();
        _pageWidth = CameraHelper.Width;
        MoveTo(-_pageWidth * CurrentSlideNo);
        for (var i = 0; i < _pages.Length; i++) _pages[i].LocalPosition = new Vector3(_pageWidth * (i - LastSlide), 0, 0);
    }
}
