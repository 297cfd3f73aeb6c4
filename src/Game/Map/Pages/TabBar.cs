namespace Lumo.Game.Map;

/// <summary>The bar at the foot of the map with a tab for each page. The open one is larger and has a name on it.</summary>
public sealed class TabBar : Component
{
    private const float Height = 128 * Kit.Pixel, OpenHeight = 160 * Kit.Pixel;
    private const float IconY = 64 * Kit.Pixel, OpenIconY = 104 * Kit.Pixel, NameY = 29 * Kit.Pixel;
    private const float IconScale = 0.7f, OpenIconScale = 1;

    /// <summary>How much wider the open tab is than the others.</summary>
    private const float OpenShare = 1.3f;

    private readonly List<Tab> _tabs = [];
    private readonly List<SceneObject> _lines = [];
    private readonly Sprite _bar = new(Art.Ui.TabBar), _open = new(Art.Ui.TabOpen);
    private readonly Action<int> _choose;
    private float _place = float.NaN, _width;

    private TabBar(Action<int> choose) => _choose = choose;

    /// <param name="choose">Told of the slide whose tab was tapped.</param>
    public static TabBar Build(Action<int> choose)
    {
        var bar = new TabBar(choose);
        var root = new SceneObject("TabBar")
        {
            new SortingGroup { Layer = Layers.UI, Order = 50 },
            new ScreenAnchor(new(0, -1)),
            bar,
            new SceneObject("Bar", scale: Kit.PictureScale, at: new(0, Height / 2)) { bar._bar },
        };
        for (var i = 0; i < 4; i++)
        {
            var line = new SceneObject("Line", at: new(0, IconY), scale: Kit.PictureScale) { new Sprite(Art.Ui.TabLine) };
            bar._lines.Add(line);
            root.Add(line);
        }
        root.Add(new SceneObject("Open", scale: Kit.PictureScale, at: new(0, OpenHeight / 2)) { bar._open });
        foreach (var (icon, name) in (ReadOnlySpan<(Picture, string)>)
                 [
                     (Art.Ui.Gear, Term.TabSettings), (Art.Ui.Heart, Term.TabLives), (Art.Ui.Map, Term.Map),
                     (Art.Ui.Cup, Term.TabRanking), (Art.Ui.Basket, Term.TabShop),
                 ])
            root.Add(bar.BuildTab(icon, name));
        return bar;
    }

    /// <param name="place">The page that is shown, or a place between two pages.</param>
    public void Show(float place)
    {
        var width = CameraHelper.Width / Object.LocalScale.X;
        if (place == _place && width == _width) return;
        (_place, _width) = (place, width);
        _bar.Size = Kit.ToPicture(new(width + 0.2f, Height));

        var unit = width / (_tabs.Count - 1 + OpenShare);
        var x = -width / 2;
        var open = 0f;
        for (var i = 0; i < _tabs.Count; i++)
        {
            var openness = Openness(i);
            var tabWidth = unit * (1 + (OpenShare - 1) * openness);
            _tabs[i].Show(x + tabWidth / 2, tabWidth, openness);
            open += openness * (x + tabWidth / 2);
            x += tabWidth;
            if (i == _lines.Count) break;
            _lines[i].LocalPosition = new Vector3(x, IconY, 0);
            _lines[i].Get<Sprite>()!.Alpha = 1 - openness - Openness(i + 1);
        }
        _open.Object.LocalPosition = new Vector3(open, OpenHeight / 2, 0);
        _open.Size = Kit.ToPicture(new(unit * OpenShare + 0.08f, OpenHeight));

        float Openness(int tab) => MathF.Max(0, 1 - MathF.Abs(Math.Clamp(place, -ContainerManager.LastSlide, ContainerManager.LastSlide) - (tab - ContainerManager.LastSlide)));
    }

    /// <summary>Tells how many things wait on a page; nothing for 0.</summary>
    public void ShowCount(int slide, int count) => _tabs[slide + ContainerManager.LastSlide].ShowCount(count);

    /// <summary>What lies on a page has changed.</summary>
    /// <param name="slide">The page.</param>
    /// <param name="icon">What it shows now.</param>
    /// <param name="name">Id of its name.</param>
    public void Rename(int slide, Picture icon, string name) => _tabs[slide + ContainerManager.LastSlide].Rename(icon, name);

    /// <summary>Lets one page stand out from the others, or none.</summary>
    public void Focus(int? slide)
    {
        const float others = 0.3f;
        for (var i = 0; i < _tabs.Count; i++) _tabs[i].Picture.Get<Sprite>()!.Alpha = slide is { } one && i != one + ContainerManager.LastSlide ? others : 1;
    }

    /// <summary>Where the icon of a page is, in the world.</summary>
    public Vector3 PlaceOf(int slide) => _tabs[slide + ContainerManager.LastSlide].Icon.Position;

    /// <summary>Something has reached a page.</summary>
    public void PlayHitAnimation(int slide)
    {
        Punch(slide, 0.12f, 0.25f, 8);
        MapEffects.Play(MapEffects.CoinCollectParticle, PlaceOf(slide));
    }

    /// <summary>Lets the icon of a page swell and swing back; see <see cref="Tweens.PunchScale"/>.</summary>
    public void Punch(int slide, float by, float seconds, int vibrato)
    {
        var picture = _tabs[slide + ContainerManager.LastSlide].Picture;
        picture.KillTweens(complete: true);
        picture.PunchScale(by, seconds, vibrato);
    }

    private SceneObject BuildTab(Picture icon, string name)
    {
        var slide = _tabs.Count - ContainerManager.LastSlide;
        var tab = new Tab(icon, name);
        _tabs.Add(tab);
        return new SceneObject("Tab " + name, tag: SpriteButtonListener.SpriteButtonTag)
        {
            new EventBasedButton(() => _choose(slide)),
            tab.Area,
            tab.Icon,
            tab.Name,
        };
    }

    private sealed class Tab
    {
        private readonly Text _count = Kit.Words(Inks.Dark, 3.6f, 0.5f);
        private readonly SceneObject _badge;

        public Tab(Picture icon, string name)
        {
            _badge = new SceneObject("Badge", at: new(0.45f, 0.38f), z: -0.01f, scale: 1 / Kit.PictureScale, active: false)
            {
                new SceneObject("Ground", scale: 0.85f * Kit.PictureScale) { new Sprite(Art.Ui.BadgeCount) },
                new SceneObject("Count", at: new(0, 0.02f)) { _count },
            };
            Picture = new SceneObject("Picture") { new Sprite(icon), _badge };
            Icon = new SceneObject("Icon") { Picture };
            Name = Kit.Label(name, new(0, NameY), Inks.OnPlate, 3.3f, 1.9f);
        }

        public Collider Area { get; } = new(1, Height, offset: new(0, Height / 2));
        public SceneObject Icon { get; }
        public SceneObject Picture { get; }
        public SceneObject Name { get; }

        public void Rename(Picture icon, string name)
        {
            Picture.Get<Sprite>()!.Picture = icon;
            var words = Name.Get<FastLocalize>()!;
            words.Term = name;
            words.ResetContent();
        }

        public void ShowCount(int count)
        {
            _badge.Active = count > 0;
            _count.Words = count.ToString(CultureInfo.InvariantCulture);
        }

        public void Show(float x, float width, float openness)
        {
            Area.Object.LocalPosition = new Vector3(x, 0, 0);
            Area.Size = new Vector2(width, Height);
            Icon.LocalPosition = new Vector3(0, float.Lerp(IconY, OpenIconY, openness), 0);
            Icon.LocalScale = new Vector3(float.Lerp(IconScale, OpenIconScale, openness) * Kit.PictureScale);
            Name.Get<Text>()!.Alpha = openness;
            Name.LocalScale = new Vector3(0.5f + openness / 2);
        }
    }
}
