using Lumo.Game.Backend;
using Lumo.Game.Core.Figures;
using Lumo.Game.Core.Net;
using Lumo.Game.Data;
using Lumo.Game.Events;
using Lumo.Game.Publisher;

namespace Lumo.Game.Map;

/// <summary>
/// The page with the players who have come furthest. The player's own place is always to be seen, also when it is the only one.
/// The publisher ranks all players; without one the page shows the rankings of the backend. Whoever ranks them is asked when the
/// player looks, however often the panel is laid out meanwhile.
/// </summary>
public sealed class LeaderboardPage : Component, IPaused, ILocalized
{
    private const int MostPlayers = 51;

    /// <summary>Rows are made for dialogs that are a little wider.</summary>
    private const float ListScale = 0.92f;

    /// <summary>Of a page that nobody is on but the player.</summary>
    private const float EmptyHeight = 6.6f;

    private static readonly RankingColumns _columns = new() { ScorePicture = Art.Ui.Map };

    private readonly BackendRankings? _ofBackend = !Neighbours.Publisher.HasRanking && BackendCaller.Exists ? new() : null;
    private RankingList? _list;
    private Text? _notice;

    private LeaderboardPage() { }

    private static RankManager Ranks => RankManager.Instance;

    private static ContainerManager Pages => MapManager.Instance!.Container;

    private static bool IsCutOff => Neighbours.Publisher.HasRanking && !ServiceAddresses.CanReach(ServiceAddresses.Current.Publisher);

    public static SceneObject Build()
    {
        var page = new LeaderboardPage();
        var tall = TallPage.Build(Term.TabRanking, 2.3f, () => page._ofBackend == null && Ranks.Players.Count == 0, page.BuildPanel);
        tall.Add(page);
        if (page._ofBackend != null) tall.Add(page._ofBackend);
        return tall;
    }

    public void Paused(bool away)
    {
        if (!away) PageWillBeActive(Pages.GetActivePage());
    }

    public void Localized() => Refresh();

    protected override void OnWake() => Ranks.OnRankListChanges += Refresh;

    protected override void OnStart()
    {
        Pages.PageWillBeActive += PageWillBeActive;
        PageWillBeActive(MapPage.Leaderboard);
    }

    protected override void OnDestroyed() => Ranks.OnRankListChanges -= Refresh;

    private SceneObject BuildPanel(bool isEmpty, float height)
    {
        const float head = 1.15f, edge = 0.38f;
        if (isEmpty) height = MathF.Min(EmptyHeight, height);
        var (at, size) = (new Vector2(0, (edge - head) / 2), new Vector2(Kit.PanelWidth - 0.72f, height - head - edge));
        var fennick = new SceneObject("Fennick", at: new(0, -0.35f), scale: 0.44f) { FennickLook.BuildCheering() };
        if (_ofBackend != null) return PageLook.Panel(Term.TabRanking, height, fennick, _ofBackend.Build(at, size, ListScale));
        _list = RankingList.Build(at, size / ListScale, _columns);
        _list.Object.LocalScale = new Vector3(ListScale);
        _notice = new Text();
        Refresh();
        var panel = PageLook.Panel(Term.TabRanking, height, fennick, _list.Object);
        if (isEmpty)
            panel.Add(new SceneObject("Nobody", at: at - new Vector2(0, 0.6f))
            {
                ItemPictures.Draw(Art.Ui.Cup, new(0, 0.75f), 1.3f),
                Kit.Paragraph(_notice, new(0, -0.75f), Inks.Soft, 3.9f, new(size.X - 0.8f, 1.7f)),
            });
        return panel;
    }

    private void PageWillBeActive(MapPage page)
    {
        if (page != MapPage.Leaderboard) return;
        if (_ofBackend == null)
        {
            // the player can have another name by now
            Show(keepsPosition: false);
            Ranks.GetRankList();
        }
        else _ofBackend.Refresh();
    }

    /// <summary>The player may be reading.</summary>
    private void Refresh() => Show(keepsPosition: true);

    private void Show(bool keepsPosition)
    {
        var own = Ranks.Own;
        List<RankingRow> rows = [.. Ranks.Players.Take(MostPlayers).Select(RowOf)];
        if (rows.Count == 0) own = own with { RankI = 0, LevelI = LevelHelper.Instance.NextLevel };
        if (!rows.Exists(static row => row.IsOwn)) rows.Add(RowOf(own));
        _list?.Show(rows, keepsPosition);
        _notice?.Words = Localization.Get(IsCutOff ? Term.NoInternetConnection : Term.RankingPageMessage);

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
