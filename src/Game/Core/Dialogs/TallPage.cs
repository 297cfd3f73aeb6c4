using Lumo.Game.Core.Lists;

namespace Lumo.Game.Core.Dialogs;

/// <summary>
/// A page with a list. Its panel is as high as there is room between the coins and the tabs, so that a tall window shows more
/// rows. It is laid out anew when the window takes another shape, or when that has changed which decides how it looks.
/// </summary>
public sealed class TallPage : Component, IUpdated
{
    private const float Most = 12.5f, BelowPanel = 2.05f;

    private readonly Func<float, SceneObject> _build;
    private readonly Func<bool> _hasChanged;
    private readonly float _abovePanel;
    private SceneObject? _place;
    private float _view;

    private TallPage(float abovePanel, Func<bool> hasChanged, Func<float, SceneObject> build) => (_abovePanel, _hasChanged, _build) = (abovePanel, hasChanged, build);

    /// <param name="abovePanel">Room for whoever looks over the upper edge.</param>
    /// <param name="look">Tells in each frame what decides how the panel looks, such as whether there are rows.</param>
    /// <param name="build">Builds the panel for a look and a height.</param>
    public static SceneObject Build<T>(string name, float abovePanel, Func<T> look, Func<T, float, SceneObject> build)
    {
        var shown = look();
        return new(name) { new TallPage(abovePanel, HasChanged, height => build(shown, height)) };

        bool HasChanged()
        {
            var before = shown;
            shown = look();
            return !EqualityComparer<T>.Default.Equals(shown, before);
        }
    }

    /// <summary>For a panel that always looks the same.</summary>
    public static SceneObject Build(string name, float abovePanel, Func<float, SceneObject> build) => Build(name, abovePanel, static () => true, (_, height) => build(height));

    public void Update()
    {
        var banner = CameraHelper.Banner / ScreenAnchor.Scale;
        var view = CameraHelper.Height / ScreenAnchor.Scale - banner;
        if (!_hasChanged() && view == _view) return;
        _view = view;
        var before = _place?.CollectBelow<IContinued>() ?? [];
        _place?.DestroyNow();
        var panel = _build(MathF.Min(Most, view - _abovePanel - BelowPanel));
        panel.LocalPosition = new Vector3(0, (BelowPanel - _abovePanel - banner) / 2, 0);
        _place = new SceneObject("Place") { new ScreenAnchor(Vector2.Zero), new SortingGroup { Layer = Layers.UI }, panel };
        Object.Add(_place);
        foreach (var part in _place.CollectBelow<IContinued>())
            if (before.Find(old => old.GetType() == part.GetType()) is { } same) part.ContinueFrom(same);
        foreach (var list in panel.CollectBelow<VerticalScrollController>())
        {
            list.CurrentSwipeManager = World.Current.Objects.Find<ISwipeManager>();
            // it takes the place of one that a dialog holds still
            list.ScrollLocked = DialogManager.Instance.AreThereActiveDialogs;
        }
    }

    protected override void OnStart() => Update();
}

/// <summary>A part of such a page on which the player sets something that has to outlast a new layout.</summary>
public interface IContinued
{
    /// <param name="before">The same part as it was laid out until now.</param>
    void ContinueFrom(IContinued before);
}
