using Lumo.Game.Backend;
using Lumo.Game.Core.Figures;
using Lumo.Game.Data;
using Lumo.Game.Events;
using Lumo.Game.Publisher;

namespace Lumo.Game.Map;

/// <summary>
/// The page with the players who have come furthest. The player's own place is always to be seen, also when it is the only one.
/// The publisher ranks all players; without one the page shows the rankings of the backend.
/// </summary>
public sealed class LeaderboardPage : Component, IPaused
{
    private const int MostPlayers = 51;

    /// <summary>Rows are made for dialogs that are a little wider.</summary>
    private const float ListScale = 0.92f;

    /// <summary>Of a page that nobody is on but the player.</summary>
    private const float EmptyHeight = 6.6f;

    private static readonly RankingColumns _columns = new() { ScorePicture = Art.Ui.Map };

    private readonly TallPage _page;
    private readonly ContainerManager _pages = MapManager.Instance!.Container;
    private readonly BackendRankings? _rankings;
    private readonly RankingList _list;
    private readonly SceneObject _nobody;

    private LeaderboardPage(TallPage page, float height)
    {
        const float head = 1.15f, edge = 0.38f;
        _page = page;
        var isOfBackend = !Neighbours.Publisher.HasRanking && BackendCaller.Exists;
        if (Ranks.Players.Count == 0 && !isOfBackend) height = MathF.Min(EmptyHeight, height);
        var (at, size) = (new Vector2(0, (edge - head) / 2), new Vector2(Kit.PanelWidth - 0.72f, height - head - edge));
        _list = RankingList.Build(at, size / ListScale, _columns);
        _list.Object.LocalScale = new Vector3(ListScale);
        _nobody = new SceneObject("Nobody", at: at - new Vector2(0, 0.6f))
        {
            ItemPictures.Draw(Art.Ui.Cup, new(0, 0.75f), 1.3f),
            Kit.Paragraph(Term.RankingPageMessage, new(0, -0.75f), Inks.Soft, 3.9f, new(size.X - 0.8f, 1.7f)),
        };
        _nobody.Active = Ranks.Players.Count == 0;
        if (isOfBackend) _rankings = new BackendRankings(at, size, ListScale);
        var fennick = new SceneObject("Fennick", at: new(0, -0.35f), scale: 0.44f) { FennickLook.BuildCheering() };
        PageLook.Panel(Term.TabRanking, height, fennick, _rankings != null ? [_rankings.Object] : [_list.Object, _nobody]).Add(this);
    }

    private static RankManager Ranks => RankManager.Instance;

    public static SceneObject Build() => TallPage.Build(Term.TabRanking, 2.3f, static (page, height) => new LeaderboardPage(page, height).Object);

    public void Paused(bool away)
    {
        if (!away) PageWillBeActive(_pages.GetActivePage());
    }

    protected override void OnWake()
    {
        Ranks.OnRankListChanges += Show;
        Localization.Localized += Show;
        _pages.PageWillBeActive += PageWillBeActive;
    }

    protected override void OnStart() => PageWillBeActive(MapPage.Leaderboard);

    protected override void OnDestroyed()
    {
        Ranks.OnRankListChanges -= Show;
        Localization.Localized -= Show;
        _pages.PageWillBeActive -= PageWillBeActive;
    }

    private void PageWillBeActive(MapPage page)
    {
        if (page != MapPage.Leaderboard) return;
        if (_rankings != null)
        {
            _rankings.Refresh();
            return;
        }
        Show();
        Ranks.GetRankList();
    }

    private void Show()
    {
        if (_nobody.Active != (Ranks.Players.Count == 0)) _page.BuildAnew();
        var own = Ranks.Own;
        List<RankingRow> rows = [.. Ranks.Players.Take(MostPlayers).Select(RowOf)];
        _nobody.Active = rows.Count == 0;
        if (rows.Count == 0) own = own with { RankI = 0, LevelI = LevelHelper.Instance.NextLevel };
        if (!rows.Exists(static row => row.IsOwn)) rows.Add(RowOf(own));
        _list.Show(rows);

        RankingRow RowOf(PlayerData player)
        {
            var isOwn = player.Uid == own.Uid;
            // the service can know the player by an old name
            return new RankingRow(player.RankI, isOwn ? own.NickName : player.NickName, player.LevelI)
            {
                IsOwn = isOwn,
                Remark = player.RankI > 0 ? null : Localization.Get(Term.NotOnTheRank),
            };
        }
    }
}
