using Lumo.Game.Backend;
using Lumo.Game.Core.Lists;
using Lumo.Game.Core.Net;
using Lumo.Game.Data;
using Lumo.Game.Events;
using Lumo.Game.Loading;
using Lumo.Game.Map;
using Lumo.Game.Publisher;
using Lumo.Game.Social;
using Lumo.Game.Store;

namespace Lumo.Game.Tests.Journey;

/// <summary>What the player gets on the map and on the pages beside it.</summary>
public sealed class PageTests : IDisposable
{
    private readonly Road _road = new(folder: null);

    private static InventoryHelper Inventory => InventoryHelper.Instance;

    public void Dispose() => _road.Dispose();

    [Fact]
    public void A_life_that_was_sent_is_taken_when_there_is_room_for_it()
    {
        GoToMap(won: 5);
        foreach (var from in new[] { "Mirelle", "Pip" }) InboxDAO.Instance.AddEntry(from, "1", from.Length, 0);
        // the level that the player has left has cost one
        Assert.Equal(4, LifeStatusHelper.Instance.GetNumberOfLives());
        Assert.True(Neighbours.Map.HasLivesPage);
        Neighbours.Map.ShowLivesPage();
        _road.Seconds(1);
        for (var taps = 0; taps < 2; taps++)
        {
            _road.Tap(_road.World.Objects.Find<LifeRow>()!.Object.GetBelow<PushButton>()!.Object.Position);
            _road.Seconds(0.2f);
        }
        Assert.Equal((5, "Pip"), (LifeStatusHelper.Instance.GetNumberOfLives(), Assert.Single(InboxDAO.Instance.GetAllEntries()!).From));
    }

    [Fact]
    public void A_life_that_was_sent_waits_on_when_there_is_no_room_after_the_video()
    {
        GoToMap(won: 5);
        Neighbours.Advertisements = new LongVideo();
        InboxDAO.Instance.AddEntry("Pip", "1", 1, 0);
        Neighbours.Map.ShowLivesPage();
        _road.Seconds(1);
        _road.Tap(_road.World.Objects.Find<LifeRow>()!.Object.GetBelow<PushButton>()!.Object.Position);
        Assert.Equal((5, 1), (LifeStatusHelper.Instance.GetNumberOfLives(), InboxDAO.Instance.GetCount()));
    }

    [Fact]
    public void A_player_who_turns_a_page_is_not_held_up_when_there_is_no_news()
    {
        GoToMap(won: 5);
        var (input, size) = (_road.World.Input, _road.World.Screen.Size);
        input.Press(size * new Vector2(0.9f, 0.5f));
        _road.Seconds(0.1f);
        for (var x = 0.8f; x >= 0.2f; x -= 0.1f)
        {
            input.Move(size * new Vector2(x, 0.5f));
            _road.Seconds(0.1f);
        }
        Neighbours.Map.RestartAnimations();
        _road.Seconds(0.3f);
        input.Release(size * new Vector2(0.2f, 0.5f));
        _road.Seconds(0.1f);
        Assert.Equal(MapPage.Leaderboard, MapManager.Instance!.Container.GetActivePage());
    }

    [Fact]
    public void The_map_hands_over_one_present_a_day()
    {
        GoToMap(won: 6);
        Assert.True(SevenDaysBounts.Today == 0 && !SevenDaysBounts.IsAvailable);
        GoToMap(won: 7);
        Assert.Equal((1, 1), (SevenDaysBounts.Today, Inventory.GetItemAmount(InventoryItemType.Rocket)));
        GoToMap(won: 7);
        Assert.Equal((1, 1), (SevenDaysBounts.Today, Inventory.GetItemAmount(InventoryItemType.Rocket)));
    }

    [Fact]
    public void A_new_name_is_free_once_and_one_that_is_refused_costs_nothing()
    {
        GoToMap(won: 5);
        Assert.Equal("Pip 200, Mila 170, Mila 170, Mila 170, Comet 120, Star 20", string.Join(", ", new[] { "Pip", " Mila", "Mila", "Idiot", "Comet", "Star" }.Select(name =>
        {
            Enter(name);
            _road.Until(() =>
            {
                _road.PressOn();
                return !DialogManager.Instance.AreThereActiveDialogs;
            }, "the end of all dialogs");
            return $"{UserIdHelper.Instance.NickName} {Inventory.CachedCoin}";
        })));
        Enter("Moon");
        _road.PressOn();
        Assert.IsType<NoMoneyDialog>(DialogManager.Instance.GetActiveDialog());
        Assert.Equal(("Star", 20), (UserIdHelper.Instance.NickName, Inventory.CachedCoin));

        void Enter(string name)
        {
            ChangeNameUserDialog.Show(static () => { });
            _road.Seconds(0.5f);
            _road.World.Input.Type(name);
            _road.Seconds(0.1f);
        }
    }

    [Fact]
    public void The_ranking_page_knows_the_player_by_a_new_name()
    {
        GoToMap(won: 5);
        Neighbours.Publisher.UpdateNickName("Comet", new(static _ => { }));
        MapManager.Instance!.Container.SlideToPosition(1);
        _road.Seconds(1);
        Assert.Contains("Comet", _road.World.Objects.Find<LeaderboardPage>()!.Object.CollectBelow<Text>().Select(static text => text.Words));
    }

    [Theory]
    [InlineData("", "– Player Not ranked 6")]
    [InlineData("""{ "myRank": { "rank": 12345, "score": 6 }, "data": [{ "uid": "x", "nickname": "Mila", "rank": 1, "score": 90 }] }""", " Mila  90, 9999+ Player  6")]
    [InlineData("""{ "data": [{ "uid": "me", "nickname": "old name", "rank": 4, "score": 5 }] }""", "4 Player  5")]
    public void The_player_has_a_place_on_the_ranking_page(string reply, string rows)
    {
        _road.UntilLevel(1);
        var service = new Service(reply);
        Neighbours.Publisher = service;
        GoToMap(won: 5);
        MapManager.Instance!.Container.SlideToPosition(1);
        _road.Seconds(1);
        for (var width = 600; width < 900; width += 10)
        {
            _road.World.Screen.Resize(width, 1000);
            _road.Seconds(0.1f);
        }
        // when the map opens, and when the player looks at the page
        Assert.Equal(2, service.Asked);
        var list = _road.World.Objects.Find<LeaderboardPage>()!.Object.GetBelow<VerticalScrollController>()!.Content;
        Assert.Equal(rows, string.Join(", ", list.CollectBelow<RankingRowView>().Select(static row =>
            string.Join(' ', row.Object.FindBelow("Content")!.CollectBelow<Text>().SkipLast(1).Select(static text => text.Words)))));
    }

    [Fact]
    public void A_newer_ranking_leaves_the_player_where_they_read()
    {
        _road.UntilLevel(1);
        Neighbours.Publisher = new Service($$"""{ "data": [{{string.Join(", ", Enumerable.Range(1, 40).Select(static rank => $$"""{ "uid": "{{rank}}", "rank": {{rank}} }"""))}}] }""");
        GoToMap(won: 5);
        MapManager.Instance!.Container.SlideToPosition(1);
        _road.Seconds(1);
        var list = _road.World.Objects.Find<LeaderboardPage>()!.Object.GetBelow<VerticalScrollController>()!;
        list.ScrollTo(20);
        RankManager.Instance.GetRankList();
        _road.Seconds(0.1f);
        Assert.Equal(20, list.Position, 0.01f);
    }

    [Fact]
    public void A_ranking_of_players_that_is_still_to_come_shows_that_it_is_on_its_way()
    {
        _road.UntilLevel(1);
        ServiceAddresses.Current = new() { Backend = "https://127.0.0.1:9" };
        GoToMap(won: 5);
        MapManager.Instance!.Container.SlideToPosition(1);
        _road.Seconds(1);
        Assert.Contains(_road.World.Objects.Find<LeaderboardPage>()!.Object.CollectBelow<LoadingIndicator>(), static sign => sign.Working);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Rankings_that_can_not_be_had_say_why(bool ofBackend)
    {
        const string Address = "https://127.0.0.1:9";
        _road.UntilLevel(1);
        ServiceAddresses.Current = ofBackend ? new() { Backend = Address } : new() { Publisher = Address };
        GoToMap(won: 5);
        HttpConnections.Instance.IsCut = true;
        MapManager.Instance!.Container.SlideToPosition(1);
        _road.Seconds(1);
        var page = _road.World.Objects.Find<LeaderboardPage>()!.Object;
        if (ofBackend) _road.Tap(page.FindBelow("Tab " + Term.TabTeams)!.Position);
        _road.Seconds(0.5f);
        Assert.Contains(page.CollectBelow<Text>(), static text => text.Working && text.Words == Localization.Get(Term.NoInternetConnection));
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(0.4f, false)]
    public void Three_quick_taps_on_the_settings_show_the_version(float pause, bool shows)
    {
        GoToMap(won: 5);
        MapManager.Instance!.Container.SlideToPosition(LivesPage.Slide - 1);
        _road.Seconds(1);
        var page = _road.World.Objects.Find<SettingPageController>()!.Object;
        for (var taps = 0; taps < 3; taps++)
        {
            Assert.False(ShowsVersion());
            _road.Tap(page.Position);
            _road.Seconds(pause);
        }
        Assert.Equal(shows, ShowsVersion());

        bool ShowsVersion() => page.CollectBelow<Text>().Exists(static text => text.Words.Contains($"({GameVersionManager.Version} /", StringComparison.Ordinal));
    }

    [Fact]
    public void An_answer_from_the_help_desk_opens_at_the_first_tap()
    {
        var desk = new HelpDesk();
        SupportHelper.SupportSdk = desk;
        GoToMap(won: 5);
        SupportHelper.Show();
        Assert.True(desk.IsTalking);
    }

    private void GoToMap(int won)
    {
        if (MapManager.Instance == null) _road.UntilLevel(1);
        for (var level = 1; level <= won; level++) LevelHelper.Instance.SaveOrUpdateLevel(level, 1000, 1);
        var before = MapManager.Instance;
        HalyardSceneManager.Load(Scenes.Map);
        _road.Until(() => MapManager.Instance != null && MapManager.Instance != before, "another map");
        _road.UntilMap();
    }

    /// <summary>All lives come back while it lasts.</summary>
    private sealed class LongVideo : IAdvertisements
    {
        public bool HasVideos => true;

        public void ShowWatchVideo(WatchVideoType type, Answer<bool> ended)
        {
            LifeStatusHelper.Instance.Refill();
            ended.Give(true);
        }
    }

    private sealed class HelpDesk : ISupportSdk
    {
        public bool IsTalking { get; private set; }

        public void Login(string userId, string name) { }
        public void ShowFaqs(IReadOnlyDictionary<string, object> facts) { }
        public void ShowConversation(IReadOnlyDictionary<string, object> facts) => IsTalking = true;
        public void RequestUnreadMessageCount(Answer<string> received) => received.Give("1");
    }

    private sealed class Service(string reply) : IPublisher
    {
        public string UserId => "me";
        public string NickName => "Player";
        public int Asked { get; private set; }

        public void GetRanks(int limit, Answer<string> received)
        {
            Asked++;
            received.Give(reply);
        }
    }
}
