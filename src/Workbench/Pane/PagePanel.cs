using Lumo.Game.Core.Lists;

namespace Lumo.Workbench;

/// <summary>A page as it is seen: its title, a search field and its lines, and below them how the game is.</summary>
internal sealed class PagePanel : Component, IUpdated
{
    private const float HeadHeight = 0.9f, SearchHeight = 1, SearchScale = 0.75f, Margin = 0.2f;

    private static readonly Color Dark = Color.Hex("#3A2A78"), Ground = Color.Hex("#EEE8FB");

    private readonly Page _page;
    private readonly Text _nothing = new(Localization.Get(Term.WorkbenchNothing)) { Style = Inks.Soft, Size = 3.4f };
    private readonly VerticalScrollController _scroll;
    private readonly PooledScrollController<Line> _lines;
    private readonly TextField _field;
    private readonly GameStatus _status;
    private IReadOnlyList<Line> _found = [];

    private PagePanel(Page page, GameStatus status, Vector2 list, TextField search)
    {
        (_page, _status) = (page, status);
        _scroll = new VerticalScrollController { ScrollArea = new Collider(list.X, list.Y) };
        var row = new Template("Line", () => LineRow.Build(list.X));
        _lines = new PooledScrollController<Line>(_scroll, row, LineRow.Height, static (thing, line) => thing.Get<LineRow>()!.Show(line));
        _field = search;
    }

    /// <param name="size">Of the screen, in units.</param>
    public static PagePanel Create(Page page, GameStatus status, Vector2 size, bool canReturn)
    {
        var width = size.X - 2 * Margin;
        var top = size.Y / 2 - HeadHeight;
        var bottom = -size.Y / 2 + GameStatus.Height;
        var list = new Vector2(width, top - SearchHeight - bottom);
        var search = InputBox.Build(page.Question ?? Term.WorkbenchSearch, new(0, top - SearchHeight / 2), new(width / SearchScale, 0.9f), limit: 200);
        search.Object.LocalScale = new(SearchScale);
        var panel = new PagePanel(page, status, list, search);
        var title = new Text(page.Title) { Style = Inks.Light, Size = 4.4f, Box = new(width - 2.4f, HeadHeight), Fits = true };
        var middle = new Vector2(0, bottom + list.Y / 2);
        new SceneObject("Panel")
        {
            panel,
            new SceneObject("Opening", at: middle) { new Mask(list.X, list.Y), panel._scroll.ScrollArea, panel._scroll },
            new SceneObject("Nothing", at: middle) { panel._nothing },
            // what covers the list's ends also keeps touches from it
            new SceneObject("Head", z: -1)
            {
                Plate(new(0, top + HeadHeight / 2), new(size.X, HeadHeight), Dark),
                Plate(new(0, top - SearchHeight / 2), new(size.X, SearchHeight), Ground),
                new SceneObject("Title", at: new(0, top + HeadHeight / 2)) { title },
            },
            new SceneObject("Search", z: -2) { search.Object },
            status.Build(new(0, -size.Y / 2 + GameStatus.Height / 2), size.X),
        }.Enter();
        if (canReturn) panel.Object.Add(BackButton(new(-size.X / 2 + 0.6f, top + HeadHeight / 2)));
        return panel;
    }

    /// <summary>Whoever just types is searching for something else.</summary>
    public void Update()
    {
        if (_field.Focused || World.Current.Input.Typed.Length == 0) return;
        _field.Value = "";
        _field.Focus();
    }

    /// <summary>Brings what changes by itself up to date.</summary>
    public void Refresh()
    {
        _status.Refresh();
        if (_page.IsLive && _scroll.Position < LineRow.Height) Fill();
        else _lines.UpdateAllEntries();
    }

    protected override void OnStart()
    {
        _field.Value = _page.Search;
        _field.Changed += search =>
        {
            _page.Search = search;
            Fill();
        };
        _field.Entered += () =>
        {
            // "57" and Enter plays level 57
            if (_page.Search.Length > 0) _found.FirstOrDefault()?.Tap?.Invoke();
        };
        Fill();
        _status.Refresh();
    }

    private void Fill()
    {
        _found = _page.Find();
        _nothing.Enabled = _found.Count == 0;
        _lines.UpdateDataProvider(_found);
    }

    internal static SceneObject Plate(Vector2 at, Vector2 size, Color color) =>
        new("Plate", at: at) { new Collider(size.X, size.Y), new Sprite(Picture.White) { Size = size, Color = color } };

    private static SceneObject BackButton(Vector2 at) => new("Back", at: at, z: -2, tag: SpriteButtonListener.SpriteButtonTag)
    {
        new EventBasedButton(static () => UPanelManager.Instance.PanelReturn()),
        new Collider(1.2f, HeadHeight),
        new Text("‹") { Style = Inks.Light, Size = 8 },
    };
}
