using Lumo.Game.Core.Lists;
using Lumo.Game.Data;

namespace Lumo.Game.Social;

/// <summary>The entries of the chat below each other. Who reads the latest sees new ones come in; who reads older ones is left in peace.</summary>
internal sealed class ChatList(SocialHelper helper, VerticalScrollController scroll) : Component, IUpdated, ILocalized
{
    private const float Margin = 0.2f, Gap = 0.14f, MoveSeconds = 0.3f, NearEnd = 0.5f;

    /// <summary>Share of the way to the latest entry that the list makes up in each frame.</summary>
    private const float Glide = 0.18f;

    private readonly Dictionary<ChatRow, (SceneObject Thing, float Top, float Height)> _rows = [];
    private readonly KickButton _report = new(Term.Report, isHarsh: true, distance: 0.6f);
    private float _length;
    private bool _followsEnd;

    public static SceneObject Build(SocialHelper helper, Vector2 at, Vector2 size)
    {
        var tray = new ListTray(size);
        return new SceneObject("ChatList", at: at) { new ChatList(helper, tray.Scroll), tray.Object };
    }

    public void Update()
    {
        if (_followsEnd)
        {
            var way = _length + Margin - scroll.VisibleLength - scroll.Position;
            _followsEnd = way > 0.01f && !scroll.IsDragging;
            if (_followsEnd) scroll.ScrollTo(scroll.Position + way * Glide);
        }
        // what can't be seen needs no drawing
        foreach (var (thing, top, height) in _rows.Values)
        {
            var isSeen = top < scroll.Position + scroll.VisibleLength + 1 && top + height > scroll.Position - 1;
            if (thing.Active != isSeen) thing.Active = isSeen;
        }
    }

    public void Localized() => Redraw();

    protected override void OnStart()
    {
        helper.Chat.Loaded += Load;
        helper.Chat.Added += Add;
        helper.Chat.Changed += Change;
        helper.Chat.Removed += Remove;
        helper.Lives.HelpRefused += Redraw;
        _report.Object.AnswerOnMap();
        scroll.Content.Add(_report.Object);
        Load();
    }

    protected override void OnDestroyed()
    {
        helper.Chat.Loaded -= Load;
        helper.Chat.Added -= Add;
        helper.Chat.Changed -= Change;
        helper.Chat.Removed -= Remove;
        helper.Lives.HelpRefused -= Redraw;
    }

    /// <summary>Where the player has tapped.</summary>
    private void OfferReport(ChatMessage message)
    {
        var point = SpriteButtonListener.Instance!.LastTouchUpPosition;
        _report.Show(new Vector3(scroll.Content.ToLocal(point), 0), isUp: point.Y < Object.Position.Y, () => helper.Reports.Report(message));
    }

    private void Load()
    {
        Redraw();
        scroll.ScrollToBottom();
    }

    private void Redraw()
    {
        foreach (var (thing, _, _) in _rows.Values) thing.Destroy();
        _rows.Clear();
        foreach (var row in helper.Chat.Rows.Where(IsWanted)) Draw(row, 0);
        Arrange(moves: false);
    }

    private bool IsWanted(ChatRow row) => helper.Chat.IsEnabled || row.Message?.Type != ChatMessageType.UserMessage;

    private void Add(ChatRow row)
    {
        if (!IsWanted(row)) return;
        var thing = Draw(row, _length);
        Arrange(moves: true);
        // the player wants to see what they have said
        if (row.Message?.FromId == UserIdHelper.Instance.UserId) _followsEnd = true;
        thing.LocalScale = Vector3.Zero;
        thing.ScaleTo(1, MoveSeconds).Ease(Ease.OutSine);
    }

    private void Change(ChatRow row)
    {
        if (!_rows.Remove(row, out var old)) return;
        old.Thing.Destroy();
        Draw(row, old.Top);
        Arrange(moves: true);
    }

    private void Remove(ChatRow row)
    {
        if (!_rows.Remove(row, out var old)) return;
        old.Thing.KillTweens();
        old.Thing.ScaleTo(0, MoveSeconds).Ease(Ease.OutSine).OnDone(old.Thing.Destroy);
        Arrange(moves: true);
    }

    private SceneObject Draw(ChatRow row, float top)
    {
        var thing = ChatRowLook.Build(row, helper, OfferReport, out var height);
        thing.LocalPosition = new Vector3(thing.LocalPosition.X, -top, 0);
        scroll.Content.Add(thing);
        _rows[row] = (thing, top, height);
        return thing;
    }

    /// <param name="moves">Entries glide to their new places.</param>
    private void Arrange(bool moves)
    {
        var position = scroll.Position;
        _followsEnd |= position + scroll.VisibleLength > _length - NearEnd;
        _length = Margin;
        foreach (var row in helper.Chat.Rows)
        {
            if (!_rows.TryGetValue(row, out var drawn)) continue;
            var (thing, top, height) = drawn;
            if (top != _length)
            {
                thing.KillTweens(complete: true);
                if (moves) thing.LocalMoveYTo(-_length, MoveSeconds);
                else thing.LocalPosition = thing.LocalPosition with { Y = -_length };
                _rows[row] = (thing, _length, height);
            }
            _length += height + Gap;
        }
        scroll.SetContentSize(_length + Margin, shouldUpdateScrollLock: false);
        scroll.ScrollTo(position);
    }
}
