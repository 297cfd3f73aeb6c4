using Lumo.Game.Backend;
using Lumo.Game.Data;
using Lumo.Game.Dialogs;
using Lumo.Game.Events;
using Lumo.Game.Loading;
using Lumo.Game.Reports;
using Lumo.Game.Social;
using Lumo.Game.Tries;

namespace Lumo.Game.Map;

/// <summary>
/// Runs the map. It knows which level and which episode the player has come to, starts levels, and is where the rest of
/// the game reaches the map.
/// </summary>
public sealed class MapManager : Component, IMap
{
    private static readonly WorldValue<MapManager?> _instance = new();

    private readonly NewMapAnimationController _animations;

    public MapManager() => _animations = new NewMapAnimationController(this);

    /// <summary>The one of the current scene, or null on other scenes.</summary>
    public static MapManager? Instance => _instance.Value.OrNull();

    /// <summary>The level that the level button offers.</summary>
    public int CurrentLevelNo { get; private set; }

    public int CurrentEpisodeNo => Episodes.OfLevel(CurrentLevelNo);

    /// <summary>False for a player who has won every level that there is.</summary>
    public bool HasLevel => Episodes.HasLevel(CurrentLevelNo);

    /// <summary>The last win has opened an episode that the player has yet to see.</summary>
    public bool EpisodeUnlocked { get; set; }

    public required NewMapPage Page { get; init; }

    /// <summary>Turns the pages.</summary>
    public required ContainerManager Container { get; init; }

    public required SwipeManager Swipe { private get; init; }
    public required FadingAndFloatingText ErrorMessage { private get; init; }

    public bool IsMapReady => Page.IsReady;

    public bool AnimationFlowInProgress => _animations.AnimationFlowInProgress;

    /// <summary>The map belongs to the champions league as long as the player can win stages there.</summary>
    private static bool ShowsLeague => ChampionsLeagueHelper.Instance is { IsInChampionsLeague: true, Duration: > 0 };

    /// <summary>Lets the player tap and swipe, or not.</summary>
    public void EnableTaps(bool enabled)
    {
        Swipe.EnableScroll(enabled);
        SpriteButtonListener.Instance!.EnableClicks = enabled;
    }

    public void ShowErrorMessage(string message) => ErrorMessage.Show(message);

    /// <summary>The player has tapped the level button.</summary>
    public void OnLevelStopClick(int levelNo)
    {
        if (DialogManager.Instance.AreThereActiveDialogs) return;
        if (ShowsLeague) PrelevelDialog.ShowStage();
        else if (HasLevel) PrelevelDialog.Show(levelNo);
        else MoreLevelsDialog.Show();
    }

    /// <summary>The player has tapped the place.</summary>
    public void OnMapTouch()
    {
        AudioManager.Play(AudioTag.UiClick, PlayMode.Multiple);
        EpisodeNavigationDialog.Show(CurrentEpisodeNo);
    }

    /// <summary>Brings the page and its displays up to date, at the end of all that the map plays by itself.</summary>
    public void PrepareMapDisplays()
    {
        Prepare();
        Page.Displays.UpdateDisplays();
    }

    // ---- for the rest of the game

    bool IMap.IsThere => true;

    bool IMap.HasLivesPage => InboxDAO.Instance.GetCount() > 0 || SocialHelper.IsOpen;

    void IMap.ShowLivesPage() => Container.SlideToPosition(LivesPage.Slide);

    void IMap.ShowTeams() => SharedSlide.GoToTeams();

    void IMap.ShowWhetherToAsk() => SharedSlide.ShowWhetherToAsk();

    void IMap.FlyCoins(int amount, int mostToSee)
    {
        if (amount > 0) MapUIAnimationController.Instance?.StartCoinCollectAnimation(amount, Math.Min(amount / 2, mostToSee), Page.CoinAnimationStartPosition);
    }

    void IMap.FlyCoins(int amount, int count, Vector3 start) => MapUIAnimationController.Instance?.StartCoinCollectAnimation(amount, count, start);

    void IMap.FlyLives(int amount, Vector3 start) => MapUIAnimationController.Instance?.StartLifeCollectAnimation(amount, amount, start);

    void IMap.ShowStarTournament() => Page.Displays.Find<StarTournamentDisplay>().UpdateDisplay();

    void IMap.ShowTeamTournament() => Page.Displays.Find<TeamTournamentDisplay>().UpdateDisplay();

    void IMap.ShowTeamChest() => Page.Displays.Find<TeamChestDisplay>().UpdateDisplay();

    void IMap.ShowDailyBonus() => Page.Displays.Find<DailyBonusDisplay>().UpdateDisplay();

    void IMap.ShowLeagueRank(int rank) => Page.Displays.Find<CLRankDisplay>().UpdateRank(rank);

    void IMap.Refresh()
    {
        ShowPlace();
        if (!AnimationFlowInProgress) PrepareMapDisplays();
    }

    void IMap.RestartAnimations() => _animations.StartAnimationFlowOnFocusIn();

    protected override void OnWake()
    {
        _instance.Value = this;
        Neighbours.Map = this;
        Object.Add(_animations);
        CurrentLevelNo = LevelHelper.Instance.NextLevel;
        Neighbours.Backend.SendGameStart();
        ConsentHelper.SendConsentData();
        KovoAB.ProcessWaitingABList();
    }

    protected override void OnStart()
    {
        Run(PlaySong());
        Container.PageOpened += static page =>
        {
            if (page == MapPage.Shop) EventSender.Listener?.Hear(PlayerReports.BuyCoinsPopupOpened("Store"));
        };
        Neighbours.Advertisements.ShowAD(AdMoment.Map);
        Neighbours.Advertisements.ShowBanner();
        if (!OnceDataHelper.Instance.IsCompleted(OnceDataHelper.KeyUserEnteredMap)) OnceDataHelper.Instance.CompleteKey(OnceDataHelper.KeyUserEnteredMap);
        Prepare();
        EpisodeUnlocked = CurrentLevelNo == Episodes.LevelsOf(CurrentEpisodeNo).First
            && (LevelTry.LastLevel.MovedToNextLevel || CurrentEpisodeNo == Episodes.Count && HasLastEpisodeCome());
        VersionUpgrade.Instance.IsNewInstall = false;
        ShowPlace();
        // a rush that begins now is introduced by the map before its icon comes
        CrownRushEventManager.Announce();
        _animations.StartAnimationFlow();
    }

    protected override void OnDestroyed() => Neighbours.Map = null;

    /// <summary>Points the page to what the player can play next.</summary>
    private void Prepare()
    {
        if (ShowsLeague) Page.Prepare(ChampionsLeagueHelper.Instance.LevelNo, isStage: true);
        else Page.Prepare(CurrentLevelNo, isStage: false);
    }

    /// <summary>The place of the episode before stays until the new one is celebrated.</summary>
    private void ShowPlace() => Page.LoadMapAsset(ShowsLeague ? 0 : EpisodeUnlocked ? CurrentEpisodeNo - 1 : CurrentEpisodeNo);

    /// <summary>This version has brought the last episode to a player who has waited for it. True once.</summary>
    private static bool HasLastEpisodeCome()
    {
        const string keyUnlocked = "UnlockedEpisode";
        var preferences = World.Current.Preferences;
        if (!VersionUpgrade.Instance.IsUpgraded || preferences.GetInt(keyUnlocked) == Episodes.Count) return false;
        preferences.Set(keyUnlocked, Episodes.Count);
        return true;
    }

    private static IEnumerator<Wait> PlaySong()
    {
        yield return Wait.While(static () => HalyardSceneManager.IsInLoading);
        AudioManager.PlaySong();
    }
}
