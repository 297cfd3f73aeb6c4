using Lumo.Game.Backend;
using Lumo.Game.BadWords;
using Lumo.Game.Data;
using Lumo.Game.Dialogs;
using Lumo.Game.Events;
using Lumo.Game.Gameplay;
using Lumo.Game.Loading;
using Lumo.Game.Publisher;
using Lumo.Game.Reports;
using Lumo.Game.Store;
using Lumo.Game.Tries;

namespace Lumo.Game.Start;

/// <summary>
/// Gets everything ready that lives as long as the game, in a fixed order and behind the logo. Then it leads the player to
/// the map, and a new player straight into the first level.
/// </summary>
public sealed class StartSceneController : Component
{
    /// <summary>The logo says hello in this time. The first levels and the map stand long before it is over.</summary>
    private const float WelcomeSeconds = 1;

    public static void Build()
    {
        var loadingScreen = LoadingScreenDisplayer.Instance ?? LoadingScreenDisplayer.Create();
        HalyardSceneManager.Create(loadingScreen);
        new SceneObject("StartScene") { new StartSceneController() }.Enter();
    }

    protected override void OnWake()
    {
        DatabaseManager.Instance.Init();
        UserSettings.Instance.CountStart();
        Absence.Watch();
        Neighbours.Publisher = new DesktopPublisher();
        // without a backend nobody has to be told anything
        if (BackendCaller.Exists) Neighbours.Backend = new CommandManager();
        InventoryHelper.Instance.SetInitialValues();
        VersionUpgrade.Instance.CheckVersionUpgrade();
        // a gift may be there at once, and comes on top of what a new player begins with
        Neighbours.Publisher.Listen(given: new(PublisherGifts.GiveUserReward), taken: new(PublisherGifts.ReduceUserItems));
        Milestones.GameStarted();
        // a provider that fails must not keep the player out of the game
        if (BackendCaller.Exists) World.Current.Guard(CloudService.Start);
        World.Current.Guard(StorePurchase.DeliverLate);
        var loadingScreen = LoadingScreenDisplayer.Instance!;
        loadingScreen.InstantFade = true;
        loadingScreen.ShowLoading(LoadingType.Initial, () => Run(GameStarterRoutine()));
        UserSettings.Instance.CreateAudio();
        LeaveGameDialog.Install();
        BadWordController.Init();
        if (World.Current.DataFolder is { } folder) LevelVariants.HashABLevels(folder);
        KovoAB.FetchABTests();
        GeneralEventManager.Instance.Init();
        LevelTry.Recover();
        PaidPrizes.Recover();
    }

    private static IEnumerator<Wait> GameStarterRoutine()
    {
        yield return Wait.Frame;
        UserSettings.Instance.SwitchOnAtFirst();
        AudioManager.PlayStinger(Stingers.StingerLogo);
        yield return Wait.Seconds(WelcomeSeconds);
        // who has lost everything hears of it before anything else
        if (LevelHelper.Instance.GetHighestLevelUserWon() > 0 || NoticeDialog.ForMap.Count > 0) HalyardSceneManager.Load(Scenes.Map);
        else HalyardSceneManager.Play(new LevelRequest(1, LevelRequest.ByItself));
        // the load has found the logo on the screen; from here on the screen fades
        LoadingScreenDisplayer.Instance!.InstantFade = false;
    }
}
