using Lumo.Game.Data;
using Lumo.Game.Loading;
using Lumo.Game.Store;
using Lumo.Game.Tries;

namespace Lumo.Game.Map;

/// <summary>
/// Plays what the map has to show when the player comes to it: progress first, then news. The steps run strictly one after
/// another, and until the last has ended the player's taps and swipes rest.
/// </summary>
public sealed class NewMapAnimationController(MapManager map) : Component, IMapAnimationFlow, IUpdated
{
    /// <summary>The loading screen has faded by then.</summary>
    private const float SecondsBeforeStart = 0.5f;

    public bool AnimationFlowInProgress { get; private set; }

    /// <summary>For the map that has just come up.</summary>
    public void StartAnimationFlow()
    {
        if (AnimationFlowInProgress) return;
        Run(Play(SecondsBeforeStart, isFocusedIn: false));
    }

    /// <summary>For a player who comes back to the game, or from a dialog that held up the news.</summary>
    public void StartAnimationFlowOnFocusIn()
    {
        if (AnimationFlowInProgress) return;
        if (DialogManager.Instance.GetActiveDialog() is { } dialog && dialog.CanBlockFocusAnimations()) dialog.ShoudlPlayMapAnimationsOnClose = true;
        else if (GetMapAnimations(isFocusedIn: true).Exists(static step => step.WillProcess())) Run(Play(0, isFocusedIn: true));
        // a player who is turning the pages is not held up for nothing
        else map.PrepareMapDisplays();
    }

    /// <summary>What comes up while the map stands is told as soon as nothing is in its way.</summary>
    public void Update()
    {
        if ((NoticeDialog.ForMap.Count > 0 || StorePurchase.Late.Count > 0)
            && !AnimationFlowInProgress && !DialogManager.Instance.AreThereActiveDialogs && !HalyardSceneManager.IsBusy)
            Run(Play(0, isFocusedIn: true));
    }

    private IEnumerator<Wait> Play(float delay, bool isFocusedIn)
    {
        AnimationFlowInProgress = true;
        map.EnableTaps(false);
        if (delay > 0) yield return Wait.Seconds(delay);

        var steps = GetMapAnimations(isFocusedIn);
        var lastWillProcess = Math.Max(0, steps.FindLastIndex(static step => step.WillProcess()));
        var status = true;
        for (var i = 0; i < steps.Count; i++)
        {
            // a routine of its own, so that a step that fails is only skipped
            var step = Run(steps[i].Process(status, shouldWaitForNextProcess: i < lastWillProcess));
            if (!step.Ended) yield return step;
            status = steps[i].Status;
        }

        AnimationFlowInProgress = false;
        LevelTry.LastLevel.Reset();
        map.EnableTaps(true);
        map.PrepareMapDisplays();
    }

    private List<MapAnimation> GetMapAnimations(bool isFocusedIn)
    {
        var displays = map.Page.Displays;
        var teamChest = new TeamChestAnimation(displays.Find<TeamChestDisplay>());
        var teamTournament = new TeamTournamentAnimation(displays.Find<TeamTournamentDisplay>(), teamChest);
        MapAnimation[] events = [new CrownRushAnimation(displays.Find<CrownRushDisplay>()), new StarTournamentAnimation(), teamChest, teamTournament, new ChampionsLeagueAnimation()];
        var chest = displays.Find<LumoChestDisplay>();
        // the chest is full only when all stars have landed in it
        MapAnimation[] stars = [new StaticMapStarCollectAnimation(map), new FirstTapAnimation(displays.Find<StarChestDisplay>(), MapTutorial.ShouldDisplayStarChestOpenTutorial)];
        MapAnimation[] presents =
        [
            new LevelChestReadyAnimation(chest),
            new FirstTapAnimation(chest, MapTutorial.ShouldDisplayLumoChestOpenTutorial),
            new FirstTapAnimation(displays.Find<DailyBonusDisplay>(), MapTutorial.ShouldDisplayDailyBonusTutorial, canBeSkipped: true),
        ];
        // nothing is celebrated that a trick with the clock may have brought
        if (LifeHackHelper.IsHacked) return [new LifeHackAnimation(), new BoosterUnlockAnimation(0), .. stars, .. presents, .. events, new SevenDaysAnimation()];
        MapAnimation[] messages = [new NoticeAnimation(), new LatePurchaseAnimation()];
        if (isFocusedIn) return [.. messages, .. events, new EpisodeUnlockedAnimation(map)];
        var delay = ChestHelper.Instance.StarCollectCount > 0 ? 0.5f : 0;
        return
        [
            .. messages,
            .. stars,
            new BoosterUnlockAnimation(delay),
            new RateUsDialogAnimation(delay),
            new LevelUnlockedAnimation(map),
            .. presents,
            new MoreLevelsDialogAnimation(map),
            .. events,
            new EpisodeUnlockedAnimation(map),
            new SevenDaysAnimation(),
            new SocialTutorialAnimation(map),
            new FacebookStatusAnimation(),
        ];
    }
}
