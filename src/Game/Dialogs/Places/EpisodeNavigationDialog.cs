using Lumo.Game.Core.Lists;
using Lumo.Game.Data;
using Lumo.Game.Reports;
using Lumo.Game.Rewards;

namespace Lumo.Game.Dialogs;

/// <summary>All places of the game side by side, to look back and forward. Those still to come are grey.</summary>
public sealed class EpisodeNavigationDialog : StageDialog, ILateUpdated
{
    private const float ItemWidth = 5.6f, ListHeight = 10, ListY = 0.2f, PopSeconds = 0.25f;

    /// <summary>The one in the middle is the largest.</summary>
    private const float SmallerPerUnit = 0.035f;

    private static readonly Template Item = new("EpisodeNavigationItem", static () => new SceneObject());

    private readonly int _currentEpisode;
    private readonly HorizontalScrollController _scroll = new() { ScrollArea = new Collider(8, ListHeight), Step = ItemWidth };
    private readonly PooledScrollController<int> _list;
    private readonly SceneObject _close = new("Close", at: new(0, -6.05f), active: false);
    private bool _hasScrolled;

    private EpisodeNavigationDialog(int currentEpisode)
    {
        _currentEpisode = currentEpisode;
        _close.Add(Kit.RoundButton(Art.Ui.ButtonClose, Close, default, closes: true));
        _list = new PooledScrollController<int>(_scroll, Item, ItemWidth, Prepare) { Margin = (8 - ItemWidth) / 2 };
    }

    /// <param name="currentEpisode">The one that the player has come to.</param>
    public static void Show(int currentEpisode) => DialogManager.Instance.ShowDialog(
        new Template("EpisodeNavigationDialog", () => new EpisodeNavigationDialog(currentEpisode).Build()));

    public override bool CanHandleBackButton() => true;

    public override void OnDialogClosed()
    {
        EventSender.Listener?.Hear(PlayerReports.EpisodeNavigationClose(_hasScrolled));
        base.OnDialogClosed();
    }

    protected override IEnumerator<Wait> Play()
    {
        _list.UpdateDataProvider([.. Enumerable.Range(1, Episodes.Count)]);
        _scroll.ScrollTo(_list.PositionOf(_currentEpisode - 1) - _scroll.VisibleLength / 2);
        _scroll.Object.LocalScale = new Vector3(0.85f);
        PopUp(_close);
        yield return _scroll.Object.ScaleTo(1, PopSeconds).Ease(Ease.OutBack);
    }

    public void LateUpdate()
    {
        _hasScrolled |= _scroll.IsDragging;
        foreach (var (index, item) in _list.Rows)
        {
            var distance = _list.PositionOf(index) - _scroll.Position - _scroll.VisibleLength / 2;
            item.LocalScale = new Vector3(1 - SmallerPerUnit * MathF.Min(ItemWidth, MathF.Abs(distance)));
        }
    }

    private void Prepare(SceneObject item, int episode)
    {
        foreach (var old in item.Children.ToArray()) old.DestroyNow();
        World.Current.Drawing.Expect(Episodes.MapPicture(episode));
        var isLocked = episode > _currentEpisode;
        var (first, last) = Episodes.LevelsOf(episode);
        item.Add(PlaceFrame.Build(episode, isLocked));
        item.Add(Words(Localization.Get(Term.Episode, episode), PlaceFrame.Size.Y / 2 + 0.5f, 5));
        item.Add(Words(Localization.Get(Term.LevelsFromTo, first, last), -PlaceFrame.Size.Y / 2 - 0.95f, 4));
        if (isLocked) item.Add(ItemPictures.Draw(Art.Ui.Padlock, new(0, 0.3f), 1.5f));
    }

    private static SceneObject Words(string words, float y, float size) => new("Words", at: new(0, y)) { Kit.Words(Inks.Light, size, 5, words) };

    private SceneObject Build() => new("EpisodeNavigationDialog")
    {
        new SortingGroup { Layer = Layers.Dialogs },
        this,
        NightStage.Build(new(0, ListY), _currentEpisode),
        new SceneObject("List", at: new(0, ListY)) { _scroll.ScrollArea, _scroll },
        _close,
    };
}
