using Lumo.Game.Core.Lists;

namespace Lumo.Game.Events;

/// <summary>
/// A ranking that the player can scroll through. As long as the player's own row is still to come, a copy of it is pinned to
/// the lower edge. Until there are rows it shows that they are on their way.
/// </summary>
public sealed class RankingList : Component, ILateUpdated
{
    private const float Pitch = 1.24f, Margin = 0.08f;

    /// <summary>What whole rows need.</summary>
    public static readonly float FullWidth = RankingRowView.Size.X + 0.12f + 2 * ListTray.Rim;

    private static readonly Color Ground = Color.Hex("#F8DFB6");

    private readonly ListTray _tray;
    private readonly VerticalScrollController _scroll;
    private readonly PooledScrollController<RankingRow> _rows;
    private readonly SceneObject _pinned, _loading = LoadingIndicator.Build();
    private readonly RankingRowView _own;
    private readonly Text _notice = new();
    private readonly RowAction _action;
    private readonly KickButton _button;
    private IReadOnlyList<RankingRow>? _waiting;
    private int _ownIndex = -1;

    private RankingList(Vector2 size, RankingColumns columns)
    {
        _tray = new ListTray(size);
        _scroll = _tray.Scroll;
        var width = _scroll.ScrollArea.Size.X;
        _rows = new PooledScrollController<RankingRow>(_scroll, columns.Row, Pitch, ShowRow) { Margin = Margin };
        _action = columns.Action ?? RowAction.ViewTeam(columns.Referral);
        _button = new KickButton(_action.Term, _action.IsHarsh);
        if (columns.IsOnMap) _button.Object.AnswerOnMap();
        _scroll.Content.Add(_button.Object);
        _own = RankingRowView.Build(columns);
        _pinned = new SceneObject("Pinned", active: false)
        {
            // rows sink into the ground before they come to it
            new SceneObject("Ground", at: new(0, -0.1f)) { new Sprite(Picture.White) { Size = new(width, Pitch - 0.2f), Color = Ground } },
            new SceneObject("Shade", at: new(0, Pitch / 2), angle: 180, scale: Kit.PictureScale)
            {
                new Sprite(Art.Ui.Fade) { Size = Kit.ToPicture(new(width, 0.4f)), Color = Ground },
            },
            _own.Object,
        };
        _tray.Opening.Add(_pinned);
        _tray.Opening.Add(Kit.Paragraph(_notice, default, Inks.Soft, 3.9f, new(width - 0.8f, 1.7f)));
    }

    /// <summary>Others than those of <see cref="Show"/> are still on their way.</summary>
    public bool IsComing { get; set; }

    /// <summary>Says why nobody is on it but the player; empty when somebody is.</summary>
    public string Notice
    {
        set => _notice.Words = value;
    }

    /// <summary>Fills the room that a dialog has for it.</summary>
    public static RankingList Build(TallDialog room, RankingColumns columns) => Build(room.List, room.ListSize, columns);

    /// <param name="at">Its middle.</param>
    /// <param name="size">Of its frame.</param>
    /// <param name="columns">What its rows show.</param>
    public static RankingList Build(Vector2 at, Vector2 size, RankingColumns columns)
    {
        var list = new RankingList(size, columns);
        _ = new SceneObject("RankingList", at: at) { list, list._tray.Object, list._loading };
        list._loading.Active = true;
        return list;
    }

    /// <summary>Shows the rows from the first one on.</summary>
    /// <param name="rows">In their order.</param>
    /// <param name="keepsPosition">For a player who reads the list already: it stays where it is.</param>
    public void Show(IReadOnlyList<RankingRow> rows, bool keepsPosition = false)
    {
        _waiting = _scroll.Content.Live ? null : rows;
        if (_waiting != null) return;
        _loading.Active = IsComing;
        _rows.UpdateDataProvider(rows, keepsPosition);
        _ownIndex = rows.ToList().FindLastIndex(static row => row.IsOwn);
        if (_ownIndex >= 0) _own.Show(rows[_ownIndex]);
    }

    /// <summary>Brings the player's own row into the middle.</summary>
    public void ScrollToOwn()
    {
        if (_ownIndex >= 0) _scroll.ScrollTo(_rows.PositionOf(_ownIndex) - _scroll.VisibleLength / 2);
    }

    public void LateUpdate()
    {
        _pinned.Active = _ownIndex >= 0 && _rows.PositionOf(_ownIndex) + Pitch / 2 > _scroll.Position + _scroll.VisibleLength + Margin;
        _pinned.LocalPosition = new Vector3(0, (Pitch - _scroll.VisibleLength) / 2, -0.01f);
    }

    private void ShowRow(SceneObject thing, RankingRow row)
    {
        var view = thing.Get<RankingRowView>()!;
        view.Tapped = (tapped, at) =>
        {
            if (_action.IsFor(tapped)) _button.Show(at.LocalPosition, isUp: at.Position.Y < Object.Position.Y, () => _action.Act(tapped));
        };
        view.Show(row);
    }

    /// <summary>Rows need a list that has been seen.</summary>
    protected override void OnStart()
    {
        if (_waiting is { } rows) Show(rows);
    }
}
