using Lumo.Game.Core.Lists;

namespace Lumo.Game.Core.Dialogs;

/// <summary>
/// A page with a list. Its panel is as high as there is room between the coins and the tabs, so that a tall window shows more
/// rows. When the window takes another shape, it is laid out anew.
/// </summary>
public sealed class TallPage : Component, IUpdated
{
    private const float Most = 12.5f, BelowPanel = 2.05f;

    private readonly Func<TallPage, float, SceneObject> _build;
    private readonly float _abovePanel;
    private SceneObject? _place;
    private float _view;

    private TallPage(float abovePanel, Func<TallPage, float, SceneObject> build) => (_abovePanel, _build) = (abovePanel, build);

    /// <param name="abovePanel">Room for whoever looks over the upper edge.</param>
    /// <param name="build">Builds the panel for a height. It may ask the page for a new one.</param>
    public static SceneObject Build(string name, float abovePanel, Func<TallPage, float, SceneObject> build) => new(name) { new TallPage(abovePanel, build) };

    /// <summary>Something on the panel is out of date.</summary>
    public void BuildAnew() => _view = 0;

    public void Update()
    {
        var banner = CameraHelper.Banner / ScreenAnchor.Scale;
        var view = CameraHelper.Height / ScreenAnchor.Scale - banner;
        if (view == _view) return;
        _view = view;
        _place?.DestroyNow();
        var panel = _build(this, MathF.Min(Most, view - _abovePanel - BelowPanel));
        panel.LocalPosition = new Vector3(0, (BelowPanel - _abovePanel - banner) / 2, 0);
        _place = new SceneObject("Place") { new ScreenAnchor(Vector2.Zero), new SortingGroup { Layer = Layers.UI }, panel };
        Object.Add(_place);
        foreach (var list in panel.CollectBelow<VerticalScrollController>())
        {
            list.CurrentSwipeManager = World.Current.Objects.Find<ISwipeManager>();
            // it takes the place of one that a dialog holds still
            list.ScrollLocked = DialogManager.Instance.AreThereActiveDialogs;
        }
    }

    protected override void OnStart() => Update();
}
