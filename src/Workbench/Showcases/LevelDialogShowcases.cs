/*
 * Opens each dialog in one of two ways. Open builds the scene for dialogs, prepares the player and
 * shows the dialog at once. OpenInLevel is for dialogs that need a Level: it prepares the player,
 * requests level 128 and builds the gameplay scene with a host that shows the dialog when the
 * level asks for its goals. What a dialog needs beyond that is set up inside the action, just
 * before it is shown.
 */
using Lumo.Game.Backend;
using Lumo.Game.Data;
using Lumo.Game.Dialogs;
using Lumo.Game.Events;
using Lumo.Game.Gameplay;
using Lumo.Game.Rewards;
using Lumo.Game.Store;
using Lumo.Game.Tries;

namespace Lumo.Workbench;

/// <summary>The dialogs before, in and after a level, over a piece of the map and with made-up data.</summary>
internal static class LevelDialogShowcases
{
    /// <summary>
    /// PreparePlayer has saved level 127, so 128 is the next one to play.
    /// </summary>
    [Showcase("PrelevelDialog")]
    internal static void Prelevel() => Open(() => PrelevelDialog.Show(128));

    [Showcase("PrelevelTutorial")]
    private static void Lesson() => Open(static () =>
    {
        TutorialManager.ShouldDisplayPrelevelTutorial = true;
        PrelevelDialog.Show(7);
    });

    [Showcase("GoalsBannerDialog")]
    private static void Goals() => Open(() =>
        GoalsBannerDialog.Show([new("RedCubeGoal", 24), new("BlueCubeGoal", 30), new("BalloonGoal", 8)], () => { }));

    [Showcase("QuitDialog")]
    private static void Quit() => OpenInLevel(QuitDialog.Show);

    [Showcase("LeaveGameDialog")]
    private static void LeaveGame() => Open(LeaveGameDialog.Show);

    /// <summary>
    /// The same dialog as in LeaveGame, but with a try under way.
    /// </summary>
    [Showcase("LeaveLevelDialog")]
    private static void LeaveLevel() => Open(static () =>
    {
        LevelTry.Begin();
        LeaveGameDialog.Show();
    });

    [Showcase("RateUsDialog")]
    private static void RateUs() => Open(RateUsDialog.Show);

    [Showcase("LifeHackDialog")]
    private static void LifeHack() => Open(LifeHackDialog.Show);

    [Showcase("WinDialog")]
    internal static void Win() => OpenInLevel(static level =>
    {
        // The level is raised with its last star value first, so the dialog gets a level that
        // already has its score.
        level.RaiseSudden(level.Stars[^1]);
        WinDialog.Show(level);
    });

    [Showcase("OutOfLivesDialog")]
    internal static void OutOfLives() => Open(() =>
    {
        // UseLife does the work within the condition, and the loop ends when it has no life left
        // to take.
        while (LifeStatusHelper.Instance.UseLife()) { }
        OutOfLivesDialog.Show(OutOfLivesDialog.StatusPlay, () => { });
    });

    [Showcase("BuyResourcesDialog")]
    private static void BuyResources() => Open(() => BuyResourcesDialog.Show(StoreManager.GetStoreData(InventoryItemType.Hammer), _ => { }));

    [Showcase("BoosterUnlockedDialog")]
    private static void BoosterUnlocked() => Open(() => BoosterUnlockedDialog.Show(BoosterKind.BoxingGlove));

    [Showcase("SevenDaysBountsDialog")]
    private static void SevenDays() => Open(static () =>
    {
        for (var day = 1; day <= 3; day++) SevenDaysBounts.Claim();
        SevenDaysBountsDialog.Show();
    });

    /// <summary>
    /// Joins the goods of the last day and the first into one list, to show more than a single day
    /// has.
    /// </summary>
    [Showcase("ItemGetDialog")]
    private static void NewItems() => Open(static () => ItemGetDialog.Show([.. SevenDaysBounts.Days[^1], .. SevenDaysBounts.Days[0]]));

    [Showcase("SupportDialog")]
    private static void Support() => Open(static () => SupportDialog.Show());

    [Showcase("SupportDialogAboutChat")]
    private static void Report() => Open(static () => SupportDialog.Show(new("7", "Your lantern is the ugliest one in the whole town!", 9, "Grumpy Wig"), static () => { }));

    [Showcase("PaintBrushDialog")]
    private static void PaintBrush() => Open(() => PaintBrushDialog.Show(_ => { }));

    [Showcase("NoMoneyDialog")]
    private static void NoMoney() => Open(() => NoMoneyDialog.Show(35, _ => { }));

    [Showcase("EgoDialog")]
    internal static void Ego() => OpenInLevel(static level => EgoDialog.Show(level, 1));

    /// <summary>The richest offer, to a player with crowns.</summary>
    [Showcase("EgoDialogWithCrowns")]
    private static void EgoWithCrowns() => OpenInLevel(static level =>
    {
        // The events are set up before the wins are reported. Three wins bring the three crowns,
        // the most there is room for.
        GeneralEventManager.Instance.Init();
        for (var crown = 0; crown < 3; crown++) Neighbours.Events.LevelWon(3);
        EgoDialog.Show(level, 5);
    });

    /// <summary>
    /// Goes through PlayerLevelHost.Lose instead of opening a dialog directly, so it takes the path
    /// of a lost level.
    /// </summary>
    [Showcase("LostDialog")]
    internal static void Lost() => OpenInLevel(static level => PlayerLevelHost.Lose(level));

    [Showcase("EpisodeUnlockedDialog")]
    private static void EpisodeUnlocked() => Open(static () => EpisodeUnlockedDialog.Show(2, static () => { }));

    [Showcase("EpisodeNavigationDialog")]
    private static void EpisodeNavigation() => Open(static () => EpisodeNavigationDialog.Show(3));

    /// <summary>
    /// The action runs last, so it finds both the scene and the player's levels and inventory, and
    /// can still change them.
    /// </summary>
    private static void Open(Action show)
    {
        DialogShowcases.BuildScene();
        PreparePlayer();
        show();
    }

    /// <summary>For the dialogs about a level: they open as soon as one stands.</summary>
    private static void OpenInLevel(Action<Level> show)
    {
        // The player and the request come before the scene, because the level is built from the
        // request and the dialog opens out of that level.
        PreparePlayer();
        LevelBuilder.Request = new LevelRequest(128);
        GameplayScene.Build(new LevelToLookAt(show));
    }

    /// <summary>One who has come far and owns a little of most things.</summary>
    private static void PreparePlayer()
    {
        LevelHelper.Instance.SaveOrUpdateLevel(127, 1000, 3);
        // The initial values go first, so that the amounts of 2 and 12 set after them stay.
        InventoryHelper.Instance.SetInitialValues();
        InventoryHelper.Instance.SetItemAmount(InventoryItemType.Rocket, 2, notSynced: false, syncNow: false);
        InventoryHelper.Instance.SetItemAmount(InventoryItemType.Bomb, 12, notSynced: false, syncNow: false);
    }

    /// <summary>
    /// Uses the moment when the goals would be shown. It never calls closed, so the level isn't
    /// told that they have been dismissed. The rest of ILevelHost keeps its default behavior.
    /// </summary>
    private sealed class LevelToLookAt(Action<Level> show) : ILevelHost
    {
        public void ShowGoals(Level level, Action closed) => show(level);
    }
}
