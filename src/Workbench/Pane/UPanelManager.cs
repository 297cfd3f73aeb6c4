using Lumo.Game.Gameplay;

namespace Lumo.Workbench;

/// <summary>The workbench's pages: a stack of which the top one is seen. The back key leads to the one below.</summary>
internal sealed class UPanelManager : Component, IUpdated, IInputRule, ILocalized
{
    /// <summary>Units that are seen at least, however small the window is.</summary>
    private static readonly Vector2 Least = new(8, 11);

    private const int FramesToRefresh = World.StepsPerSecond / 2;

    private static readonly WorldValue<UPanelManager?> _instance = new();

    private readonly Bench _bench;
    private readonly Camera _camera = new() { Background = Color.Hex("#EEE8FB") };
    private readonly FPSMeter _meter = new();
    private readonly List<Page> _shownPanels = [];
    private Vector2 _screen;
    private PagePanel? _panel;

    private UPanelManager(Bench bench) => _bench = bench;

    public static UPanelManager Instance => _instance.Value!;

    private Page Top => _shownPanels[^1];

    public static void Build(Bench bench)
    {
        var manager = new UPanelManager(bench);
        new SceneObject("Camera") { manager._camera, new SpriteButtonListener(), manager._meter, manager }.Enter();
        manager.OpenPanel(Pages.Home(bench));
    }

    /// <summary>A remark that goes by itself.</summary>
    /// <param name="term">Id of what it says.</param>
    public static void ShowTips(string term) => TipsPanel.Create(Localization.Get(term));

    public void OpenPanel(Page page)
    {
        _shownPanels.Add(page);
        Show();
    }

    /// <summary>Back to the page below. The first one stays, without what was searched for.</summary>
    public void PanelReturn()
    {
        if (_shownPanels.Count == 1) Top.Search = "";
        else _shownPanels.RemoveAt(_shownPanels.Count - 1);
        Show();
    }

    public bool TakesBackKey()
    {
        PanelReturn();
        return true;
    }

    public void Update()
    {
        if (World.Current.Screen.Size != _screen) Show();
        else if (Time.Frame % FramesToRefresh == 0) _panel!.Refresh();
    }

    protected override void OnWake() => _instance.Value = this;

    protected override void OnEnabled() => InputRules.Join(this);

    protected override void OnDisabled() => InputRules.Leave(this);

    /// <summary>Pages keep the words with which they were made.</summary>
    public void Localized()
    {
        _shownPanels.Clear();
        OpenPanel(Pages.Home(_bench));
    }

    private void Show()
    {
        _screen = World.Current.Screen.Size;
        var pixels = MathF.Min(_screen.X / Least.X, _screen.Y / Least.Y);
        _camera.HalfHeight = _screen.Y / pixels / 2;
        _panel?.Object.Destroy();
        _panel = PagePanel.Create(Top, new GameStatus(_bench, _meter), _screen / pixels, canReturn: _shownPanels.Count > 1);
    }
}
