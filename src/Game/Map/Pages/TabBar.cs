namespace Lumo.Game.Map;

/// <summary>The bar at the foot of the map with a tab for each page. The open one is larger and has a name on it.</summary>
public sealed class TabBar : Component
{
    private const float OpenHeight = 160 * Kit.Pixel;

    /// <summary>How much wider the open tab is than the others.</summary>
    private const float OpenShare = 1.3f;

    private readonly Tab[] _tabs;
    private readonly SceneObject[] _lines;
    private readonly Sprite _bar = new(Art.Ui.TabBar), _open = new(Art.Ui.TabOpen);
    private float _place = float.NaN, _width;

    /// <param name="choose">Told of the slide whose tab was tapped.</param>
    public TabBar(Action<int> choose)
    {
        (Picture Icon, string Name)[] pages =
        [
            (Art.Ui.Gear, Term.TabSettings), (Art.Ui.Heart, Term.TabLives), (Art.Ui.Map, Term.Map),
            (Art.Ui.Cup, Term.TabRanking), (Art.Ui.Basket, Term.TabShop),
        ];
        _tabs = [.. pages.Select((page, i) => new Tab(page.Icon, page.Name, () => choose(i - ContainerManager.LastSlide)))];
        _lines = [.. _tabs.Skip(1).Select(static _ => new SceneObject("Line", scale: Kit.PictureScale) { new Sprite(Art.Ui.TabLine) })];
        _ = new SceneObject("TabBar")
        {
            new SortingGroup { Layer = Layers.UI, Order = 50 },
            new ScreenAnchor(new(0, -1)),
            this,
            new SceneObject("Bar", scale: Kit.PictureScale, at: new(0, Tab.Height / 2)) { _bar },
        };
        foreach (var line in _lines) Object.Add(line);
        Object.Add(new SceneObject("Open", scale: Kit.PictureScale) { _open });
        foreach (var tab in _tabs) Object.Add(tab.Object);
    }

    /// <summary>The tab of a slide.</summary>
    public Tab this[int slide] => _tabs[slide + ContainerManager.LastSlide];

    /// <param name="place">The page that is shown, or a place between two pages.</param>
    public void Show(float place)
    {
        var width = CameraHelper.Width / Object.LocalScale.X;
        if (place == _place && width == _width) return;
        (_place, _width) = (place, width);
        _bar.Size = Kit.ToPicture(new(width + 0.2f, Tab.Height));

        var unit = width / (_tabs.Length - 1 + OpenShare);
        var x = -width / 2;
        var open = 0f;
        for (var i = 0; i < _tabs.Length; i++)
        {
            var openness = Openness(i);
            var tabWidth = unit * (1 + (OpenShare - 1) * openness);
            _tabs[i].Show(x + tabWidth / 2, tabWidth, openness);
            open += openness * (x + tabWidth / 2);
            x += tabWidth;
            if (i == _lines.Length) break;
            _lines[i].LocalPosition = new Vector3(x, Tab.IconY, 0);
            _lines[i].Get<Sprite>()!.Alpha = 1 - openness - Openness(i + 1);
        }
        _open.Object.LocalPosition = new Vector3(open, OpenHeight / 2, 0);
        _open.Size = Kit.ToPicture(new(unit * OpenShare + 0.08f, OpenHeight));

        float Openness(int tab) => MathF.Max(0, 1 - MathF.Abs(Math.Clamp(place, -ContainerManager.LastSlide, ContainerManager.LastSlide) - (tab - ContainerManager.LastSlide)));
    }

    /// <summary>Lets one page stand out from the others, or none.</summary>
    public void Focus(int? slide)
    {
        const float others = 0.3f;
        foreach (var tab in _tabs) tab.Alpha = slide is { } one && tab != this[one] ? others : 1;
    }
}
