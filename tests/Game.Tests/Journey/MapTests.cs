using Lumo.Game.Backend;
using Lumo.Game.Data;
using Lumo.Game.Dialogs;
using Lumo.Game.Events;
using Lumo.Game.Gameplay;
using Lumo.Game.Loading;
using Lumo.Game.Map;
using Lumo.Game.Rewards;
using Lumo.Game.Tries;

namespace Lumo.Game.Tests.Journey;

/// <summary>What the map shows to a player who comes to it, and what lies in its chests.</summary>
public sealed class MapTests : IDisposable
{
    private readonly Road _road = new(folder: null);

    private static NewMapPage Page => MapManager.Instance!.Page;
    private static InventoryHelper Inventory => InventoryHelper.Instance;

    public void Dispose() => _road.Dispose();

    /// <summary>The last level of the first episode was won: its place stays until the new one is celebrated.</summary>
    [Fact]
    public void A_win_that_opens_an_episode_leads_to_its_place()
    {
        Win(upTo: 20);
        LevelTry.LastLevel.Won(3);
        HalyardSceneManager.Load(Scenes.Map);
        _road.Until(static () => MapManager.Instance is { IsMapReady: true }, "the map");
        Assert.Same(Episodes.MapPicture(1), Page.BackgroundImage.Picture);
        _road.Until(static () => DialogManager.Instance.GetActiveDialog() is EpisodeUnlockedDialog, "the celebration");
        _road.World.Pause(true);
        _road.World.Pause(false);
        Assert.Same(Episodes.MapPicture(1), Page.BackgroundImage.Picture);
        _road.UntilMap();
        Assert.Same(Episodes.MapPicture(2), Page.BackgroundImage.Picture);
        Assert.False(MapManager.Instance!.EpisodeUnlocked || LevelTry.LastLevel.MovedToNextLevel);
    }

    /// <summary>The player had won all levels that there were, and comes to the map right from the start.</summary>
    [Fact]
    public void An_update_with_the_last_episode_leads_to_its_place()
    {
        _road.Seconds(0.1f);
        LevelHelper.Instance.SaveOrUpdateLevel(1750, 1000, 3);
        SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey("Current_Version", 2900);
        VersionUpgrade.Instance.CheckVersionUpgrade();
        _road.Until(() =>
        {
            if (DialogManager.Instance.GetActiveDialog() is EpisodeUnlockedDialog) return true;
            _road.PressOn();
            return false;
        }, "the celebration");
        _road.UntilMap();
        Assert.Same(Episodes.MapPicture(Episodes.Count), Page.BackgroundImage.Picture);
    }

    [Theory]
    [InlineData(12, 23, 3)]
    [InlineData(12, 20, 0)]
    public void A_full_star_chest_gives_its_rewards_and_keeps_what_was_too_much(int won, int stars, int left)
    {
        Win(won);
        Inventory.SetItemAmount(InventoryItemType.Stars, stars, notSynced: false, syncNow: false);
        HalyardSceneManager.Load(Scenes.Map);
        // it is pointed at, because it is the first
        _road.Until(() => _road.World.Objects.Find<MapTutorial>() != null, "the first chest");
        _road.Seconds(0.5f);
        _road.Tap(Page.Displays.Find<StarChestDisplay>().Object.Position);
        _road.Seconds(0.2f);
        Assert.IsType<ChestDialog>(DialogManager.Instance.GetActiveDialog());
        var coins = Inventory.CachedCoin;
        _road.UntilMap();
        Assert.Equal(left, Inventory.GetItemAmount(InventoryItemType.Stars));
        Assert.InRange(Inventory.CachedCoin, coins + 10, coins + 20);
        _road.Seconds(5);
        Assert.Equal(0, Inventory.DelayedCoins);
    }

    [Fact]
    public void Stars_of_the_last_level_fly_into_their_chest_one_by_one()
    {
        Win(upTo: 5);
        Inventory.SetItemAmount(InventoryItemType.Stars, 9, notSynced: false, syncNow: false);
        ChestHelper.Instance.StarCollectCount = 3;
        LevelTry.LastLevel.Won(3);
        HalyardSceneManager.Load(Scenes.Map);
        var seen = new List<string>();
        _road.Until(() =>
        {
            var shown = MapManager.Instance is { IsMapReady: true } ? Page.Displays.Find<StarChestDisplay>().Object.CollectBelow<Text>()[0].Words : "";
            if (shown.Length > 0 && seen.LastOrDefault() != shown) seen.Add(shown);
            // the player looks away from the window and comes back
            if (seen.Count == 2) Page.Displays.UpdateDisplays();
            return seen.Count == 4;
        }, "all stars in the chest");
        Assert.Equal("6/20 7/20 8/20 9/20", string.Join(' ', seen));
        _road.UntilMap();
        Assert.Equal(0, ChestHelper.Instance.StarCollectCount);
    }

    /// <summary>What a tap on the chest opens belongs to the player before the map goes on.</summary>
    [Fact]
    public void The_first_stars_come_with_an_explanation()
    {
        Win(upTo: 2);
        Inventory.SetItemAmount(InventoryItemType.Stars, 2, notSynced: false, syncNow: false);
        ChestHelper.Instance.StarCollectCount = 2;
        LevelTry.LastLevel.Won(2);
        HalyardSceneManager.Load(Scenes.Map);
        _road.Until(() => _road.World.Objects.Find<MapTutorial>() != null, "the explanation");
        _road.Seconds(0.5f);
        // who closes the window now is asked first, and can answer
        _road.World.AskToClose();
        _road.Seconds(0.5f);
        _road.PressOn();
        _road.Seconds(0.5f);
        Assert.Null(DialogManager.Instance.GetActiveDialog());
        _road.Tap(Page.Displays.Find<StarChestDisplay>().Object.Position);
        _road.Seconds(0.4f);
        Assert.IsType<ChestInfoDialog>(DialogManager.Instance.GetActiveDialog());
        _road.PressOn();
        _road.Seconds(0.2f);
        Assert.Null(DialogManager.Instance.GetActiveDialog());
        _road.UntilMap();
    }

    /// <summary>The rush begins for players who have won level 49, and that win is none in it yet.</summary>
    [Theory]
    [InlineData(49, 0)]
    [InlineData(50, 1)]
    public void A_rush_is_introduced_and_the_crowns_of_later_wins_come_to_the_level_button(int won, int crowns)
    {
        Win(won - 1);
        CrownRushEventManager.Announce();
        GeneralEventManager.Instance.CrownRush?.InfoPopupDisplayedAutomatically();
        LevelHelper.Instance.SaveOrUpdateLevel(won, 1000, 3);
        LevelTry.LastLevel.Won(3);
        Neighbours.Events.LevelWon(3);
        HalyardSceneManager.Load(Scenes.Map);
        _road.Until(static () => MapManager.Instance is { IsMapReady: true }, "the map");
        var most = CountCrowns();
        Assert.Equal(0, most);
        _road.Until(() =>
        {
            most = Math.Max(most, CountCrowns());
            return DialogManager.Instance.GetActiveDialog() is CrownRushInfoDialog;
        }, "the explanation");
        Assert.Equal((crowns, crowns), (most, CountCrowns()));
        _road.UntilMap();
        Assert.True(Page.Displays.Find<CrownRushDisplay>().Object.Active);

        // it begins anew when the clock has gone back
        _road.World.Pause(true);
        ((SteppedClock)_road.World.Device).Pass(TimeSpan.FromHours(-1));
        _road.World.Pause(false);
        Assert.Equal(0, CountCrowns());

        static int CountCrowns() => Page.LevelButton.Object.CollectBelow<Sprite>().Count(static sprite => sprite.Working && sprite.Picture == Art.Ui.Crown);
    }

    [Fact]
    public void A_new_icon_is_pointed_at_also_for_a_player_on_another_page()
    {
        Win(upTo: 30);
        HalyardSceneManager.Load(Scenes.Map);
        _road.UntilMap();
        MapManager.Instance!.Container.SlideToPosition(LivesPage.Slide);
        _road.Seconds(1);
        Announce(EventTypes.TeamChest);
        Neighbours.Map.RestartAnimations();
        _road.Until(() => _road.World.Objects.Find<MapTutorial>() != null, "the new icon");
        var icon = Page.Displays.Find<TeamChestDisplay>().Object;
        Assert.InRange(icon.Position.X, -CameraHelper.Width / 2, CameraHelper.Width / 2);

        _road.World.Screen.Resize(960, 1280);
        _road.Seconds(0.2f);
        var arrow = icon.FindBelow("Pointer") ?? _road.World.Objects.Find<MapTutorial>()!.Object.FindBelow("Pointer");
        Assert.Equal(icon.Position.X, arrow!.Position.X, 0.01f);
    }

    [Fact]
    public void A_map_that_stays_open_overnight_has_the_next_daily_bonus()
    {
        Win(upTo: 30);
        HalyardSceneManager.Load(Scenes.Map);
        _road.UntilMap();
        DailyBonusHelper.Instance.ClaimDailyBonusClicked(InventoryItemType.Hammer, 1);
        var icon = Page.Displays.Find<DailyBonusDisplay>().Object;
        Assert.False(icon.Active);
        ((SteppedClock)_road.World.Device).Pass(TimeSpan.FromHours(20));
        _road.Until(() => icon.Active, "a new day");
    }

    [Fact]
    public void Coins_reach_their_counter_before_the_next_news_covers_them()
    {
        Win(upTo: 30);
        HalyardSceneManager.Load(Scenes.Map);
        _road.UntilMap();
        Announce(EventTypes.TeamChest);
        Neighbours.Map.FlyCoins(20, 10);
        Neighbours.Map.RestartAnimations();
        Assert.True(MapUIAnimationController.Instance!.IsBusy);
        _road.Until(() => _road.World.Objects.Find<MapTutorial>() != null, "the new icon");
        Assert.False(MapUIAnimationController.Instance.IsBusy);
    }

    [Fact]
    public void News_wait_for_the_stars_of_the_tournament_and_follow_one_another_in_the_dark()
    {
        Win(upTo: 30);
        HalyardSceneManager.Load(Scenes.Map);
        _road.UntilMap();
        Announce(EventTypes.StarTournament);
        Announce(EventTypes.TeamChest);
        var tournament = Page.Displays.Find<StarTournamentDisplay>();
        tournament.UpdateDisplay();
        tournament.PlayStarCollectAnimation(3, default);
        Neighbours.Map.RestartAnimations();
        _road.Until(static () => DialogManager.Instance.AreThereActiveDialogs, "the tournament's news");
        Assert.Null(_road.World.Objects.Find("LevelStar"));

        _road.Seconds(1);
        DialogManager.Instance.CloseCurrentDialog();
        var (least, frames) = (1f, 0);
        _road.Until(() =>
        {
            var sheet = DialogLibrary.Instance!.DialogBackground;
            var tutorial = _road.World.Objects.Find<MapTutorial>()?.Object.FindBelow("Dark")!.Get<Sprite>()!.Alpha ?? 0;
            least = MathF.Min(least, MathF.Max(sheet.Enabled ? sheet.Alpha : 0, tutorial));
            return ++frames == 30;
        }, "the new icon");
        Assert.Equal(0.8f, least, 0.01f);
    }

    /// <summary>A booster is presented only right after the win that has opened it.</summary>
    [Fact]
    public void After_the_notice_about_a_trick_with_the_clock_come_the_other_news()
    {
        Win(upTo: 12);
        TutorialManager.ShouldDisplayBoosterTutorial = true;
        Inventory.SetItemAmount(InventoryItemType.Stars, 20, notSynced: false, syncNow: false);
        ChestHelper.Instance.StarCollectCount = 3;
        LifeHackHelper.Hacked(true);
        HalyardSceneManager.Load(Scenes.Map);
        _road.Until(static () => DialogManager.Instance.GetActiveDialog() is LifeHackDialog, "the notice");
        _road.Until(() =>
        {
            _road.PressOn();
            return DialogManager.Instance.GetActiveDialog() is BoosterUnlockedDialog;
        }, "the new booster");
        _road.Until(() =>
        {
            _road.PressOn();
            return _road.World.Objects.Find<MapTutorial>() != null;
        }, "the first chest");
        _road.Seconds(0.5f);
        _road.Tap(Page.Displays.Find<StarChestDisplay>().Object.Position);
        _road.Seconds(0.2f);
        Assert.IsType<ChestDialog>(DialogManager.Instance.GetActiveDialog());
        _road.UntilMap();
    }

    private static void Announce(int type)
    {
        var end = (int)DateTimeExtensions.NowInTotalSeconds() + 100_000;
        GeneralEventManager.Instance.ProcessData(new EventEntity(type, end, 1, 0, 1, true, "", 0) { Id = 41 });
    }

    private void Win(int upTo)
    {
        // a level has been played, so the map knows that the player comes from there
        _road.UntilLevel(1);
        for (var level = 1; level <= upTo; level++) LevelHelper.Instance.SaveOrUpdateLevel(level, 1000, 1);
    }
}
